/*
 * Entries that read a task's state to decide what is offered, and change it through `setDone`.
 */
import type { MenuEntry } from '#/ui/actions/menuEntry';

interface SampleTask {
  readonly isDone: boolean;
  readonly setDone: (isDone: boolean) => void;
}

/** One menu, drawn behind a card and beside a button. */
export const TASK_MENU: readonly MenuEntry<SampleTask>[] = [
  {
    icon: 'check',
    text: 'label.complete',
    // Takes turns with the next entry: one is offered while `isDone` is false, the other once it
    // is true.
    isOffered: ({ isDone }) => !isDone,
    run:
      ({ setDone }) =>
      async () =>
        setDone(true),
  },
  { icon: 'check', text: 'label.completed', isOffered: ({ isDone }) => isDone },
  {
    icon: 'trash',
    text: 'label.cancel_request',
    isNegative: true,
    question: { text: 'message.cancel_request_warning_content' },
    run:
      ({ setDone }) =>
      async () =>
        setDone(false),
  },
];
