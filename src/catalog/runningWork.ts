/** What must not run twice at once, by what it is about. */
const running = new Map<string, Promise<unknown>>();

/**
 * For a thing that people press twice: while it runs, the second press shares the first one's outcome.
 * `joinRunning('order', () => dispatch(...))`
 */
export function joinRunning<Outcome>(
  about: string,
  start: () => Promise<Outcome>,
): Promise<Outcome> {
  const known = running.get(about) as Promise<Outcome> | undefined;
  if (known) return known;
  const outcome = start().finally(() => running.delete(about));
  running.set(about, outcome);
  return outcome;
}

export function isRunning(about: string): boolean {
  return running.has(about);
}

/** Work that others wait for before they go on, whether it ends well or badly. */
export class RunningWork {
  private all: Promise<unknown> = Promise.resolve();

  follow<Outcome>(work: Promise<Outcome>): Promise<Outcome> {
    this.all = Promise.allSettled([this.all, work]).then(() => undefined);
    return work;
  }

  /** Also what has begun meanwhile. */
  async settle(): Promise<void> {
    let seen: Promise<unknown> | undefined;
    while (seen !== this.all) {
      seen = this.all;
      await seen;
    }
  }
}
