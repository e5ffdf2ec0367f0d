/**
 * A `ref` for what scrolls by itself: while a part of it is hidden, and nothing inside takes the focus, it does so
 * itself, and the arrow keys scroll it.
 */
export function letKeysScroll(frame: HTMLElement | null): (() => void) | undefined {
  if (!frame || typeof ResizeObserver === 'undefined') return undefined;
  const observer = new ResizeObserver(() => {
    const isHiding = frame.scrollWidth > frame.clientWidth;
    if (isHiding && !frame.querySelector('a, button, input')) frame.tabIndex = 0;
    else frame.removeAttribute('tabindex');
  });
  observer.observe(frame);
  if (frame.firstElementChild) observer.observe(frame.firstElementChild);
  return () => observer.disconnect();
}
