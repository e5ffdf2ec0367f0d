/*
 * Draws survey results as horizontal bars and lets a press on a bar choose the question that the
 * tooltip explains. The rows supply everything else: bars, period names, axis labels and height.
 * The pressed bar's key is turned into a question number, kept in state, and handed to the tooltip
 * through a wrapped component.
 */
import { useCallback, useMemo, useState } from 'react';
import type { UnknownRecord } from '#/core/entities/entityRecords';
import type { MessageId } from '#/i18n/messageIds';
import { useIntl } from '#/i18n/useIntl';
import { ReportChart, type CustomTooltipProps } from '../pages/chart/ReportChart';
import { createSurveyYAxis, SURVEY_X_AXIS } from '../surveyAxes';
import { buildBars, readAnswerKey } from './buildBars';
import { SurveyQuestionTooltip } from './SurveyQuestionTooltip';

interface SurveyChartProps {
  readonly title: string;
  /** One for each period, with a field for each answer. */
  readonly rows: readonly UnknownRecord[];
}

const PERIODS: Readonly<Record<string, MessageId>> = {
  ALL_TIME: 'console.reports.all_time',
  DAILY: 'console.survey_report.day',
  WEEKLY: 'console.survey_report.week',
};

/**
 * One constant object keeps its identity between renders. The chart gets undefined instead when no
 * row has answers.
 */
const TOOLTIP = {};

/** The periods of a survey, one below the other, with a bar for each question. A press on one tells its figures. */
export function SurveyChart({ title, rows }: SurveyChartProps) {
  const { formatMessage } = useIntl();
  const [question, setQuestion] = useState<number>();
  // The first row speaks for all: its frequency and its questions are taken for the whole chart.
  // Without rows the frequency falls back to 'ALL_TIME'.
  const [first = {}] = rows;
  const frequency = typeof first.frequency === 'string' ? first.frequency : 'ALL_TIME';
  const period = formatMessage({ id: PERIODS[frequency] ?? 'console.reports.all_time' });
  // Counts keys such as "0.question"; "0.response_count" doesn't match.
  const questionCount = Object.keys(first).filter((key) => /^\d+\.question$/.test(key)).length;
  const hasAnswers = rows.some((row) => Number(row.total_users_response_count) > 0);

  // React remounts a component whose identity changes, so this one is renewed only when the
  // question changes.
  const CustomTooltip = useCallback(
    (props: CustomTooltipProps) => <SurveyQuestionTooltip {...props} question={question} />,
    [question],
  );
  const responses = formatMessage({ id: 'console.survey_report.responses' });
  const axes = useMemo(
    () => ({
      xAxis: [
        {
          ...SURVEY_X_AXIS,
          label: { fill: '#4A4A4A', offset: 0, position: 'insideTop', value: responses },
        },
      ],
      yAxis: [createSurveyYAxis(period, rows.length)],
    }),
    [responses, period, rows.length],
  );
  // The height grows with both periods and questions: 4 weekly rows with 3 questions get 4 * 100 +
  // 3 * 50 = 550, one all-time row gets 200 + 150 = 350. Hooks are called among these props, so no
  // early return may come before.
  return (
    <ReportChart
      {...axes}
      title={title}
      nameKey="name"
      layout="vertical"
      data={rows}
      bars={useMemo(() => buildBars(rows), [rows])}
      gridDashes="3 3"
      height={rows.length * (frequency === 'ALL_TIME' ? 200 : 100) + questionCount * 50}
      tooltip={hasAnswers ? TOOLTIP : undefined}
      CustomTooltip={CustomTooltip}
      isDrillDown
      onBarClick={useCallback((key: string) => setQuestion(readAnswerKey(key)?.question), [])}
    />
  );
}
