/*
 * Offers the phone systems as radios and sends the link for the chosen one before the task moves
 * on. `RadioChoice` gets the same field name that the check and the submit hook read, which is
 * what ties them together.
 */
import { useFieldCheck } from '#/core/forms/useFieldCheck';
import { useStoreField } from '#/core/forms/useStoreField';
import { useAppDispatch } from '#/core/store/hooks';
import { tellInForm } from '../../describeStepFailure';
import { RadioChoice } from '../inputs/RadioChoice';
import { useOnce } from '../useOnce';
import { useSubmitHook } from '../WorkflowStep';
import styles from './accounts.module.css';
import { PhoneSystemIcon } from './PhoneSystemIcon';
import { sendAppLink, type PhoneSystem } from './sendAppLink';

const FIELD = 'selectedOS';

/**
 * The order here is the order on the screen. Each key is stored as the answer and also selects the
 * icon.
 */
const SYSTEMS: readonly { readonly key: PhoneSystem; readonly name: string }[] = [
  { key: 'ANDROID', name: 'Android' },
  { key: 'IOS', name: 'iOS' },
];

/** For which phone the application is wanted. Its address is sent there with the press on Next. */
export function SendAppLinkBlock() {
  const dispatch = useAppDispatch();
  const system = useStoreField(FIELD).input.value as PhoneSystem | undefined;
  const doOnce = useOnce();
  useFieldCheck(FIELD, (chosen) => !chosen);
  useSubmitHook(async (proceed) => {
    // Narrows the type for the calls below; the field check already refuses an empty choice.
    if (!system) return;
    try {
      await doOnce(system, () => dispatch(sendAppLink(system)));
    } catch (error) {
      dispatch(tellInForm(error));
      // The failure is told through the store rather than local state, and the task stays open for
      // another try.
      return;
    }
    await proceed();
  });
  return (
    <RadioChoice
      id={FIELD}
      look="centered"
      required={false}
      options={SYSTEMS.map(({ key, name }) => ({
        key,
        checked: false,
        label: (
          <span className={styles.system}>
            <PhoneSystemIcon system={key} />
            {name}
          </span>
        ),
      }))}
    />
  );
}
