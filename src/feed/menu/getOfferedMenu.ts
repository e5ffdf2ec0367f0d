import type { CardSurroundings } from '../CardSurroundings';
import type { Card } from '../records';
import type { CardMenuItem } from './cardMenuItems';
import { getMenusForCard } from './getMenusForCard';

/** A card's menu, but for handing it on: that waits for the picker of people. */
export function getOfferedMenu(
  card: Card,
  { currentUserId, flags }: CardSurroundings,
): readonly CardMenuItem[] {
  return getMenusForCard(card, currentUserId, flags).filter(({ action }) => action !== 'DELEGATE');
}
