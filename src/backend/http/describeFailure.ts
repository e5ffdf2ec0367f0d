import { formatMessage } from '#/i18n/formatMessage';
import { isHttpFailure } from './httpFailure';

/** What the server said about a failed call; the failure itself where it said nothing. */
export function readFailure(failure: unknown): unknown {
  return (isHttpFailure(failure) && failure.response?.body) || failure;
}

/**
 * Whose words may tell of a failure: the server's and ours for a lost connection; the server's alone, where another line
 * shows that people are online; or none but the failure's own.
 */
type Wording = 'any' | 'server' | 'own';

/** Why something failed, in words for people. Takes any error, and what `readFailure` has made of one. */
export function describeFailure(failure: unknown, wording: Wording = 'any'): string {
  if (wording !== 'own' && isHttpFailure(failure) && !failure.response) {
    const id = wording === 'any' ? 'ui.failure.offline' : 'ui.start.failed_hint';
    return formatMessage({ id });
  }
  // We have stumbled over an answer that is nothing like what was asked for. Only developers can read that.
  if (failure instanceof TypeError) return formatMessage({ id: 'ui.start.failed_hint' });
  const reason = wording === 'own' ? undefined : findReason(readFailure(failure));
  return reason ?? findReason(failure) ?? 'Unknown Error';
}

/** Where an answer keeps its reason, the best place first. */
const REASON_FIELDS = ['errors', 'message', 'detail', 'error'];

/** The first reason, if there is any. Some sources wrap theirs up, and a refused form has a list of them for each of its fields. */
export function findReason(answer: unknown): string | undefined {
  if (typeof answer === 'string') return isPage(answer) ? undefined : answer.trim() || undefined;
  if (typeof answer !== 'object' || answer === null) return undefined;
  if (Array.isArray(answer)) return findFirst(answer);
  const fields = answer as Readonly<Record<string, unknown>>;
  return (
    findFirst(REASON_FIELDS.map((name) => fields[name])) ??
    findFirst(Object.values(fields).filter(Array.isArray))
  );
}

function findFirst(answers: readonly unknown[]): string | undefined {
  for (const answer of answers) {
    const reason = findReason(answer);
    if (reason) return reason;
  }
  return undefined;
}

/** A server in trouble answers with a page, which says nothing to people. */
export function isPage(text: string): boolean {
  return /^\s*</.test(text);
}
