/**
 * Notes the time of the latest sign of life and compares it with the limit only when asked, so no
 * timer of its own runs.
 */
const SIGNS_OF_LIFE = [
  'click',
  'keydown',
  'load',
  'mousedown',
  'mousemove',
  'scroll',
  'touchend',
  'touchmove',
  'touchstart',
];

/** Knows whether somebody has touched the page lately. Counts from its creation, listens while active. */
export class IdleTimer {
  private latestSign = Date.now();
  private readonly timeoutMs: number;

  constructor(timeoutMs: number) {
    this.timeoutMs = timeoutMs;
  }

  isIdle = (): boolean => Date.now() - this.latestSign >= this.timeoutMs;

  activate(): void {
    for (const name of SIGNS_OF_LIFE) {
      // Capturing also sees events that an element keeps from bubbling, and `scroll` inside
      // elements, which does not bubble.
      globalThis.window?.addEventListener(name, this.resetTimer, { capture: true, passive: true });
    }
  }

  deactivate(): void {
    for (const name of SIGNS_OF_LIFE) {
      // `capture` must match, or the listener is not found.
      globalThis.window?.removeEventListener(name, this.resetTimer, { capture: true });
    }
  }

  private resetTimer = (): void => {
    this.latestSign = Date.now();
  };
}
