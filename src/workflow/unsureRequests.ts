const known = new Set<number>();

/** The application's other windows in this browser. */
const windows = new BroadcastChannel('workflow moves');
windows.addEventListener('message', ({ data }: MessageEvent<unknown>) => {
  if (typeof data === 'number') known.add(data);
});

/**
 * Requests that may stand at another task than the one on the screen: another window has moved them, or a move of this
 * one has had no clear answer yet.
 */
export const unsureRequests = {
  has: (requestID: number): boolean => known.has(requestID),
  add: (requestID: number): void => void known.add(requestID),
  delete: (requestID: number): void => void known.delete(requestID),
  /** After each move. */
  tellWindows: (requestID: number): void => windows.postMessage(requestID),
};
