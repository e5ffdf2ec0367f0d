/*
 * Shows the password, domain and server name of an Exchange account. Only the server name may stay
 * empty; the names match the fields that `getCredentialChanges` sends for a stored Exchange
 * account.
 */
import { useIntl } from '#/i18n/useIntl';
import { AccountInput } from './AccountInput';

/** What somebody types who signs in to a mail server. */
export function ExchangeLegacyFields() {
  const { formatMessage } = useIntl();
  return (
    <>
      <AccountInput
        name="password"
        type="password"
        required
        label={formatMessage({ id: 'console.common.password' })}
      />
      <AccountInput
        name="domain"
        required
        label={formatMessage({ id: 'console.inboxes.domain' })}
      />
      <AccountInput
        name="server_name"
        label={formatMessage({ id: 'console.inboxes.server_name' })}
      />
    </>
  );
}
