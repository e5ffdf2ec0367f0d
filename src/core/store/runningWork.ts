import { passOver } from './passOver';
import { watchSession } from './sessionEnd';

interface Running {
  readonly outcome: Promise<unknown>;
  readonly hasSessionEnded: () => boolean;
}

/** What must not run twice at once, by what it is about. */
const running = new Map<string, Running>();

/**
 * For a thing that people press twice: while it runs, the second press shares the first one's outcome.
 * `joinRunning('order', () => dispatch(...))`
 */
export function joinRunning<Outcome>(
  about: string,
  start: () => Promise<Outcome>,
): Promise<Outcome> {
  const known = running.get(about);
  // What somebody else has begun before they signed out is nothing to this person.
  if (known && !known.hasSessionEnded()) return known.outcome as Promise<Outcome>;
  const outcome = start().finally(() => {
    if (running.get(about) === entry) running.delete(about);
  });
  const entry = { outcome, hasSessionEnded: watchSession() };
  running.set(about, entry);
  return outcome;
}

export function isRunning(about: string): boolean {
  return running.has(about);
}

/** Ends when it does, well or badly; at once when it doesn't run. */
export async function waitUntilDone(about: string): Promise<void> {
  await running.get(about)?.outcome.catch(passOver);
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
