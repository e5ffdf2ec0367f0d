import { pickChanges } from '#/core/forms/pickChanges';
import type { EmailCredential, FlatCredential } from './records';
import { toFlatCredential } from './toFlatCredential';

interface Edited {
  readonly values: Partial<FlatCredential> & { readonly qvr_service_department?: number | null };
  readonly currentCredential?: Partial<EmailCredential>;
  readonly emailType: string;
}

const FIELDS = ['name', 'email_address'];
const EXCHANGE_FIELDS = [...FIELDS, 'password', 'server_name', 'domain'];

/**
 * What somebody has changed of an account, as it is sent; an empty record for nothing. The secret of an application isn't
 * among it: see `getSecretChange`.
 */
export function getCredentialChanges({
  values: { qvr_service_department: department, ...values },
  currentCredential: stored,
  emailType,
}: Edited): Partial<EmailCredential> {
  const changes = pickChanges<Partial<FlatCredential>>(values, toFlatCredential(stored));
  const { app_id, tenant_id, primary } = changes;
  const names = emailType === 'EXCHANGE' && stored ? EXCHANGE_FIELDS : FIELDS;
  const isAppChanged = app_id !== undefined || tenant_id !== undefined;
  return {
    ...Object.fromEntries(Object.entries(changes).filter(([name]) => names.includes(name))),
    // The agent makes cases of what it reads.
    ...(primary !== undefined && { is_for_case: primary, primary }),
    // Null stands for all departments, and any other empty value for no choice.
    ...((department || department === null) &&
      department !== stored?.qvr_service_department && { qvr_service_department: department }),
    ...(emailType === 'EXCHANGE_OAUTH' &&
      stored &&
      isAppChanged && {
        text_creds: {
          ...stored.text_creds,
          ...(app_id !== undefined && { app_id }),
          ...(tenant_id !== undefined && { tenant_id }),
        },
      }),
  };
}

/** A new secret of the application that reads the mailbox, and an empty record where it is the stored one. */
export function getSecretChange({
  values: { client_secret },
  currentCredential: stored,
  emailType,
}: Edited): Pick<EmailCredential, 'secret_creds'> {
  const isChanged =
    emailType === 'EXCHANGE_OAUTH' && client_secret !== toFlatCredential(stored).client_secret;
  return isChanged ? { secret_creds: { client_secret } } : {};
}
