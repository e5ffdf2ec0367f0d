/*
 * Draws the bird as bare SVG elements without an `<svg>` of their own, so whoever uses it sets the
 * `viewBox`. The mood picks a row of `MOODS`, which gives the open eyes, their shift and an
 * optional line. Later elements cover earlier ones: body, face, lines, eyes, beak, then wings.
 */
import { AGENT_BEAK, AGENT_BODY, AGENT_FACE } from './agentPaths';

const INK = '#1b2130';
const BEAK = '#f5a623';
const BODY_COLOUR = 'var(--colour-accent,#2f5bd7)';

/**
 * The wings reach beyond the grid of 96, from about -12 to 108, so a picture with wings needs a
 * wider `viewBox`.
 */
const RIGHT_WING = 'M79 62c1-13 10-25 24-30 5 13 0 29-13 36-6 3-11 0-11-6Z';
const LEFT_WING = 'M17 62C16 49 7 37-7 32c-5 13 0 29 13 36 6 3 11 0 11-6Z';

/** What the eyes do: where they look when they are open, and the lines around or instead of them. */
const MOODS = {
  calm: { open: [33, 63], gaze: [0, 0] },
  happy: {
    open: [],
    gaze: [0, 0],
    line: 'M27 45a6.5 6.5 0 0 1 12 0M57 45a6.5 6.5 0 0 1 12 0',
  },
  thinking: { open: [33, 63], gaze: [2.5, -3.5] },
  sorry: { open: [33, 63], gaze: [0, 2.5], line: 'M26 35.5l8.5-4M70 35.5l-8.5-4' },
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
  // `rest` has a `line` only for moods that define one, hence the `in` check below. Winking opens
  // just the eye at 33; its line draws the other.
  const { open, gaze, ...rest } = MOODS[mood];
  // For "thinking" the gaze of 2.5 and -3.5 moves the eye at 33, 43 to 35.5, 39.5.
  const [across, down] = gaze;
  const radius = isSmall ? 7 : 5.8;
  // Without `wings` this still holds the right wing, but both paths that use it are skipped. The
  // second path lays a shade of 20% over the first.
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
