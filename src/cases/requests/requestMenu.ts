import { CARD_OPERATION_STATES, type Card } from '#/feed/records';
import type { MenuEntry } from '#/ui/actions/menuEntry';
import { guardTask } from '../guardTask';
import { TASK_STATUSES, type Task } from '../records';
import { myRequestsThunks } from './myRequestsCommands';

interface RequestSubject {
  readonly request: Task;
  /** Approvers are reminded through it. */
  readonly card: Card | null;
}

const OPEN: readonly unknown[] = [
  TASK_STATUSES.ASSIGNED,
  TASK_STATUSES.OPEN,
  TASK_STATUSES.PENDING_APPROVAL,
  TASK_STATUSES.SUBMITTED,
];

function isNudged({ card }: RequestSubject): boolean {
  return (
    card?.operation_state === CARD_OPERATION_STATES.OPERATION_STATE_NUDGED ||
    card?.card_meta?.task_status === TASK_STATUSES.APPROVED
  );
}

/** What somebody can do about a request of their own. */
export const REQUEST_MENU: readonly MenuEntry<RequestSubject>[] = [
  {
    icon: 'bell',
    text: 'label.nudge',
    isOffered: (subject) => subject.card !== null && !isNudged(subject),
    run:
      ({ card, request: { id } }) =>
      async (dispatch) => {
        if (card) await dispatch(guardTask(id, myRequestsThunks.nudgeRequest(card)));
      },
  },
  { icon: 'bell', text: 'label.nudge', isOffered: ({ card }) => card === null },
  { icon: 'bell', text: 'label.nudged', isOffered: isNudged },
  {
    icon: 'trash',
    text: 'label.cancel_request',
    isOffered: ({ card, request: { status } }) =>
      OPEN.includes(status) && (card?.card_meta?.cancelable ?? true),
    question: { text: 'message.cancel_request_warning_content' },
    run: ({ request: { id } }) => guardTask(id, myRequestsThunks.cancelRequest(id)),
  },
];
