import type { CaseGenerator, EmailCredential } from '../records';

/**
 * The account that the page begins with: the first main one, or else the oldest that isn't read for a department, of one
 * kind or of any. Where nobody knows the `readers`, any other may be a department's.
 */
export function choosePrimary(
  credentials: readonly EmailCredential[],
  readers: readonly CaseGenerator[] | undefined,
  type?: string,
): EmailCredential | undefined {
  const fitting = credentials.filter(({ email_type }) => !type || email_type === type);
  const main = fitting.find(({ primary }) => primary);
  if (main || !readers) return main;
  const taken = new Set(
    readers.flatMap((reader) => (reader.qvr_service_department ? [reader.email_account] : [])),
  );
  return fitting.filter(({ id }) => !taken.has(id)).toSorted((one, other) => one.id - other.id)[0];
}
