import { List, type ListProps } from '#/ui/kit/List';
import { CardPart, type CardPartProps } from './CardPart';
import { useArrival } from './useArrival';
import { useCardParts } from './useCardParts';

interface LongCardListProps extends Omit<ListProps, 'children'> {
  readonly cardIds: readonly number[];
  /** Draws a card. While it is the same function, only new cards are drawn. */
  readonly children: CardPartProps['draw'];
}

/**
 * A list of hundreds of cards, of which those out of sight cost nothing. Browsers watch parts of it for that: to watch
 * each card takes them longer than to draw it.
 */
export function LongCardList({ cardIds, children, ...rest }: LongCardListProps) {
  const drawnCount = useArrival(cardIds);
  const waitingCount = cardIds.length - drawnCount;
  return (
    // oxlint-disable-next-line jsx-a11y/prefer-tag-over-role -- it is one, but with parts between it and its entries
    <List {...rest} role="list">
      {useCardParts(cardIds)
        .filter(({ start }) => start < drawnCount)
        .map(({ number, start, cards }) => (
          <CardPart
            key={number}
            cards={cards}
            count={Math.min(cards.length, drawnCount - start)}
            draw={children}
          />
        ))}
      {/* Keeps the place of those that will come, or the end of the list would seem to be in sight. */}
      {waitingCount > 0 && <div role="none" style={{ blockSize: `${waitingCount * 10}rem` }} />}
    </List>
  );
}
