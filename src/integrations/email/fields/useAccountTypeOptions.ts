/*
 * Offers the account types as dropdown options with translated names.
 */
import { useIntl } from '#/i18n/useIntl';
import { EMAIL_ACCOUNT_TYPES } from '../records';

/**
 * Holds message ids instead of texts, because the language is known only inside the hook.
 */
const EMAIL_ACCOUNT_TYPE_OPTIONS = [
  {
    key: 'exchange_oauth_option',
    text: 'console.inboxes.exchange_oauth',
    value: EMAIL_ACCOUNT_TYPES.EXCHANGE_OAUTH,
  },
  {
    key: 'exchange_option',
    text: 'console.inboxes.exchange',
    value: EMAIL_ACCOUNT_TYPES.EXCHANGE,
  },
  { key: 'gmail', text: 'console.inboxes.gmail', value: EMAIL_ACCOUNT_TYPES.GMAIL },
] as const;

/** The mail services that there are accounts for. */
export function useAccountTypeOptions() {
  const { formatMessage } = useIntl();
  // Widens `value` from its literal types to `string`, so the options fit a plain string field.
  return EMAIL_ACCOUNT_TYPE_OPTIONS.map(({ key, text, value }) => ({
    key,
    text: formatMessage({ id: text }),
    value: value as string,
  }));
}
