import { DATE_FORMATS } from '#/core/dates/dateFormats';
import { readDate } from '#/core/dates/readDate';
import type { UnknownRecord } from '#/core/entities/entityRecords';

/**
 * The rows of a survey as the survey report draws them: one field for each question, and one for each of its answers.
 *
 * `{ '0.question': 'Soup?', '0.response_count': 3, '0.responses.0.Yes': 2, '0.responses.1.No': 1 }`
 */
export function shapeSurveyRows(
  rows: readonly UnknownRecord[],
  endDate: string,
): readonly UnknownRecord[] {
  const lastDay = readDate(endDate, { pattern: DATE_FORMATS.DATE_FORMAT }).subtract(1, 'day');
  return rows.map(({ questions, ...row }) => {
    const dates = row.dates as { readonly start?: string; readonly end?: string } | undefined;
    const asked = Array.isArray(questions) ? (questions as UnknownRecord[]) : [];
    return {
      ...row,
      name: `${dates?.start} - ${dates?.end ?? lastDay.format('L')}`,
      ...flattenToDottedKeys(
        asked.map(({ question_text: question, response_count, ...answers }) => ({
          question,
          response_count,
          responses: Object.entries(answers).map(([label, count]) => ({ [label]: count })),
        })),
      ),
    };
  });
}

/** `{ a: [{ b: 1 }] }` becomes `{ 'a.0.b': 1 }`. */
export function flattenToDottedKeys(value: object, path = ''): UnknownRecord {
  const fields = Object.entries(value).map(([key, field]: [string, unknown]) =>
    typeof field === 'object' && field !== null
      ? flattenToDottedKeys(field, `${path}${key}.`)
      : { [path + key]: field },
  );
  return Object.assign({}, ...fields) as UnknownRecord;
}
