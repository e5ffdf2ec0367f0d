import { useIntl } from '#/i18n/useIntl';
import { FAQ_WORK_STATUSES } from '../records';

const TEXTS = {
  TODO: 'label.todo',
  'IN PROGRESS': 'console.faqs.status_in_progress',
  COMPLETED: 'console.faqs.status_completed',
} as const;

/** How far the work on a question can be, for drop-downs. */
export function useWorkStatusOptions() {
  const { formatMessage } = useIntl();
  return FAQ_WORK_STATUSES.map((status) => ({
    value: status as string,
    text: formatMessage({ id: TEXTS[status] }),
  }));
}
