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
    width: 100,
  };
}

interface TickProps {
  readonly y: number;
  readonly index: number;
  readonly payload: { readonly value: string };
}

const LINE_HEIGHT = 18;

/** "Week 2" above the days of that week: the first and the last one, each on its own line for narrow screens. */
export function surveyTickLabel(label: string, rowCount = 0) {
  return ({ y, index, payload }: TickProps) => (
    <g transform={`translate(0,${y})`} fontSize={13} textAnchor="start">
      {label && (
        <text fill="#4A4A4A" fontWeight="bold">
          {rowCount > 1 ? `${label} ${index + 1}` : label}
        </text>
      )}
      {payload.value.split(/(?<= -) /).map((line, place) => (
        <text key={place} y={(place + (label ? 1 : 0)) * LINE_HEIGHT} fill="#5d6571">
          {line}
        </text>
      ))}
    </g>
  );
}
