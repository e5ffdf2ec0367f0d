/*
 * Draws one labelled control for each field of a support request and binds it to the form that
 * useSupportRequest has made. The form's state belongs to the caller, so typed text outlives this
 * column, and the send button is a separate panel action.
 */
import type { MessageId } from '#/i18n/messageIds';
import { useIntl } from '#/i18n/useIntl';
import { PanelHeader } from '#/lumeno/admin/wizard/PanelHeader';
import { Field } from '#/ui/kit/Field';
import { Input } from '#/ui/kit/Input';
import { TextArea } from '#/ui/kit/TextArea';
import type { RequestKind, SupportRequest } from './useSupportRequest';
import styles from './matching.module.css';

interface RequestFormProps {
  readonly header: MessageId;
  readonly explanation: MessageId;
  readonly request: SupportRequest;
  /**
   * Must come from the same kind as the request, because each name is looked up in its values,
   * errors and touched fields.
   */
  readonly fields: RequestKind['fields'];
}

/** Asks the support team for what the wizard doesn't offer. */
export function RequestForm({ header, explanation, request, fields }: RequestFormProps) {
  const { formatMessage } = useIntl();
  const { errors, isSubmitting, setFieldTouched, setFieldValue, touched, values } = request.form;
  return (
    <>
      <PanelHeader
        content={formatMessage({ id: header })}
        subheader={formatMessage({ id: explanation })}
      />
      <div className={styles.request} inert={isSubmitting}>
        {fields.map(({ name, label, placeholder, limit }) => {
          const value = values[name] ?? '';
          const control = {
            placeholder: formatMessage({ id: placeholder }),
            value,
            // An error is shown once its field counts as touched, so a fresh form doesn't start
            // with complaints about empty fields.
            onBlur: () => setFieldTouched(name),
          };
          // With a limit of 300 and 12 characters typed, the hint receives count 12 and limit 300.
          // Typing beyond the limit isn't stopped here; validation reports it.
          return (
            <Field
              key={name}
              label={formatMessage({ id: label })}
              error={touched[name] && errors[name]}
              hint={
                limit &&
                formatMessage({ id: 'console.matching.limit' }, { count: value.length, limit })
              }
            >
              {limit ? (
                <TextArea
                  {...control}
                  onChange={(event) => setFieldValue(name, event.target.value)}
                />
              ) : (
                <Input {...control} onChange={(event) => setFieldValue(name, event.target.value)} />
              )}
            </Field>
          );
        })}
      </div>
    </>
  );
}
