import { memo, type ComponentType } from 'react';
import { Image } from '#/ui/kit/Image';
import type { LineDrawing } from './drawings/shapes';
import './lineIcon.css';

export interface LineIconProps {
  readonly className?: string | null;
  /** Shows only where the page sets no company colour. */
  readonly color?: string;
}

export type LineIcon = ComponentType<LineIconProps>;

/**
 * An icon as large as its box. Its lines have the colour of the text around it. With an address it is the picture there,
 * for which the drawing stands in.
 */
export function createLineIcon(
  useDrawing: () => LineDrawing | undefined,
  useAddress: () => string | undefined = () => undefined,
): LineIcon {
  return memo(function LineIcon({ className, color = '#F00' }: LineIconProps) {
    const drawing = useDrawing();
    const address = useAddress();
    const icon = (
      <svg
        className={className ? `primary icon ${className}` : 'primary icon'}
        viewBox="0 0 96 96"
        fillRule="evenodd"
        aria-hidden
      >
        <g fill={color}>
          <path d={drawing?.tint} fillOpacity=".3" />
          <path
            d={drawing?.line}
            fill="none"
            stroke="currentColor"
            strokeWidth="5"
            strokeLinecap="round"
            strokeLinejoin="round"
          />
        </g>
      </svg>
    );
    if (!address) return icon;
    return <Image src={address} alt="" className={className ?? undefined} fallback={icon} />;
  });
}
