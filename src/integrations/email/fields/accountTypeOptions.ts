import { EMAIL_ACCOUNT_TYPES } from '../records';

/** The mail services that there are accounts for, with their names. */
export const EMAIL_ACCOUNT_TYPE_OPTIONS = [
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
