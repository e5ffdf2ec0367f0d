/*
 * Lists the answers to the chosen question with their shares, for the period under the pointer.
 * The entries are narrowed to that question, a count of respondents is settled next, and the
 * shares are worked out from it last.
 */
import { useIntl } from '#/i18n/useIntl';
import type { CustomTooltipProps } from '../pages/chart/ReportChart';
import { readAnswerKey } from './buildBars';
import styles from './SurveyQuestionTooltip.module.css';

interface SurveyQuestionTooltipProps extends CustomTooltipProps {
  /** Counted from 0; none while nobody has pressed a bar. */
  readonly question?: number;
}

/** How people have answered one question in one period. */
export function SurveyQuestionTooltip({ row, entries, question }: SurveyQuestionTooltipProps) {
  const { formatMessage } = useIntl();
  // The key of an entry tells its question and answer. While no question is chosen, entries whose
  // key names one drop out.
  const answers = entries.flatMap(({ dataKey, value, colour }) => {
    const place = readAnswerKey(dataKey);
    return place?.question === question ? { ...place, value, colour } : [];
  });
  const sum = answers.reduce((total, { value }) => total + value, 0);
  // Question 0 reads "0.response_count"; without a question the period's total is used.
  const counted =
    question === undefined ? 'total_users_response_count' : `${question}.response_count`;
  // The sum of the answers steps in where the field is missing, zero or no number. Returning at 0
  // also keeps the shares below from dividing by zero.
  const count = Number(row[counted]) || sum;
  if (count === 0) return formatMessage({ id: 'console.survey_report.no_answers' });

  // 'N/A' becomes NaN here, which is not above 0, so the "not counted" text is shown, as it is for
  // 0. Further down, 2 of 3 respondents reads "66.67%".
  const sent = Number(row.users_surveyed_count);
  const isCounted = sent > 0;
  return (
    <>
      <div>{String(row.name)}</div>
      <div>
        {formatMessage(
          { id: 'console.survey_report.sent' },
          { count: isCounted ? sent : formatMessage({ id: 'console.survey_report.not_counted' }) },
        )}
      </div>
      <div>{formatMessage({ id: 'console.survey_report.answered' }, { count })}</div>
      {question !== undefined && (
        <p className={styles.question}>
          <strong>{`Q${question + 1}.`}</strong> {String(row[`${question}.question`])}
        </p>
      )}
      <table className={styles.answers}>
        <tbody>
          {answers.map(({ answer, label, value, colour }) => (
            <tr key={answer} style={{ '--series': colour } as object}>
              <th scope="row">{label}</th>
              <td>
                <strong>{value === 0 ? '0%' : `${((value / count) * 100).toFixed(2)}%`}</strong>
              </td>
              <td>{`(${value})`}</td>
            </tr>
          ))}
        </tbody>
      </table>
    </>
  );
}
