const NAME = 'shopping';

/**
 * The windows of this browser in which somebody shops. They share one cart, and only the last to leave may empty it. Where
 * the browser doesn't tell of other windows, there are none.
 */
export const shoppingWindows = {
  /** Gives how to leave again. */
  enter(): () => void {
    let leave = (): void => undefined;
    const stay = new Promise<void>((resolve) => {
      leave = resolve;
    });
    void navigator.locks?.request(NAME, { mode: 'shared' }, () => stay);
    return leave;
  },

  /** Runs it unless somebody is still there. */
  async whenEmpty(run: () => Promise<void>): Promise<void> {
    if (!navigator.locks) return run();
    await navigator.locks.request(NAME, { ifAvailable: true }, async (lock) => {
      if (lock) await run();
    });
  },
};
