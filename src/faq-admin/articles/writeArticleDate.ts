import { DateTools } from '#/core/dates/DateTools';

/** When an article has changed, as the browser writes days: "12/31/2026 14:05". */
export function writeArticleDate(moment: string | null | undefined): string {
  if (!moment || !DateTools.isValid(moment)) return '';
  return DateTools.getDateFromUTCToLocal({
    date: moment,
    hoursFormat: 'HH:mm',
    toLocaleDateString: true,
  });
}
