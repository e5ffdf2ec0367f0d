import { TASK_STATUSES, TASK_TYPES } from '#/cases/records';
import { CART_STATUS } from '#/catalog/records';
import { PROGRESS_STATES } from '#/onboarding/records';
import { findStatusFlags, type CardActionFlags } from '../menu/getMenusForCard';
import { CARD_BEHAVIOR_TYPES, CARD_OPERATION_STATES, CARD_TYPES, type Card } from '../records';

export type CardActionName =
  | 'assetLink'
  | 'callToAction'
  | 'cancelTicket'
  | 'caption'
  | 'cases'
  | 'comment'
  | 'complete'
  | 'confirm'
  | 'conversation'
  | 'dismiss'
  | 'downloadApp'
  | 'link'
  | 'ok'
  | 'progress'
  | 'request'
  | 'secondaryDismiss'
  | 'waiting'
  | 'workflow';

/** What the front of a card offers: mostly one thing, the one that fits how matters stand. */
export function chooseCardAction(card: Card, flags?: CardActionFlags): readonly CardActionName[] {
  const chosen = findStatusFlags(card, flags);
  if (chosen) return [chosen.comment ? 'comment' : 'secondaryDismiss'];
  if (card.operation_state === CARD_OPERATION_STATES.OPERATION_STATE_RESOLVED) {
    return [card.unread_message_count ? 'comment' : 'dismiss'];
  }
  const isEscalated = Boolean(card.frontend_blob?.last_escalation);
  if (card.type === CARD_TYPES.TYPE_TASK && isEscalated) return ['comment', 'cancelTicket'];
  return [chooseByType(card)];
}

const { AUTOMATION, SNOW_SERVICE_REQUEST } = TASK_TYPES;
const { APPROVED, OPEN, PENDING_APPROVAL, REJECTED, SUBMITTED } = TASK_STATUSES;
const REQUESTED: readonly unknown[] = [SUBMITTED, PENDING_APPROVAL, REJECTED];
const DECIDED: readonly unknown[] = [APPROVED, REJECTED];

function chooseByType(card: Card): CardActionName {
  const { task_type: taskType, task_status: status, cart_status: cart } = card.card_meta ?? {};
  switch (card.type) {
    case CARD_TYPES.LOADING:
      return 'waiting';
    case CARD_TYPES.TYPE_TASK: {
      const isRequest = taskType === AUTOMATION || taskType === SNOW_SERVICE_REQUEST;
      const isOpenAutomation = taskType === AUTOMATION && status === OPEN;
      return (isRequest && REQUESTED.includes(status)) || isOpenAutomation ? 'request' : 'comment';
    }
    case CARD_TYPES.TYPE_WORKFLOW:
      return 'workflow';
    case CARD_TYPES.TYPE_CART:
      return cart === CART_STATUS.CREATED ? 'dismiss' : 'comment';
    case CARD_TYPES.TYPE_ANNOUNCEMENT:
      return 'callToAction';
    case CARD_TYPES.TYPE_APPROVAL:
      return DECIDED.includes(status) ? 'dismiss' : 'comment';
    case CARD_TYPES.TYPE_DUMMY:
      return 'caption';
    case CARD_TYPES.TYPE_CONVERSATION:
      return 'conversation';
    case CARD_TYPES.TYPE_LINK:
      return card.frontend_blob?.download_app ? 'downloadApp' : 'link';
    default:
      return chooseByBehavior(card);
  }
}

function chooseByBehavior({ type, behavior_type: behavior, state }: Card): CardActionName {
  switch (type) {
    case CARD_TYPES.TYPE_EVENT:
      if (behavior === CARD_BEHAVIOR_TYPES.MANAGER_CONFIRM) return 'confirm';
      return behavior === CARD_BEHAVIOR_TYPES.INFORM ? 'ok' : 'dismiss';
    case CARD_TYPES.TYPE_TODO:
      if (behavior === CARD_BEHAVIOR_TYPES.LINK) return 'link';
      if (behavior === CARD_BEHAVIOR_TYPES.CHAT) return 'conversation';
      if (behavior === CARD_BEHAVIOR_TYPES.ASSET_LINK) return 'assetLink';
      return state === PROGRESS_STATES.COMPLETE ? 'dismiss' : 'complete';
    case CARD_TYPES.TYPE_THIRD_PANEL:
      if (behavior === CARD_BEHAVIOR_TYPES.ESCALATE) return 'progress';
      return behavior === CARD_BEHAVIOR_TYPES.INVITE ? 'cases' : 'dismiss';
    default:
      return 'secondaryDismiss';
  }
}
