/*
 * Draws small scenes as SVG fragments, kept in a record by key. A scene paints the shared backdrop
 * first, then its own children, then the ground line. SVG has no depth besides source order, so
 * the order of the children decides what covers what. The fragments have no svg element of their
 * own, so whoever shows one has to supply it.
 */
import type { ReactNode } from 'react';
import { AgentFigure, type AgentFigureProps } from './AgentFigure';
import { box, circle, dot, star } from './shapes';

/** On a grid of 240 by 180. The backdrop and the lines below and above the agent are the same for all. */
function Scene({ children }: { readonly children: ReactNode }) {
  // The ground comes last so that its stroke lies over the fills that end on it: both boxes of
  // `feed` reach down to 92 + 56 = 104 + 44 = 148.
  return (
    <>
      <path
        fill="var(--colour-accent,#2f5bd7)"
        fillOpacity=".1"
        d="M34 148C14 118 26 82 58 70c20-8 26-44 66-44 38 0 44 32 64 48 26 20 32 52 18 74Z"
      />
      {children}
      <Line d="M22 148h196" />
    </>
  );
}

/**
 * Paints one path up to three times: an opaque surface, a translucent accent for `tint`, and the
 * outline on top. The surface lies below the tint, too, or whatever is behind would show through
 * it.
 */
function Line({
  d,
  fill = 'none',
}: {
  readonly d: string;
  readonly fill?: 'none' | 'paper' | 'tint';
}) {
  const stroke = { stroke: 'var(--colour-text,#1b2130)', strokeWidth: 3.5 } as const;
  // `as const` keeps 'round' a literal type, which the props of a path ask for.
  const ends = { strokeLinecap: 'round', strokeLinejoin: 'round' } as const;
  return (
    <>
      {fill !== 'none' && <path fill="var(--colour-surface,#fff)" d={d} />}
      {fill === 'tint' && <path fill="var(--colour-accent,#2f5bd7)" fillOpacity=".3" d={d} />}
      <path fill="none" {...stroke} {...ends} d={d} />
    </>
  );
}

function Agent({ x, y, ...rest }: AgentFigureProps & { readonly x: number; readonly y: number }) {
  return (
    <g transform={`translate(${x} ${y})`}>
      <AgentFigure {...rest} />
    </g>
  );
}

/**
 * Moving a child changes the picture: in `cases` the agent comes between the two folder parts, so
 * the front one hides whatever of it reaches below 96.
 */
export const EMPTY_SCENES = {
  feed: (
    <Scene>
      <Line fill="tint" d={box(78, 92, 104, 56, 9)} />
      <Line fill="paper" d={box(62, 104, 116, 44, 9)} />
      <Line d={`${circle(84, 126, 9)}M80 126l3 3 5-6M106 120h52M106 132h30`} />
      <Agent mood="happy" wings="both" x={74} y={20} />
    </Scene>
  ),
  cases: (
    <Scene>
      <Line fill="tint" d="M58 148V70a8 8 0 0 1 8-8h30l10 12h68a8 8 0 0 1 8 8v66Z" />
      <Agent x={72} y={26} />
      <Line fill="paper" d="M52 148l-8-44a7 7 0 0 1 7-8h138a7 7 0 0 1 7 8l-8 44Z" />
      <Line d="M106 122h28" />
    </Scene>
  ),
  cart: (
    <Scene>
      <Agent wings="right" x={80} y={7} />
      <Line fill="paper" d="M68 74h118l-14 48H80Z" />
      <Line d="M44 56h18l19 66M106 74l4 48M147 74l-3 48M73 98h106" />
      <Line fill="tint" d={`${circle(94, 139, 8)}${circle(160, 139, 8)}`} />
    </Scene>
  ),
  messages: (
    <Scene>
      <Agent wings="right" x={30} y={58} />
      <Line
        fill="paper"
        d="M150 40h44a14 14 0 0 1 14 14v28a14 14 0 0 1-14 14h-2l4 14-18-14h-28a14 14 0 0 1-14-14V54a14 14 0 0 1 14-14Z"
      />
      <Line d={`${dot(156, 68)}${dot(172, 68)}${dot(188, 68)}`} />
    </Scene>
  ),
  favorites: (
    <Scene>
      <Agent mood="happy" wings="both" x={72} y={62} />
      <Line fill="tint" d={star(120, 40, 24)} />
      <Line d="M70 44v12M64 50h12M176 52v12M170 58h12" />
    </Scene>
  ),
  search: (
    <Scene>
      <Agent wings="right" x={66} y={60} />
      <Line fill="paper" d={circle(133, 101, 21)} />
      <ellipse fill="var(--colour-text,#1b2130)" cx="131" cy="102" rx="10" ry="11.5" />
      <circle fill="#fff" cx="135" cy="97" r="3.5" />
      <Line d="M148 116l17 17" />
    </Scene>
  ),
} satisfies Record<string, ReactNode>;
