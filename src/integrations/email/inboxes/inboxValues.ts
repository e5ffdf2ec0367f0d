import type { FormValues } from '#/core/forms/formRecord';
import { createAccountFields } from '../createAccountFields';
import {
  EMAIL_ACCOUNT_TYPES,
  type FlatCredential,
  type NewCredential,
  type TellwynInbox,
} from '../records';
import { toFlatCredential } from '../toFlatCredential';

/** What the department's field holds for all departments: nothing would read as no choice. */
export const ANY_DEPARTMENT = 'any';

/** What the form of an inbox begins with. */
export function toInboxValues(inbox?: TellwynInbox, accountType?: string): FormValues {
  const { primary: _primary, ...values } = toFlatCredential(
    inbox?.credential ?? (accountType ? { email_type: accountType } : {}),
  );
  return {
    ...values,
    qvr_service_department: inbox?.qvr_service_department?.id ?? ANY_DEPARTMENT,
  };
}

/** The same as it is compared and sent. */
export function readInboxValues(values: FormValues) {
  const { qvr_service_department: department, ...fields } = values;
  return {
    ...(fields as FlatCredential),
    qvr_service_department: department === ANY_DEPARTMENT ? null : (department as number),
  };
}

/** What is sent for a new inbox: each kind of account has fields of its own. */
export function createInboxBody(values: ReturnType<typeof readInboxValues>): NewCredential {
  const { email_address, email_type, name, qvr_service_department } = values;
  const body = { email_address, email_type, name, qvr_service_department };
  if (email_type === EMAIL_ACCOUNT_TYPES.GMAIL) return body;
  return { ...body, ...createAccountFields(values), primary: false };
}
