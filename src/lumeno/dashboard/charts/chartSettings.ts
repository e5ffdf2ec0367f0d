/** The colour of an element, darkened. */
function darken(amount: number) {
  const modifiers: ['darker', number][] = [['darker', amount]];
  return { from: 'color', modifiers };
}

export const DARKER_LABEL_COLOR = darken(1.5);

/** What bars, bubbles, slices and countries look like. */
export const CHART_DEFAULTS = {
  motionConfig: { tension: 90, friction: 15 },
  colors: ['#377eb8', '#984ea3', '#a65628', '#f781bf', '#999999', '#e5c494'],
  borderWidth: 1,
  borderColor: darken(0.25),
  labelTextColor: DARKER_LABEL_COLOR,
};

/** Where six colours would stand for two things each: the same, and lighter. */
export const MORE_COLORS = [
  ...CHART_DEFAULTS.colors,
  '#9bbfdc',
  '#cca7d1',
  '#d3ab93',
  '#fbc0e0',
  '#cccccc',
  '#f2e2ca',
];

export const AXIS_DEFAULTS = {
  legendPosition: 'middle',
  tickSize: 5,
  tickPadding: 5,
  tickRotation: 0,
} as const;

export const ROUND_CHART_MARGIN = { top: 16, right: 32, bottom: 16, left: 32 };

/** Charts are written and drawn like the page around them. */
export const CHART_THEME = {
  background: '#fff',
  text: { fontFamily: 'inherit', fontSize: 12, fill: 'var(--colour-text-soft)' },
  // What a number stands on has its own colour, only lighter.
  labels: {
    text: {
      paintOrder: 'stroke',
      stroke: '#fff',
      strokeWidth: 3,
      strokeLinejoin: 'round' as const,
    },
  },
  axis: { legend: { text: { fontSize: 12, fill: 'var(--colour-text-soft)' } } },
  grid: { line: { stroke: 'var(--colour-line)' } },
  tooltip: {
    container: {
      borderRadius: 'var(--radius-md)',
      background: 'var(--colour-surface)',
      boxShadow: 'var(--shadow-md)',
      color: 'var(--colour-text)',
      fontSize: 'var(--text-sm)',
    },
  },
};
