import {
  useEffect,
  useLayoutEffect,
  useRef,
  type ComponentProps,
  type RefObject,
  type SyntheticEvent,
} from 'react';
import { classNames } from './classNames';
import { isComposingWord } from './isComposingWord';
import { placeFloating, type Placement } from './placeFloating';

export interface FloatingProps extends ComponentProps<'div'> {
  /** The element beside which the panel stands. */
  readonly anchor: RefObject<HTMLElement | null>;
  readonly placement?: Placement;
  /** At least as wide as the anchor. */
  readonly hasAnchorWidth?: boolean;
  /** More may come into it, or leave it, while it is open: it stays on its side of the anchor. */
  readonly isGrowing?: boolean;
  /** Escape, a press elsewhere, or the focus going elsewhere. */
  readonly onClose: (reason: 'escape' | 'outside') => void;
}

/** Without one, as in older browsers, the panel is merely placed over the page. */
const HAS_TOP_LAYER = typeof HTMLElement !== 'undefined' && 'showPopover' in HTMLElement.prototype;

/** Open panels, the innermost last: Escape closes only that one. */
const openPanels: HTMLElement[] = [];

/**
 * The panel behind menus, drop-downs and pop-ups; use those. It follows its anchor in the page, so that Tab and
 * screen readers find it there, but is drawn above everything, clipped by nothing.
 */
export function Floating({
  anchor,
  placement = 'bottom start',
  hasAnchorWidth = false,
  isGrowing = false,
  onClose,
  className,
  ...rest
}: FloatingProps) {
  const panel = useRef<HTMLDivElement>(null);
  usePlacement(panel, anchor, { placement, hasAnchorWidth, isGrowing });
  useClosing(panel, anchor, onClose);
  return (
    // oxlint-disable-next-line jsx-a11y/no-static-element-interactions -- it only keeps events from going further
    <div
      popover={HAS_TOP_LAYER ? 'manual' : undefined}
      // What happens in the panel is no business of the row or card in which its anchor stands.
      onClick={stopPropagation}
      onKeyDown={stopPropagation}
      {...rest}
      ref={panel}
      className={classNames('ui', className, 'floating')}
    />
  );
}

function stopPropagation(event: SyntheticEvent) {
  event.stopPropagation();
}

function usePlacement(
  panelRef: RefObject<HTMLElement | null>,
  anchorRef: RefObject<HTMLElement | null>,
  {
    placement,
    hasAnchorWidth,
    isGrowing,
  }: Required<Pick<FloatingProps, 'placement' | 'hasAnchorWidth' | 'isGrowing'>>,
) {
  useLayoutEffect(() => {
    const panel = panelRef.current;
    const anchor = anchorRef.current;
    if (!panel || !anchor) return;
    if (HAS_TOP_LAYER) panel.showPopover();

    const place = () => {
      const box = anchor.getBoundingClientRect();
      const { clientWidth: width, clientHeight: height } = document.documentElement;
      panel.style.minWidth = hasAnchorWidth ? `${box.width}px` : '';
      panel.style.maxHeight = '';
      const size = { width: panel.offsetWidth, height: panel.offsetHeight, isGrowing };
      const spot = placeFloating(box, size, { width, height }, placement);
      panel.style.top = `${spot.top}px`;
      panel.style.left = `${spot.left}px`;
      panel.style.maxHeight = `${spot.maxHeight}px`;
    };
    place();

    const handleScroll = (event: Event) => {
      if (!(event.target instanceof Node) || !panel.contains(event.target)) place();
    };
    const observer = typeof ResizeObserver === 'undefined' ? undefined : new ResizeObserver(place);
    observer?.observe(anchor);
    observer?.observe(panel);
    window.addEventListener('scroll', handleScroll, { capture: true, passive: true });
    window.addEventListener('resize', place);
    return () => {
      observer?.disconnect();
      window.removeEventListener('scroll', handleScroll, { capture: true });
      window.removeEventListener('resize', place);
    };
  }, [panelRef, anchorRef, placement, hasAnchorWidth, isGrowing]);
}

function useClosing(
  panelRef: RefObject<HTMLElement | null>,
  anchorRef: RefObject<HTMLElement | null>,
  onClose: FloatingProps['onClose'],
) {
  const latestOnClose = useRef(onClose);
  useEffect(() => {
    latestOnClose.current = onClose;
  });

  useEffect(() => {
    const panel = panelRef.current;
    if (!panel) return;
    openPanels.push(panel);

    const handleOutside = (event: Event) => {
      const target = event.target as Node;
      if (!target.isConnected) return;
      // A press on words in the panel gives the focus to whatever around it can take it.
      if (event.type === 'focusin' && target.contains(panel)) return;
      if (panel.contains(target) || anchorRef.current?.contains(target)) return;
      latestOnClose.current('outside');
    };
    const handleKey = (event: KeyboardEvent) => {
      if (event.key !== 'Escape' || isComposingWord(event) || openPanels.at(-1) !== panel) return;
      // A dialog around the panel stays open: it leaves keys alone that are already answered.
      event.preventDefault();
      event.stopPropagation();
      latestOnClose.current('escape');
    };
    document.addEventListener('pointerdown', handleOutside, true);
    document.addEventListener('focusin', handleOutside, true);
    window.addEventListener('keydown', handleKey, true);
    return () => {
      openPanels.splice(openPanels.indexOf(panel), 1);
      document.removeEventListener('pointerdown', handleOutside, true);
      document.removeEventListener('focusin', handleOutside, true);
      window.removeEventListener('keydown', handleKey, true);
    };
  }, [panelRef, anchorRef]);
}
