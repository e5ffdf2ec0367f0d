/*
 * Draws the inputs for one button that lies in the form under the given name: its text, an
 * optional preview, its type, and the target which that type needs. The form store holds the
 * values, and this component reads the whole button back from it to decide which target field to
 * show. Choosing another type replaces the button as a whole, while the text field edits its own
 * key.
 */
import { IntentLookupDropdown } from '#/faq-admin/IntentLookupDropdown';
import { formActions } from '#/core/forms/formActions';
import { useFormContext } from '#/core/forms/FormContext';
import { useStoreField } from '#/core/forms/useStoreField';
import { useAppDispatch } from '#/core/store/hooks';
import { useIntl } from '#/i18n/useIntl';
import { FormField } from '#/ui/fields/FormField';
import { InputField, type InputFieldProps } from '#/ui/fields/InputField';
import { SelectField } from '#/ui/fields/SelectField';
import { Button } from '#/ui/kit/Button';
import { Field } from '#/ui/kit/Field';
import {
  ANNOUNCEMENT_BUTTON_TYPES,
  BUTTON_TEXT_MAX_LENGTH,
  DEFAULT_BUTTON_TEXT,
  type AnnouncementActionButton,
} from '../../records';
import styles from '../manage.module.css';
import { showAnswerText } from '../../showAnswerText';

const { INTENT, REPORT_RESPONSE_ONLY, URL } = ANNOUNCEMENT_BUTTON_TYPES;

/**
 * A type needs an entry here before it can be offered, since ButtonFieldsProps takes its types
 * from these keys. REPORT_RESPONSE_ONLY has a label but no target field below.
 */
const TEXTS = {
  [URL]: 'label.external_url',
  [INTENT]: 'label.open_tellwyn_chat',
  [REPORT_RESPONSE_ONLY]: 'label.report_responses_only',
} as const;

interface ButtonFieldsProps {
  /** Where the button stands in the form. */
  readonly name: string;
  /** What it may do. */
  readonly types: readonly (keyof typeof TEXTS)[];
  readonly hasPreview?: boolean;
}

/** What a button of an announcement says, and what it does. */
export function ButtonFields({ name, types, hasPreview }: ButtonFieldsProps) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const { form } = useFormContext();
  const { input } = useStoreField(name);
  // Nothing may be stored under the name yet, and the empty object lets the reads below go on with
  // undefined fields.
  const button = (input.value ?? {}) as AnnouncementActionButton;
  const text = showAnswerText(button.button_text);

  // What one kind needs, the other has no use for.
  const forgetTarget = (type: unknown) => {
    const change = { ...button, type, action_url: '', intent_eid: '' };
    dispatch(formActions.change(form, name, change));
    return false;
  };
  // The length message appears once the shown text has reached BUTTON_TEXT_MAX_LENGTH, not first
  // beyond it. It counts what showAnswerText returns, not the stored id. The preview falls back to
  // the default text while the field is empty, so it isn't drawn blank.
  return (
    <>
      <FormField
        name={`${name}.button_text`}
        component={AnswerTextField}
        label={formatMessage({ id: 'label.text' })}
        maxLength={BUTTON_TEXT_MAX_LENGTH}
        required
        charLimitError={
          text.length >= BUTTON_TEXT_MAX_LENGTH
            ? formatMessage(
                { id: 'message.action_text_too_large' },
                { max_len: BUTTON_TEXT_MAX_LENGTH },
              )
            : undefined
        }
      />
      {hasPreview && (
        <Field label={formatMessage({ id: 'label.preview' })}>
          <Button primary className={styles.preview} render={<span />}>
            {text || DEFAULT_BUTTON_TEXT}
          </Button>
        </Field>
      )}
      <SelectField
        name={`${name}.type`}
        label={formatMessage({ id: 'label.action' })}
        placeholder={formatMessage({ id: 'label.choose_an_option' })}
        options={types.map((value) => ({ value, text: formatMessage({ id: TEXTS[value] }) }))}
        onChange={forgetTarget}
      />
      {button.type === INTENT && (
        <IntentLookupDropdown
          name={`${name}.intent_eid`}
          label={formatMessage({ id: 'label.target_intent' })}
          placeholder={formatMessage({ id: 'label.choose_target_intent' })}
          required
        />
      )}
      {button.type === URL && (
        <FormField
          name={`${name}.action_url`}
          label={formatMessage({ id: 'label.url' })}
          placeholder="https://"
          required
        />
      )}
    </>
  );
}

/** The id of a text stays stored until somebody writes words of their own. */
function AnswerTextField({ input, ...rest }: InputFieldProps) {
  // The input works on the words, while the store may still hold an id, so the two have to be kept
  // apart here.
  const shown = showAnswerText(input.value as string | undefined);
  return (
    <InputField
      {...rest}
      input={{
        ...input,
        value: shown,
        // Somebody who only passes through the field leaves the shown words as they were. Handing
        // those on would put them in place of the stored id, so undefined goes to the form
        // instead, and a value goes on only when it differs.
        onBlur: (value) => input.onBlur(value === shown ? undefined : value),
      }}
    />
  );
}
