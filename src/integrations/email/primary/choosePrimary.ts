import type { CaseGenerator, EmailCredential } from '../records';

/**
 * The account that the page begins with: the first main one, or else the oldest, of one kind or of any. One that is read
 * for a department is that department's.
 */
export function choosePrimary(
  credentials: readonly EmailCredential[],
  readers: readonly CaseGenerator[],
  type?: string,
): EmailCredential | undefined {
  const fitting = credentials.filter(({ email_type }) => !type || email_type === type);
  const [oldest] = fitting
    .filter(({ id }) =>
      readers.every((reader) => reader.email_account !== id || !reader.qvr_service_department),
    )
    .toSorted((left, right) => left.id - right.id);
  return fitting.find(({ primary }) => primary) ?? oldest;
}
