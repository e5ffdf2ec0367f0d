import { EMAIL_ACCOUNT_TYPES, type EmailCredential, type FlatCredential } from './records';

/** How the server gets into a new mailbox: each kind of account has fields of its own. */
export function createAccountFields(values: FlatCredential): Partial<EmailCredential> {
  const { app_id, client_secret, domain, email_type, password, server_name, tenant_id } = values;
  if (email_type === EMAIL_ACCOUNT_TYPES.EXCHANGE_OAUTH)
    return { secret_creds: { client_secret }, text_creds: { app_id, tenant_id } };
  if (email_type === EMAIL_ACCOUNT_TYPES.EXCHANGE)
    return { domain, password, server_name, use_autodiscover: false };
  return {};
}
