/** Hands over what `find` finds in a part of the page, now or as soon as it is drawn. Gives how to wait no longer. */
export function waitForElement(
  part: Element,
  find: () => Element | null | undefined,
  onCome: (element: Element) => void,
): () => void {
  const look = () => {
    const element = find();
    if (!element) return;
    stop();
    onCome(element);
  };
  const observer = new MutationObserver(look);
  observer.observe(part, { childList: true, subtree: true });
  const frame = requestAnimationFrame(look);
  const stop = () => {
    observer.disconnect();
    cancelAnimationFrame(frame);
  };
  return stop;
}
