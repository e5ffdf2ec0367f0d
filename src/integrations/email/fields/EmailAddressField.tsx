/*
 * Shows the required line for an account's address, which the form keeps under `email_address`.
 */
import { useIntl } from '#/i18n/useIntl';
import { AccountInput } from './AccountInput';

export function EmailAddressField() {
  const { formatMessage } = useIntl();
  return (
    <AccountInput
      name="email_address"
      type="email"
      required
      label={formatMessage({ id: 'console.inboxes.email' })}
    />
  );
}
