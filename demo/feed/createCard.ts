/*
 * Builds a complete card from the caller's fields and defaults, without storing or pushing it.
 */
import { nextId } from '../engine/resource';
import type { World } from '../world';
import type { Card } from './cards';

type NewCard = Pick<Card, 'content' | 'header' | 'object_id' | 'recipient' | 'type'> &
  Partial<Card>;

/** A card that comes into somebody's feed now. */
export function createCard(
  { cards, clock }: Pick<World, 'cards' | 'clock'>,
  fields: NewCard,
): Card {
  // Read once, so both dates are equal. They come after `fields`, which can replace the defaults
  // but not them.
  const now = clock.now();
  return {
    id: nextId(cards),
    eid: clock.newId(),
    state: 'ACTIVE',
    operation_state: 'ACTIVE',
    channel_id: null,
    priority: 10,
    card_meta: {},
    frontend_blob: {},
    unread_message_count: 0,
    ...fields,
    sys_date_created: now,
    sys_date_updated: now,
  };
}
