import type { MessageId } from '#/i18n/messageIds';
import { useIntl } from '#/i18n/useIntl';
import { FormField, type FormFieldProps } from '#/ui/fields/FormField';
import type { InputFieldProps } from '#/ui/fields/InputField';

interface AccountFieldProps extends Omit<FormFieldProps<InputFieldProps>, 'label'> {
  readonly label: MessageId;
}

/**
 * Where another system is, or as whom our server works in it. The browser doesn't propose for it what it remembers for our
 * own login. Beside it stands a `SecretField`.
 *
 * `<AccountField name="username" label="label.user_name" />`
 */
export function AccountField({ label, ...props }: AccountFieldProps) {
  const { formatMessage } = useIntl();
  return <FormField required autoComplete="off" {...props} label={formatMessage({ id: label })} />;
}
