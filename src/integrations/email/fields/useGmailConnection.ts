/*
 * Tests a Gmail mailbox through the server and turns the outcome into flags for `GmailConsent`.
 */
import { useCallback } from 'react';
import { useAppDispatch } from '#/core/store/hooks';
import { passOver } from '#/core/store/passOver';
import { useLoad } from '#/core/store/useLoad';
import { gmailThunks } from '../gmailCommands';
import type { EmailCredential } from '../records';

/** Whether a mailbox whose owner has agreed can be read. Nobody hears that it can't: the page offers to ask the owner. */
export function useGmailConnection(credential?: Partial<EmailCredential>) {
  const dispatch = useAppDispatch();
  const { id, email_address = '', email_type, extra_creds } = credential ?? {};
  // Consent shows as at least one entry in `extra_creds`; an empty or absent record means none.
  const isAuthorized = email_type === 'GMAIL' && Object.keys(extra_creds ?? {}).length > 0;
  const check = useCallback(async () => {
    // Without consent or an id the answer is false at once, and no request is sent.
    if (!isAuthorized || id === undefined) return false;
    const test = dispatch(gmailThunks.testEmailCredential(id, { email_address, id }));
    return test.then(
      () => true,
      (error: unknown) => Boolean(passOver(error)),
    );
  }, [dispatch, email_address, id, isAuthorized]);
  const { state, answer, setAnswer } = useLoad(check);
  return {
    isChecking: isAuthorized && state === 'loading',
    isConnected: state === 'ready' && answer === true,
    // Sets the answer by hand after a disconnect, without another test.
    forget: () => setAnswer(false),
  };
}
