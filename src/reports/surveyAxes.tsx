import type { ReportAxis } from './reportRecords';

/** How often an answer was given. The page names the axis. */
export const SURVEY_X_AXIS: ReportAxis = {
  height: 40,
  interval: 'preserveEnd',
  orientation: 'top',
  type: 'number',
};

/** The periods of a survey, one below the other. The label says how long each is; "" leaves it out. */
export function createSurveyYAxis(label: string, rowCount = 0): ReportAxis {
  return {
    dataKey: 'name',
    tick: surveyTickLabel(label, rowCount),
    tickSize: 0,
    type: 'category',
    width: 220,
  };
}

interface TickProps {
  readonly x: number;
  readonly y: number;
  readonly index: number;
  readonly payload: { readonly value: string };
}

/** "Week 2" above the days of that week. */
export function surveyTickLabel(label: string, rowCount = 0) {
  return ({ x, y, index, payload }: TickProps) => (
    <g transform={`translate(${x},${y})`}>
      {label && (
        <text fill="#4A4A4A" fontWeight="bold" textAnchor="start">
          {rowCount > 1 ? `${label} ${index + 1}` : label}
        </text>
      )}
      <text y={label ? 20 : 0} fill="#5d6571" textAnchor="start">
        {payload.value}
      </text>
    </g>
  );
}
