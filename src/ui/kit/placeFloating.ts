export type Placement = 'bottom start' | 'bottom' | 'bottom end' | 'top start' | 'top' | 'top end';

interface Box {
  readonly top: number;
  readonly left: number;
  readonly width: number;
  readonly height: number;
}

interface Size {
  readonly width: number;
  readonly height: number;
}

interface Panel extends Size {
  /** Its height will change. It needs the same room from the start, so that it never changes sides. */
  readonly isGrowing?: boolean;
}

const GAP = 4;
const MARGIN = 8;
/** A long list scrolls in this much room rather than change sides. */
const ENOUGH_ROOM = 200;

/** Where a panel stands beside its anchor: on the wished side if it fits there, inside the window in any case. */
export function placeFloating(anchor: Box, panel: Panel, view: Size, placement: Placement) {
  const [side, align = 'middle'] = placement.split(' ');
  const roomAbove = anchor.top - GAP - MARGIN;
  const roomBelow = view.height - anchor.top - anchor.height - GAP - MARGIN;
  const wished = side === 'top' ? roomAbove : roomBelow;
  const other = side === 'top' ? roomBelow : roomAbove;
  const needed = panel.isGrowing ? ENOUGH_ROOM : Math.min(panel.height, ENOUGH_ROOM);
  const isAbove = (side === 'top') === (wished >= needed || wished >= other);
  const maxHeight = Math.max(isAbove ? roomAbove : roomBelow, 0);
  const height = Math.min(panel.height, maxHeight);

  const slack = anchor.width - panel.width;
  const left = anchor.left + (align === 'start' ? 0 : align === 'end' ? slack : slack / 2);
  return {
    top: isAbove ? anchor.top - GAP - height : anchor.top + anchor.height + GAP,
    left: Math.max(MARGIN, Math.min(left, view.width - panel.width - MARGIN)),
    maxHeight,
  };
}
