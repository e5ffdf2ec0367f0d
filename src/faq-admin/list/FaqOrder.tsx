/*
 * Lets somebody pick the order of a list of questions from a dropdown. The columns on show decide
 * the offer: two orders by date at all times, and three more by usage while they are metrics. The
 * choice is held by the parent, which gets it through `onChange`.
 */
import type { MessageId } from '#/i18n/messageIds';
import { useIntl } from '#/i18n/useIntl';
import { Dropdown } from '#/ui/kit/Dropdown';
import { NEWEST_FIRST } from '../faqListQuery';
import styles from './FaqList.module.css';
import type { ColumnView } from './FaqListTable';

type Options = readonly (readonly [value: string, text: MessageId])[];

const ORDERS: Options = [
  [NEWEST_FIRST, 'console.faq_list.newest_first'],
  ['sys_date_updated', 'console.faq_list.oldest_first'],
];

/** Orders by how questions are used. */
const METRIC_ORDERS: Options = [
  ['-total_activations', 'console.faq_list.most_triggered'],
  ['-cases_created', 'console.faq_list.most_cases'],
  ['-percent_not_helpful', 'console.faq_list.least_helpful'],
];

/**
 * True for an order that is offered with the metric columns alone. For `undefined`, as when
 * nothing has been chosen, it is false.
 */
export const isMetricOrder = (order: string | undefined) =>
  METRIC_ORDERS.some(([value]) => value === order);

interface FaqOrderProps {
  readonly columnView: ColumnView;
  readonly value?: string;
  readonly disabled: boolean;
  readonly onChange: (order: string) => void;
}

/** Which questions come first. */
export function FaqOrder({ columnView, value = NEWEST_FIRST, ...rest }: FaqOrderProps) {
  const { formatMessage } = useIntl();
  // `METRIC` offers five orders, other views two.
  const offered = columnView === 'METRIC' ? [...ORDERS, ...METRIC_ORDERS] : ORDERS;
  return (
    <Dropdown
      {...rest}
      className={styles.order}
      aria-label={formatMessage({ id: 'label.sort_by' })}
      options={offered.map(([order, id]) => ({ value: order, text: formatMessage({ id }) }))}
      value={value}
    />
  );
}
