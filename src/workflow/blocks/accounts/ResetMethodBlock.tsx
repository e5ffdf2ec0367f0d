/*
 * Lets somebody choose where a one-time code is sent, and sends it before the task moves on. The
 * choice lives in the form's store under one fixed name, which the radios, the check and the
 * submit hook share. The ways on offer are worked out from the current user by `listCodeWays`.
 */
import { useState } from 'react';
import { useFieldCheck } from '#/core/forms/useFieldCheck';
import { useStoreField } from '#/core/forms/useStoreField';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { getCurrentUser } from '#/core/users/currentUser';
import { useIntl } from '#/i18n/useIntl';
import { FieldError } from '#/ui/fields/FieldError';
import { Fields } from '#/ui/kit/Fields';
import { Radio } from '#/ui/kit/Radio';
import { BodyClassName } from '#/ui/theme/BodyClassName';
import { describeStepFailure } from '../../describeStepFailure';
import { workflowThunks } from '../../workflowCommands';
import { BlockFrame } from '../BlockFrame';
import { useOnce } from '../useOnce';
import { useSubmitHook } from '../WorkflowStep';
import styles from './accounts.module.css';
import { listCodeWays } from './listCodeWays';

const FIELD = 'OTP';

/** Where the one-time code goes. It is sent with the press on Next. */
export function ResetMethodBlock() {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const user = useAppSelector(getCurrentUser);
  const { value: chosen, onChange } = useStoreField(FIELD).input;
  const [failure, setFailure] = useState<string>();
  const doOnce = useOnce();
  // Gives true rather than a text, so a missing choice is refused without wording of its own.
  useFieldCheck(FIELD, (method) => !method);
  useSubmitHook(async (proceed) => {
    setFailure(undefined);
    try {
      // The chosen way is the key for `doOnce`, so another choice counts as different work and
      // gets a request of its own.
      await doOnce(chosen, () => dispatch(workflowThunks.sendOTP(String(chosen))));
    } catch (error) {
      setFailure(describeStepFailure(error));
      // Nothing moves on without a code on its way; the failure is drawn under the radios, and
      // another way can be tried.
      return;
    }
    // With null the step is taken without saving the form's values; the choice has already been
    // used for the request above.
    await proceed(null);
  });
  return (
    <BodyClassName className="blocks-top">
      <BlockFrame>
        <Fields label={formatMessage({ id: 'label.recovery_method' })}>
          {listCodeWays(user).map(({ method, name, target }) => (
            <Radio
              key={method}
              name={FIELD}
              label={
                <span className={styles.way}>
                  {formatMessage({ id: name })}
                  <span>{target}</span>
                </span>
              }
              checked={chosen === method}
              onChange={() => {
                // A failure belongs to the way that was tried, so it goes as soon as a choice is
                // made.
                setFailure(undefined);
                onChange(method);
              }}
            />
          ))}
          {failure && <FieldError error={failure} inputName={FIELD} pointing="above" />}
        </Fields>
      </BlockFrame>
    </BodyClassName>
  );
}
