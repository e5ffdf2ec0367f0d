/*
 * Draws a checkbox and, while it is ticked, the fields of the one custom button. The tick has no
 * state of its own: it is read from action[0].type in the form, so writing a button with a type
 * opens the panel and writing one without closes it.
 */
import { formActions } from '#/core/forms/formActions';
import { useFormContext } from '#/core/forms/FormContext';
import { useStoreField } from '#/core/forms/useStoreField';
import { useAppDispatch } from '#/core/store/hooks';
import { useIntl } from '#/i18n/useIntl';
import { Checkbox } from '#/ui/kit/Checkbox';
import { ANNOUNCEMENT_BUTTON_TYPES, DEFAULT_BUTTON_TEXT } from '../../records';
import styles from '../manage.module.css';
import { ButtonFields } from './ButtonFields';

/** The button of a general announcement: it opens an address, or asks the agent for something. */
export function AnnouncementCustomActionSection() {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const { form } = useFormContext();
  const { input } = useStoreField('action[0].type');
  const isOn = Boolean(input.value);
  // Unticking leaves one empty button, [{}], not an empty list. Its words and target are gone, so
  // ticking again begins with the default text and the URL type. findProblems skips a button
  // without a type, so the empty one doesn't block saving.
  const toggle = () => {
    const button = { type: ANNOUNCEMENT_BUTTON_TYPES.URL, button_text: DEFAULT_BUTTON_TEXT };
    dispatch(formActions.change(form, 'action', [isOn ? {} : button]));
  };
  return (
    <div className={styles.option}>
      <Checkbox
        id="custom_action_checkbox"
        label={formatMessage({ id: 'label.customize_action_button' })}
        checked={isOn}
        onChange={toggle}
      />
      {isOn && (
        <div className={styles.panel}>
          <p className={styles.hint}>{formatMessage({ id: 'label.custom_action_description' })}</p>
          <ButtonFields
            name="action[0]"
            hasPreview
            types={[ANNOUNCEMENT_BUTTON_TYPES.URL, ANNOUNCEMENT_BUTTON_TYPES.INTENT]}
          />
        </div>
      )}
    </div>
  );
}
