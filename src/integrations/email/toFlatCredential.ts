import { EMPTY_EMAIL_CREDENTIAL, type EmailCredential, type FlatCredential } from './records';

/** An account as its form begins with it: an empty text for what the server doesn't have, or keeps to itself. */
export function toFlatCredential(credential: Partial<EmailCredential> = {}): FlatCredential {
  const { text_creds, secret_creds, ...rest } = credential;
  const known = { ...rest, ...text_creds, ...secret_creds } as Readonly<Record<string, unknown>>;
  return Object.fromEntries(
    Object.entries(EMPTY_EMAIL_CREDENTIAL).map(([name, empty]) => [name, known[name] ?? empty]),
  ) as FlatCredential;
}
