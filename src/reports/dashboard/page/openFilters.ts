import { DateTools } from '#/core/dates/DateTools';
import { readQueryText, writeQueryText } from '#/core/urls/queryText';
import { DATE_RANGE_LIMITS } from '../dashboardDateRange';
import { DEFAULT_FILTER_VALUES, readInteractionFilters } from '../interactionFilters';

/**
 * The query with which the dashboard opens. Every filter stands in it, those that are off too: a click on a figure changes
 * only what is there. Days that make no range, or too long a one, give way to the last ones.
 */
export function openFilters(search: string): string {
  const { start_date: start, end_date: end } = readQueryText(search);
  const length =
    typeof start === 'string' && typeof end === 'string'
      ? DateTools.getDiffInDays(end, start)
      : Number.NaN;
  const isRange = length >= DATE_RANGE_LIMITS.MIN && length <= DATE_RANGE_LIMITS.MAX;
  const { start_date, end_date } = DEFAULT_FILTER_VALUES;
  return writeQueryText({
    ...readInteractionFilters(search),
    ...(!isRange && { start_date, end_date }),
  });
}
