import { useIntl } from '#/i18n/useIntl';
import { AccountInput } from './AccountInput';

/** What the company's administrators get for an application that may read mail. */
export function ExchangeOauthFields() {
  const { formatMessage } = useIntl();
  return (
    <>
      <AccountInput name="app_id" label={formatMessage({ id: 'console.inboxes.app_id' })} />
      <AccountInput name="tenant_id" label={formatMessage({ id: 'console.common.tenant_id' })} />
      <AccountInput
        name="client_secret"
        type="password"
        label={formatMessage({ id: 'console.common.client_secret' })}
      />
    </>
  );
}
