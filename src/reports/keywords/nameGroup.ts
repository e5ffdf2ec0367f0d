import type { ViewIntl } from '#/i18n/useIntl';
import { NO_COMMON_KEYWORDS, type KeywordGroup } from './records';

/** What the phrases of a group have in common. */
export function nameGroup(
  { keywords = '' }: KeywordGroup = {},
  { formatMessage }: ViewIntl,
): string {
  return keywords === NO_COMMON_KEYWORDS
    ? formatMessage({ id: 'console.reports.without_keywords' })
    : keywords;
}
