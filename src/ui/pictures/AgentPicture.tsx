import type { ComponentProps } from 'react';
import { AgentFigure, type AgentFigureProps } from './drawings/AgentFigure';

interface AgentPictureProps extends AgentFigureProps, Omit<ComponentProps<'svg'>, 'children'> {}

/**
 * The virtual agent in the company's colour, as large as its box: `<AgentPicture mood="happy" wings="both" />`. Below 40
 * pixels say `isSmall`.
 */
export function AgentPicture({ mood, wings, isSmall, ...rest }: AgentPictureProps) {
  return (
    <svg viewBox={wings ? '-12 -12 120 120' : '4 3 88 86'} aria-hidden {...rest}>
      <AgentFigure mood={mood} wings={wings} isSmall={isSmall} />
    </svg>
  );
}
