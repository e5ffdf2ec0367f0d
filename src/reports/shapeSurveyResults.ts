import type { UnknownRecord } from '#/core/entities/entityRecords';
import type { SurveyResults } from './records';

const UNCOUNTED = -1;

/**
 * The rows of a survey's report, with each answer and its share of all who answered. Where nobody has, that is no number.
 * How many have answered at all stands among the answers as "response_count".
 */
export function shapeSurveyResults(rows: readonly UnknownRecord[]): readonly SurveyResults[] {
  return rows.map((row) => {
    const total = Number(row.total_users_response_count) || 0;
    const surveyed = Number(row.users_surveyed_count ?? UNCOUNTED);
    const questions = Array.isArray(row.questions) ? (row.questions as UnknownRecord[]) : [];
    return {
      ...row,
      users_surveyed_count: surveyed === UNCOUNTED ? 'N/A' : surveyed,
      total_users_response_count: total,
      questions: questions.map(({ question_text: question, ...counts }) => ({
        question: typeof question === 'string' ? question : '',
        responses: Object.entries(counts).map(([label, count]) => {
          const value = Number(count) || 0;
          return { label, value, percentage: Math.round((100 * value) / total) };
        }),
      })),
    };
  });
}
