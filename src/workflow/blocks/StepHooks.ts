import type { FormValues } from '#/core/forms/formRecord';

/**
 * Goes on with the step: without values it saves what the form holds, with values only those, with null nothing. Tells
 * whether the step was taken; after a failure the task stays.
 */
export type Proceed = (values?: FormValues | null) => Promise<boolean>;

/** What a block does first when a button is pressed. The task stays where it is unless it calls `proceed`. */
export type StepHook = (proceed: Proceed) => unknown;

export type StepKind = 'submit' | 'back' | 'skip';

/** What the blocks of one task do before it moves on. Blocks use `useSubmitHook` and its like. */
export class StepHooks {
  private readonly hooks = {
    submit: new Map<string, StepHook>(),
    back: new Map<string, StepHook>(),
    skip: new Map<string, StepHook>(),
  };

  /** Choices that could not be saved when they were made, by block. */
  readonly unsaved = new Map<string, () => Promise<boolean>>();

  /** Before any block goes on. Tells whether all is saved by now. */
  async saveChoices(): Promise<boolean> {
    for (const save of this.unsaved.values()) {
      // One after the other: two may go into the same record.
      // oxlint-disable-next-line no-await-in-loop
      if (!(await save())) return false;
    }
    return true;
  }

  set(kind: StepKind, owner: string, hook: StepHook | undefined): void {
    if (hook) this.hooks[kind].set(owner, hook);
    else this.hooks[kind].delete(owner);
  }

  /** Of several, the one that came last. */
  find(kind: StepKind): StepHook | undefined {
    return [...this.hooks[kind].values()].at(-1);
  }
}
