/*
 * Describes the entries of a card's menu as data: how each looks, when it is offered, what it asks
 * first and what it runs. `getMenusForCard` either hands all of them to `listOffered` or picks
 * them by key from a company's flags, so both the order and the keys of `CARD_MENU_ITEMS` matter.
 * The conditions rest on the small predicates at the end, and `act` sends the commands through
 * `actOnCard`.
 */
import type { History } from 'history';
import type { Question } from '#/backend/shells/askToConfirm';
import { appUIActions } from '#/core/appUI/appUIActions';
import type { Command } from '#/core/store/command';
import { PROGRESS_STATES } from '#/onboarding/records';
import type { MenuEntry } from '#/ui/actions/menuEntry';
import { actOnCard } from '../actOnCard';
import { cardThunks } from '../cardCommands';
import { CARD_BEHAVIOR_TYPES, CARD_OPERATION_STATES, CARD_TYPES, type Card } from '../records';

/** What the entries of a card's menu have to know. */
export interface CardMenuSubject {
  readonly card: Card;
  readonly currentUserId: number;
  readonly history: History;
}

export type CardMenuItem = MenuEntry<CardMenuSubject>;

const {
  OPERATION_STATE_ACTIVE: ACTIVE,
  OPERATION_STATE_NUDGED: NUDGED,
  OPERATION_STATE_RESOLVED: RESOLVED,
} = CARD_OPERATION_STATES;

const CANCEL_PROCESS: Question = {
  text: 'message.cancel_workflow_warning',
  title: 'message.cancel_workflow_warning_title',
  content: 'message.cancel_workflow_warning_content',
  agree: 'label.proceed',
};
/**
 * `terminate`, `cancel` and `cancel_request` all run this one command; they differ in their text,
 * their question and the cards they stand on.
 */
const cancel = act(({ id }) => cardThunks.cancelCard(id));
/**
 * Shared by `dismiss` and `remove`, which differ for people only in the label.
 */
const dismiss = act(({ id }) => cardThunks.dismissCard(id));

/** The menu of all cards, in its order. */
export const CARD_MENU_ITEMS = {
  terminate: {
    icon: 'user times',
    text: 'label.terminate',
    // Does not depend on `chooseWayOut`, so an event to confirm offers both "terminate" and
    // "snooze".
    isOffered: ({ card }) => isEvent(card, CARD_BEHAVIOR_TYPES.MANAGER_CONFIRM),
    question: CANCEL_PROCESS,
    run: cancel,
  },
  snooze: {
    icon: 'clock outline',
    text: 'label.snooze',
    isOffered: ({ card }) => chooseWayOut(card) === 'snooze',
    question: {
      text: 'message.snoozing_this_ticket_will_remove_it_from_your_homefeed',
      agree: 'label.ok',
    },
    run: act(({ id }) => cardThunks.snoozeCard(id)),
  },
  unsubscribe: {
    icon: 'close',
    text: 'label.unsubscribe',
    isOffered: ({ card }) => chooseWayOut(card) === 'unsubscribe',
    question: {
      text: 'message.unsubscribe_confirmation',
      title: 'label.unsubscribe',
      agree: 'label.ok',
    },
    run: act(({ id, owner, object_id: taskId }) =>
      cardThunks.unsubscribeCard(id, owner ?? 0, taskId ?? 0),
    ),
  },
  dismiss: {
    icon: 'close',
    text: 'label.dismiss',
    isOffered: ({ card }) => chooseWayOut(card) === 'dismiss',
    run: dismiss,
  },
  remove: {
    icon: 'close',
    text: 'label.remove',
    isOffered: ({ card }) => chooseWayOut(card) === 'remove',
    run: dismiss,
  },
  cancel: {
    icon: 'trash',
    text: 'label.cancel',
    // A cancellable event offers this to anybody, a workflow only to its owner and only until it
    // is resolved.
    isOffered: ({ card, currentUserId }) =>
      isEvent(card, CARD_BEHAVIOR_TYPES.CANCELLABLE) ||
      (card.type === CARD_TYPES.TYPE_WORKFLOW && !isResolved(card) && isOwn(card, currentUserId)),
    question: CANCEL_PROCESS,
    run: cancel,
  },
  cancel_request: {
    icon: 'trash',
    text: 'label.cancel_request',
    // A task that says nothing about `cancelable` can be cancelled; a false there hides the entry.
    isOffered: ({ card }) => isOpenTask(card) && (card.card_meta?.cancelable ?? true),
    question: { text: 'message.cancel_request_warning_content' },
    run: cancel,
  },
  delegate: {
    icon: 'user',
    text: 'label.assign',
    // Needs an owner who is somebody else, and nobody assigned yet. For user 7, an open activity
    // of owner 8 offers it, while one of owner 7 or without an owner does not.
    isOffered: ({ card, currentUserId }) =>
      isOpenActivity(card) &&
      Boolean(card.business_obj_owner) &&
      !card.assigned_user &&
      !isOwn(card, currentUserId),
    opensDialog: true,
    run: act(
      ({ id, business_obj_owner: owner }) =>
        async (dispatch) =>
          dispatch(appUIActions.openDelegateCardSelector(id, owner ?? null)),
    ),
  },
  complete: {
    icon: 'check',
    text: 'label.complete',
    isOffered: ({ card }) => isOpenActivity(card),
    run: act(({ id }) => cardThunks.markTodoStateAs(id, PROGRESS_STATES.COMPLETE)),
  },
  completed: {
    icon: 'check',
    text: 'label.completed',
    // Has no `run`, as it only states what is done. An activity shows either this or `complete`,
    // never both.
    isOffered: ({ card }) => card.type === CARD_TYPES.TYPE_TODO && !isOpenActivity(card),
  },
  nudge: {
    icon: 'bell',
    text: 'label.nudge',
    // `isOpenTask` leaves out escalated tasks, so they are named here on their own and can be
    // nudged in whatever state they are.
    isOffered: ({ card }) =>
      isEscalatedTask(card) || (isOpenTask(card) && card.operation_state === ACTIVE),
    run: act(({ id }) => cardThunks.nudgeCard(id)),
  },
  nudged: {
    icon: 'bell',
    text: 'label.nudged',
    // Takes the place of `nudge` on open tasks in any state but ACTIVE. That covers NUDGED, but
    // also FOLLOWED or no state at all.
    isOffered: ({ card }) => isOpenTask(card) && card.operation_state !== ACTIVE,
  },
} as const satisfies Record<string, CardMenuItem>;

