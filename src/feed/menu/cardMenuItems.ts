import type { MessageId } from '#/i18n/messageIds';
import type { IconName } from '#/ui/kit/icons';

/** What an entry of a card's menu sets off. */
export const CARD_MENU_ACTIONS = {
  CANCEL: 'CANCEL',
  CANCEL_REQUEST: 'CANCEL_REQUEST',
  DELEGATE: 'DELEGATE',
  DISMISS: 'DISMISS',
  MARK_COMPLETED: 'MARK_COMPLETED',
  NUDGE: 'NUDGE',
  SNOOZE: 'SNOOZE',
  TERMINATE: 'TERMINATE',
  UNSUBSCRIBE: 'UNSUBSCRIBE',
} as const;

export type CardMenuAction = keyof typeof CARD_MENU_ACTIONS;

export interface CardMenuItem {
  /** Absent where the entry only tells how things stand. */
  readonly action?: CardMenuAction;
  readonly icon: IconName;
  readonly label: MessageId;
  readonly disabled?: boolean;
}

export const CARD_MENU_ITEMS = {
  cancel: { action: 'CANCEL', icon: 'trash', label: 'label.cancel' },
  cancel_request: { action: 'CANCEL_REQUEST', icon: 'trash', label: 'label.cancel_request' },
  canceled: { action: 'CANCEL', icon: 'trash', label: 'label.cancelled', disabled: true },
  complete: { action: 'MARK_COMPLETED', icon: 'check', label: 'label.complete' },
  completed: { action: 'MARK_COMPLETED', icon: 'check', label: 'label.completed', disabled: true },
  delegate: { action: 'DELEGATE', icon: 'user', label: 'label.assign' },
  dismiss: { action: 'DISMISS', icon: 'close', label: 'label.dismiss' },
  nudge: { action: 'NUDGE', icon: 'bell', label: 'label.nudge' },
  nudged: { icon: 'bell', label: 'label.nudged', disabled: true },
  remove: { action: 'DISMISS', icon: 'close', label: 'label.remove' },
  snooze: { action: 'SNOOZE', icon: 'clock outline', label: 'label.snooze' },
  terminate: { action: 'TERMINATE', icon: 'user times', label: 'label.terminate' },
  unsubscribe: { action: 'UNSUBSCRIBE', icon: 'close', label: 'label.unsubscribe' },
} as const satisfies Record<string, CardMenuItem>;

export type CardMenuKey = keyof typeof CARD_MENU_ITEMS;
