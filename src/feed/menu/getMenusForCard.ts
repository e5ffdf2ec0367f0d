import { PROGRESS_STATES } from '#/onboarding/records';
import { CARD_BEHAVIOR_TYPES, CARD_OPERATION_STATES, CARD_TYPES, type Card } from '../records';
import { CARD_MENU_ITEMS, type CardMenuItem, type CardMenuKey } from './cardMenuItems';

/** What the company lets people do about tasks, by the task's status. */
export interface CardActionFlags {
  readonly enable_feature?: boolean;
  readonly [status: string]: boolean | StatusFlags | undefined;
}

type StatusFlags = Readonly<Record<string, boolean | undefined>>;

/** The company's own choice for a card's task, where it has made one. */
export function findStatusFlags(
  { card_meta: meta }: Card,
  flags: CardActionFlags | undefined,
): StatusFlags | undefined {
  const status = meta?.task_status;
  const chosen = flags?.enable_feature && status ? flags[status] : undefined;
  return typeof chosen === 'object' && chosen.customize ? chosen : undefined;
}

/** What the menu behind a card offers to a person. */
export function getMenusForCard(
  card: Card,
  userId: number,
  flags?: CardActionFlags,
): readonly CardMenuItem[] {
  return chooseKeys(card, userId, flags).map((key) => CARD_MENU_ITEMS[key]);
}

const { TYPE_ANNOUNCEMENT, TYPE_TASK } = CARD_TYPES;
const { OPERATION_STATE_RESOLVED } = CARD_OPERATION_STATES;

function chooseKeys(card: Card, userId: number, flags?: CardActionFlags): readonly CardMenuKey[] {
  const { type, behavior_type: behavior, business_obj_owner: owner } = card;
  const isOwner = owner === userId;
  const isResolved = card.operation_state === OPERATION_STATE_RESOLVED;
  const chosen = type === TYPE_TASK ? findStatusFlags(card, flags) : undefined;
  if (chosen) return listChosenKeys(chosen);
  switch (type) {
    case CARD_TYPES.TYPE_WORKFLOW:
      return owner && isOwner && !isResolved ? ['snooze', 'cancel'] : ['snooze'];
    case CARD_TYPES.TYPE_SURVEY:
      return ['dismiss'];
    case CARD_TYPES.TYPE_CART:
    case CARD_TYPES.TYPE_LINK:
    case CARD_TYPES.TYPE_CONVERSATION:
      return ['remove'];
    case CARD_TYPES.TYPE_THIRD_PANEL:
      return behavior === CARD_BEHAVIOR_TYPES.ESCALATE ? ['remove'] : ['snooze'];
    case TYPE_TASK:
      return chooseTaskKeys(card, isResolved);
    case TYPE_ANNOUNCEMENT:
      if (behavior === CARD_BEHAVIOR_TYPES.ANNOUNCEMENT_SURVEY) return ['dismiss'];
      return card.cta_button?.length ? ['snooze'] : [];
    case CARD_TYPES.TYPE_TODO:
      if (card.state === PROGRESS_STATES.COMPLETE || isResolved) return ['remove', 'completed'];
      if (owner && !card.assigned_user && !isOwner) return ['remove', 'delegate', 'complete'];
      return ['remove', 'complete'];
    case CARD_TYPES.TYPE_EVENT:
      if (behavior === CARD_BEHAVIOR_TYPES.CANCELLABLE) return ['cancel'];
      if (behavior === CARD_BEHAVIOR_TYPES.MANAGER_CONFIRM) return ['terminate', 'snooze'];
      return ['snooze'];
    case CARD_TYPES.TYPE_GREETING:
    case CARD_TYPES.LOADING:
      return [];
    default:
      return ['snooze'];
  }
}

function listChosenKeys(chosen: StatusFlags): readonly CardMenuKey[] {
  return Object.entries(chosen).flatMap(([key, isOffered]) => {
    const name = key === 'delete' ? 'dismiss' : key;
    return isOffered === true && isMenuKey(name) ? [name] : [];
  });
}

/** "comment" is a button on the card, and "customize" no entry at all. */
function isMenuKey(name: string): name is CardMenuKey {
  return Object.hasOwn(CARD_MENU_ITEMS, name);
}

function chooseTaskKeys(card: Card, isResolved: boolean): readonly CardMenuKey[] {
  if (card.frontend_blob?.last_escalation) return ['snooze', 'nudge'];
  if (isResolved) return ['snooze'];
  const state = card.operation_state;
  const isActive = state === CARD_OPERATION_STATES.OPERATION_STATE_ACTIVE;
  const isNudged = state === CARD_OPERATION_STATES.OPERATION_STATE_NUDGED;
  const first = card.is_subscriber && (isActive || isNudged) ? 'unsubscribe' : 'snooze';
  const last = isActive ? 'nudge' : 'nudged';
  const isCancelable = card.card_meta?.cancelable ?? true;
  return isCancelable ? [first, 'cancel_request', last] : [first, last];
}
