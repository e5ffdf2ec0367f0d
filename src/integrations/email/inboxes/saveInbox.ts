import { readFailure } from '#/backend/http/describeFailure';
import type { FormValues } from '#/core/forms/formRecord';
import { ToldFailure } from '#/core/forms/ToldFailure';
import type { Command } from '#/core/store/command';
import { formatMessage } from '#/i18n/formatMessage';
import { getCredentialChanges, getSecretChange } from '../getCredentialChanges';
import { inboxActions } from '../inboxActions';
import { inboxThunks } from '../inboxCommands';
import type { EmailCredential, TellwynInbox } from '../records';
import { createInboxBody, readInboxValues } from './inboxValues';

/** Makes an inbox, or completes the one whose account is `begun`. Why it has failed, a dialog of its own says. */
export function addInbox(
  values: FormValues,
  begun?: EmailCredential,
): Command<Promise<TellwynInbox>> {
  return async (dispatch) => {
    const body = createInboxBody(readInboxValues(values));
    const { caseGenerator, credential } = await dispatch(inboxThunks.addInbox(body, begun));
    return { ...caseGenerator, credential };
  };
}

/** Sends what has changed. Only a new department concerns the inbox itself, and no other one that reads the account. */
export function changeInbox(
  { id: caseGeneratorID, qvr_service_department: department }: TellwynInbox,
  credential: EmailCredential,
  formValues: FormValues,
): Command<Promise<void>> {
  return async (dispatch) => {
    const edited = {
      values: readInboxValues(formValues),
      currentCredential: { ...credential, qvr_service_department: department?.id ?? null },
      emailType: credential.email_type,
    };
    const changes = { ...getCredentialChanges(edited), ...getSecretChange(edited) };
    if (Object.keys(changes).length === 0) return;
    const body = { ...changes, id: credential.id };
    if ('qvr_service_department' in changes) {
      const both = { ...body, caseGeneratorID };
      await dispatch(inboxThunks.editEmailCredentialsAndServiceDepartement(both));
    } else await dispatch(inboxThunks.editEmailCredentials(body));
  };
}

/** Hands what the server has said to the dialog that shows it. What isn't the server's the form tells. */
export function tellInboxFailure(error: unknown, isNew: boolean): Command<never> {
  return (dispatch) => {
    const answer = readFailure(error) as { readonly errors?: unknown } | undefined;
    const errors = Array.isArray(answer?.errors) ? (answer.errors as readonly unknown[]) : [];
    const unexpected = isNew ? [formatMessage({ id: 'console.inboxes.unexpected' })] : [];
    const told = errors.length > 0 ? errors : unexpected;
    if (told.length === 0) throw error;
    dispatch(inboxActions.inboxFormErrors(told));
    throw new ToldFailure(error);
  };
}