/**
 * Makes the `run` of an entry. The command is built from the card only when the entry runs, and
 * `actOnCard` gets it together with the card and the history.
 */
function act(createCommand: (card: Card) => Command<Promise<unknown>>) {
  return ({ card, history }: CardMenuSubject) => actOnCard(card, history, createCommand(card));
}

/** How people are rid of a card: in one way at most. */
function chooseWayOut(card: Card): 'dismiss' | 'remove' | 'snooze' | 'unsubscribe' | undefined {
  const { behavior_type: behavior, operation_state: state } = card;
  switch (card.type) {
    case CARD_TYPES.TYPE_SURVEY:
      return 'dismiss';
    case CARD_TYPES.TYPE_CART:
    case CARD_TYPES.TYPE_LINK:
    case CARD_TYPES.TYPE_CONVERSATION:
    case CARD_TYPES.TYPE_TODO:
      return 'remove';
    case CARD_TYPES.TYPE_THIRD_PANEL:
      // An escalation is removed; other cards of this type are snoozed.
      return behavior === CARD_BEHAVIOR_TYPES.ESCALATE ? 'remove' : 'snooze';
    case CARD_TYPES.TYPE_TASK: {
      // Being a subscriber is not enough. In a state such as FOLLOWED the task falls back to
      // "snooze", and so does an escalated one through `isOpenTask` below.
      const isFollowed = card.is_subscriber && (state === ACTIVE || state === NUDGED);
      return isFollowed && isOpenTask(card) ? 'unsubscribe' : 'snooze';
    }
    case CARD_TYPES.TYPE_ANNOUNCEMENT:
      // Comes before the look at the buttons, so an announcement that asks is dismissed even if it
      // has some. Of the others, only those with at least one button can be snoozed.
      if (behavior === CARD_BEHAVIOR_TYPES.ANNOUNCEMENT_SURVEY) return 'dismiss';
      return card.cta_button?.length ? 'snooze' : undefined;
    case CARD_TYPES.TYPE_EVENT:
      // A cancellable event already has the `cancel` entry, which is then its only one.
      return behavior === CARD_BEHAVIOR_TYPES.CANCELLABLE ? undefined : 'snooze';
    case CARD_TYPES.TYPE_GREETING:
    case CARD_TYPES.LOADING:
      return undefined;
    // Workflows end up here, as does any type that is not listed above.
    default:
      return 'snooze';
  }
}

/**
 * An owner that is missing or 0 is nobody's own.
 */
function isOwn({ business_obj_owner: owner }: Card, userId: number): boolean {
  return Boolean(owner) && owner === userId;
}

function isResolved(card: Card): boolean {
  return card.operation_state === RESOLVED;
}

function isEvent({ type, behavior_type }: Card, behavior: string): boolean {
  return type === CARD_TYPES.TYPE_EVENT && behavior_type === behavior;
}

/**
 * Either field can close an activity: `state` as COMPLETE or `operation_state` as RESOLVED.
 */
function isOpenActivity(card: Card): boolean {
  const isComplete = card.state === PROGRESS_STATES.COMPLETE || isResolved(card);
  return card.type === CARD_TYPES.TYPE_TODO && !isComplete;
}

/**
 * Any value that is not empty counts, such as "now"; it is not read as a date.
 */
function isEscalatedTask({ type, frontend_blob: blob }: Card): boolean {
  return type === CARD_TYPES.TYPE_TASK && Boolean(blob?.last_escalation);
}

/**
 * An escalated task is not open even while it is ACTIVE. It loses `cancel_request` that way but
 * keeps `nudge`.
 */
function isOpenTask(card: Card): boolean {
  return card.type === CARD_TYPES.TYPE_TASK && !isEscalatedTask(card) && !isResolved(card);
}
