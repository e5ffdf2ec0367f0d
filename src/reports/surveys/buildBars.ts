import type { UnknownRecord } from '#/core/entities/entityRecords';
import type { ChartSeries } from '../pages/chart/chartSeries';

const ANSWER_COLOURS = ['#2d4459', '#5cf29d', '#3f8c44', '#d9cbba', '#d9653b'];
const OTHER_COLOUR = '#8f99a6';

/** Where a field of a row stands in its survey, "3.responses.0.Yes", counted from 0. */
export function readAnswerKey(key: string) {
  const [, question, answer, label] = /^(\d+)\.responses\.(\d+)\.(.*)$/s.exec(key) ?? [];
  if (label === undefined) return undefined;
  return { question: Number(question), answer: Number(answer), label };
}

/** A bar for each question, put together from one for each of its answers. */
export function buildBars([first = {}]: readonly UnknownRecord[]): readonly ChartSeries[] {
  return Object.keys(first).flatMap((dataKey) => {
    const found = readAnswerKey(dataKey);
    if (!found) return [];
    const { question, answer, label } = found;
    return {
      dataKey,
      // Who hears the figures doesn't see where a question begins.
      name: answer === 0 ? `${String(first[`${question}.question`])} ${label}` : label,
      stackId: String(question),
      fill: ANSWER_COLOURS[answer] ?? OTHER_COLOUR,
      maxBarSize: 25,
    };
  });
}
