import type { HttpResponse } from './httpTypes';

/**
 * The record that the server has answered. Throws where a proxy has sent a page of its own in its place, or nothing. Some
 * kinds are known by another field than their id: `readRecord(answer, 'eid')`.
 */
export function readRecord<Row extends object>(
  { body }: HttpResponse<Row>,
  key: keyof Row | 'id' = 'id',
): Row {
  const answer: Partial<Record<keyof Row | 'id', unknown>> | null | undefined = body;
  if (answer?.[key] !== undefined) return body;
  throw new Error('The answer is no record.');
}
