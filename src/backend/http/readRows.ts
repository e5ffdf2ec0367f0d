import { formatMessage } from '#/i18n/formatMessage';
import type { HttpResponse } from './httpTypes';

/** As `readList`, for a search: it answers with the bare records. */
export function readRows<Row>({ body }: HttpResponse<readonly Row[]>): readonly Row[] {
  if (Array.isArray(body)) return body;
  throw new Error(formatMessage({ id: 'ui.people.list_failed' }));
}
