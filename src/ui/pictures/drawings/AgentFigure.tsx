const INK = '#1b2130';
const BEAK = '#f5a623';
const BODY_COLOUR = 'var(--colour-accent,#2f5bd7)';

/** A bird in the form of a speech bubble, on a grid of 96. */
export const AGENT_BODY =
  'M48 8c23 0 41 16 41 37.5S71 83 48 83c-6.500 0-12.500-1.200-17.600-3.300-5 4-12 6.500-19.400 6.300-2.300 0-3-2.500-1.300-4 4.300-3.800 6.700-8.500 6.900-13.600C10.700 62.200 7 54.300 7 45.500 7 24 25 8 48 8Z';
export const AGENT_FACE =
  'M48 33.500c4.500-6.800 10.500-10 17-10 9 0 14.500 7 14.500 16C79.500 56.500 65.500 72 48 72S16.500 56.500 16.500 39.500c0-9 5.500-16 14.500-16 6.500 0 12.500 3.200 17 10Z';
export const AGENT_BEAK =
  'M43.500 50.500h9c2.500 0 3.500 2.500 2 4.500l-4.500 5.500c-1 1.200-3 1.200-4 0L41.500 55c-1.500-2-.5-4.500 2-4.500Z';

const RIGHT_WING = 'M79 62c1-13 10-25 24-30 5 13 0 29-13 36-6 3-11 0-11-6Z';
const LEFT_WING = 'M17 62C16 49 7 37-7 32c-5 13 0 29 13 36 6 3 11 0 11-6Z';

/** What the eyes do: where they look when they are open, and the lines around or instead of them. */
const MOODS = {
  calm: { open: [33, 63], gaze: [0, 0] },
  happy: {
    open: [],
    gaze: [0, 0],
    line: 'M27 45a6.500 6.500 0 0 1 12 0M57 45a6.500 6.500 0 0 1 12 0',
  },
  thinking: { open: [33, 63], gaze: [2.5, -3.5] },
  sorry: { open: [33, 63], gaze: [0, 2.5], line: 'M26 35.500l8.500-4M70 35.500l-8.500-4' },
  winking: { open: [33], gaze: [0, 0], line: 'M57 44q6 3 12 0' },
} as const;

export type AgentMood = keyof typeof MOODS;

export interface AgentFigureProps {
  readonly mood?: AgentMood;
  readonly wings?: 'right' | 'both';
  /** For small sizes: larger eyes, and nothing that would blur. */
  readonly isSmall?: boolean;
}

/** The virtual agent in the company's colour. */
export function AgentFigure({ mood = 'calm', wings, isSmall }: AgentFigureProps) {
  const { open, gaze, ...rest } = MOODS[mood];
  const [across, down] = gaze;
  const radius = isSmall ? 7 : 5.8;
  const wingPath = wings === 'both' ? LEFT_WING + RIGHT_WING : RIGHT_WING;
  return (
    <>
      <path fill={BODY_COLOUR} d={AGENT_BODY} />
      <path fill="#fff" d={AGENT_FACE} />
      <g strokeLinecap="round" fill="none">
        {!isSmall && <path stroke={BEAK} strokeOpacity=".3" strokeWidth="6" d="M26 54h2M68 54h2" />}
        {'line' in rest && <path stroke={INK} strokeWidth={isSmall ? 5 : 4} d={rest.line} />}
      </g>
      {open.map((x) => (
        <g key={x} transform={`translate(${x + across} ${43 + down})`}>
          <ellipse fill={INK} rx={radius} ry={radius * 1.15} />
          <circle fill="#fff" cx="2" cy="-3" r={isSmall ? 2.3 : 2} />
        </g>
      ))}
      <path fill={BEAK} d={AGENT_BEAK} />
      {wings && <path fill={BODY_COLOUR} d={wingPath} />}
      {wings && <path fillOpacity=".2" d={wingPath} />}
    </>
  );
}
