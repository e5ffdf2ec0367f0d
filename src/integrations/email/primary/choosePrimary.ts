import type { EmailCredential } from '../records';

/** The account that the page begins with: the first main one, or else the oldest, of one kind or of any. */
export function choosePrimary(
  credentials: readonly EmailCredential[],
  type?: string,
): EmailCredential | undefined {
  const fitting = credentials.filter(({ email_type }) => !type || email_type === type);
  const [oldest] = fitting.toSorted((left, right) => left.id - right.id);
  return fitting.find(({ primary }) => primary) ?? oldest;
}
