/** Hands over what `find` finds in a part of the page, now or as soon as it is drawn. Gives how to wait no longer. */
export function waitForElement(
  part: Element,
  find: () => Element | null | undefined,
  onCome: (element: Element) => void,
): () => void {
  const look = () => {
    const element = find();
    if (!element) return;
    observer.disconnect();
    onCome(element);
  };
  const observer = new MutationObserver(look);
  observer.observe(part, { childList: true, subtree: true });
  const frame = requestAnimationFrame(look);
  return () => {
    observer.disconnect();
    cancelAnimationFrame(frame);
  };
}
