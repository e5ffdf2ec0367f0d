import type { HttpResponse } from './httpTypes';

/** The record that the server has answered. Throws where a proxy has sent a page of its own in its place, or nothing. */
export function readRecord<Row extends { readonly id: number }>({ body }: HttpResponse<Row>): Row {
  const answer: Partial<Row> | null | undefined = body;
  if (answer?.id !== undefined) return body;
  throw new Error('The answer is no record.');
}
