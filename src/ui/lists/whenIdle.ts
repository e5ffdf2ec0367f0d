/** In milliseconds. A busy browser has time for it then at the latest. */
const PATIENCE = 100;

/** Does something as soon as the browser has nothing else to do. Gives back what calls it off. */
export function whenIdle(act: () => void): () => void {
  // Some browsers can't tell.
  if (typeof globalThis.requestIdleCallback !== 'function') {
    const timer = setTimeout(act, PATIENCE / 5);
    return () => clearTimeout(timer);
  }
  const request = requestIdleCallback(act, { timeout: PATIENCE });
  return () => cancelIdleCallback(request);
}
