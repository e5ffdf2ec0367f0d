import { describeFailure, readFailure } from '#/backend/http/describeFailure';
import { tellSuccess } from '#/backend/toasts/tellSuccess';
import { toastActions } from '#/backend/toasts/toastActions';
import { ToldFailure } from '#/core/forms/ToldFailure';
import type { Command } from '#/core/store/command';
import { formatMessage } from '#/i18n/formatMessage';
import { createAccountFields } from '../createAccountFields';
import { emailThunks } from '../emailCommands';
import { getCredentialChanges, getSecretChange } from '../getCredentialChanges';
import type { EmailCredential, FlatCredential } from '../records';

/** Saves the company's own mailbox, and tells how it went. A new one is the main one at once. */
export function savePrimary(
  values: FlatCredential,
  stored?: EmailCredential,
): Command<Promise<EmailCredential>> {
  return async (dispatch) => {
    const { email_address, email_type, name } = values;
    const edited = { values, currentCredential: stored, emailType: email_type };
    const account = { email_address, email_type, name, ...createAccountFields(values) };
    try {
      const saved = await dispatch(
        stored
          ? emailThunks.updateEmailCredentials({
              ...getCredentialChanges(edited),
              ...getSecretChange(edited),
              id: stored.id,
            })
          : emailThunks.addEmailCredentials({ ...account, primary: true }),
      );
      dispatch(
        tellSuccess(stored ? 'console.inboxes.primary_updated' : 'console.inboxes.primary_added'),
      );
      return saved;
    } catch (error) {
      const title = formatMessage({ id: 'label.error' });
      dispatch(toastActions.error({ title, message: describeRefusal(error) }));
      throw new ToldFailure(error);
    }
  };
}

/** The first reason. Some arrive as a list, or as the text of a list. */
function describeRefusal(error: unknown): string {
  const answer = readFailure(error) as {
    readonly errors?: readonly { readonly message?: unknown }[];
  };
  const message = Array.isArray(answer?.errors) ? answer.errors[0]?.message : undefined;
  if (Array.isArray(message)) return message.join(' ');
  if (typeof message === 'string') return message.replaceAll('["', '').replaceAll('"]', '');
  return describeFailure(error);
}
