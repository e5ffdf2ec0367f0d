import type { UnknownRecord } from '#/core/entities/entityRecords';
import type { ReportQuery } from '../records';
import { REPORT_METRICS } from '../reportMetrics';
import type { ReportDefinition } from '../reportRecords';
import { shapeSurveyResults } from '../shapeSurveyResults';
import { addPercentColumn } from './addPercentColumn';
import { shapeRowsByFrequency } from './shapeRowsByFrequency';
import { shapeSurveyRows } from './shapeSurveyRows';

interface ShapeOptions {
  /** What one answered call saves. */
  readonly callCost: number;
  /** For a survey: `SurveyResults` in place of one field for each answer. */
  readonly isCompact: boolean;
}

/** What a job has counted, as its report draws it. */
export function shapeReportRows(
  found: readonly UnknownRecord[],
  { freq, end_date: endDate }: ReportQuery,
  { percent, custom_url: template, custom_metrics: [metric] = [] }: ReportDefinition,
  { callCost, isCompact }: ShapeOptions,
): readonly UnknownRecord[] {
  // Today isn't over yet.
  const ended = freq === 'DAILY' && found.length > 1 ? found.slice(0, -1) : found;
  let rows = shapeRowsByFrequency(freq, ended, endDate);
  if (percent) rows = addPercentColumn(rows, percent.total, percent.proportion);
  if (template === 'surveys_report') {
    if (isCompact) rows = shapeSurveyResults(rows);
    else if (endDate) rows = shapeSurveyRows(rows, endDate);
  }
  return metric?.dataKey === 'saved' ? rows.map((row) => addSaved(row, callCost)) : rows;
}

function addSaved(row: UnknownRecord, callCost: number): UnknownRecord {
  const saved = Number(row[REPORT_METRICS.AUTOMATED_RESOLUTIONS]) * callCost;
  // 3 × 1.1 would be 3.3000000000000003.
  return { ...row, saved: Number(saved.toPrecision(15)) };
}
