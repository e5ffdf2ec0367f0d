import type { Command } from '#/core/store/command';
import { passOver } from '#/core/store/passOver';
import { watchSession } from '#/core/store/sessionEnd';

/** A workflow puts what was chosen in it into the cart. */
interface Fill {
  /** What is put in, and for whom. */
  readonly about: string;
  readonly run: Command<Promise<void>>;
  readonly request: number | null;
  readonly hasSessionEnded: () => boolean;
  running?: Promise<void>;
}

/** The newest, until it has ended well. */
let last: Fill | undefined;

/** The same fill, asked for again, joins the one that runs; another one begins after it. */
export function runFill(about: string, run: Command<Promise<void>>): Command<Promise<void>> {
  return (dispatch, getState) => {
    if (last?.running && last.about === about) return last.running;
    const before = last?.running;
    const { workflowRequestID: request } = getState().workflowState.sessionId;
    const fill: Fill = { about, run, request, hasSessionEnded: watchSession() };
    const start = async () => {
      if (before) await before.catch(passOver);
      try {
        await dispatch(run);
        if (last === fill) last = undefined;
      } finally {
        fill.running = undefined;
      }
    };
    last = fill;
    fill.running = start();
    return fill.running;
  };
}

/** Ends when nothing is being put in, well or badly. */
export async function waitForFill(): Promise<void> {
  await last?.running?.catch(passOver);
}

/** Waits for the fill that runs, or runs again one that went wrong in this workflow. */
export function finishFill(): Command<Promise<void>> {
  return async (dispatch, getState) => {
    if (!last || last.hasSessionEnded()) return;
    const { running, about, run, request } = last;
    if (running) await running;
    else if (request === getState().workflowState.sessionId.workflowRequestID) {
      await dispatch(runFill(about, run));
    }
  };
}

/** The person's own cart is shown again: what a workflow couldn't put in stays out. */
export function forgetFailedFill(): void {
  if (!last?.running) last = undefined;
}
