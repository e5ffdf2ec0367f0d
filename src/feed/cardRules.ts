import type { channelActions } from '#/chat/channelActions';
import type { EntityTable } from '#/core/entities/entityRecords';
import { entityRules } from '#/core/entities/entityRules';
import { changeRecord, mergePage, putRecords, removeRecord } from '#/core/entities/entityTable';
import type { cardActions } from './cardActions';
import { CARD_STATES, type Card } from './records';

const CHANNEL_TASK_TYPES: readonly unknown[] = ['automation', 'approval_manager'];

export const cardRules = entityRules<Card, typeof cardActions | typeof channelActions>({
  LOAD_CARDS_SUCCESS: (cards, { cards: loaded, reset }) => mergePage(cards, loaded, reset),
  LOAD_CARD_BY_ID_SUCCESS: putCard,
  SINGLE_CARD_UPDATE: putCard,
  CANCEL_CARD_SUCCESS: putCard,
  FOLLOW_CARD_SUCCESS: putCard,
  SNOOZE_CARD_SUCCESS: putCard,
  NUDGE_CARD_SUCCESS: (cards, { card }) => putRecords(cards, card),
  DISMISS_CARD_SUCCESS: (cards, { cardId }) => removeRecord(cards, cardId),
  DELETE_CARD_SUCCESS: (cards, { cardId }) => removeRecord(cards, cardId),
  UNSUBSCRIBE_CARD_SUCCESS: (cards, { cardId }) => removeRecord(cards, cardId),

  /** The card of an automated task shows how much is unread in its conversation. */
  UPDATE_AUTOMATION_TASK_TYPE_CARD_FROM_CHANNEL: (cards, { channel }) => {
    const { id, message_count: total, read_message_count: read = 0 } = channel;
    if (!total) return cards;
    const cardId = cards.ids.find((known) => {
      const card = cards.entities[known];
      return card?.channel_id === id && CHANNEL_TASK_TYPES.includes(card.card_meta?.task_type);
    });
    return changeRecord(cards, cardId, () => ({ unread_message_count: total - read }));
  },
});

/** A card that the server deleted leaves. */
function putCard(cards: EntityTable<Card>, { card }: { readonly card?: Card }): EntityTable<Card> {
  return card?.state === CARD_STATES.DELETED
    ? removeRecord(cards, card.id)
    : putRecords(cards, card);
}
