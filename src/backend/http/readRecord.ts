import { formatMessage } from '#/i18n/formatMessage';
import type { HttpResponse } from './httpTypes';

/**
 * The record that the server has answered. Throws, in words for people, where none came. Some kinds are known by another
 * field than their id: `readRecord(answer, 'eid')`.
 */
export function readRecord<Row extends object>(
  { body }: Pick<HttpResponse<Row>, 'body'>,
  key: keyof Row | 'id' = 'id',
): Row {
  const answer: Partial<Record<keyof Row | 'id', unknown>> | null | undefined = body;
  if (answer?.[key] !== undefined) return body;
  throw createOddAnswer();
}

export const createOddAnswer = () => new Error(formatMessage({ id: 'ui.start.failed_hint' }));
