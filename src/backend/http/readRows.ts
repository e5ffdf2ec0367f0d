import { formatMessage } from '#/i18n/formatMessage';
import type { HttpResponse } from './httpTypes';
import { leaveOutNulls } from './readList';

/** As `readList`, for a search: it answers with the bare records. */
export function readRows<Row>({ body }: HttpResponse<readonly Row[]>): readonly Row[] {
  if (Array.isArray(body)) return leaveOutNulls(body);
  throw new Error(formatMessage({ id: 'ui.people.list_failed' }));
}
