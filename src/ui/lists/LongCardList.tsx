import { Fragment, useState, type ReactNode } from 'react';
import { List, type ListProps } from '#/ui/kit/List';
import { divideCards, type CardPlaces } from './divideCards';
import styles from './LongCardList.module.css';
import { useCardKeys } from './useCardKeys';

interface LongCardListProps extends Omit<ListProps, 'children'> {
  readonly cardIds: readonly number[];
  /** Draws the card that stands at this place of the list. */
  readonly children: (cardId: number, place: number) => ReactNode;
}

/**
 * A list of hundreds of cards, of which those out of sight cost nothing. Browsers watch parts of it for that: to watch
 * each card takes them longer than to draw it.
 */
export function LongCardList({ cardIds, children, ...rest }: LongCardListProps) {
  return (
    // oxlint-disable-next-line jsx-a11y/prefer-tag-over-role -- it is one, but with parts between it and its entries
    <List {...rest} role="list">
      {useParts(cardIds).map(({ number, cards }) => (
        <div key={number} role="none" className={styles.part}>
          {cards.map(({ cardId, key, place }) => (
            <Fragment key={key}>{children(cardId, place)}</Fragment>
          ))}
        </div>
      ))}
    </List>
  );
}

function useParts(cardIds: readonly number[]) {
  const getKey = useCardKeys(cardIds);
  const cards = cardIds.map((cardId, place) => ({ cardId, key: getKey(cardId), place }));
  const divide = (known?: CardPlaces) =>
    divideCards(
      cards.map(({ key }) => key),
      known,
    );
  const [last, setLast] = useState(() => ({ cardIds, places: divide() }));
  const places = last.cardIds === cardIds ? last.places : divide(last.places);
  if (last.cardIds !== cardIds) setLast({ cardIds, places });

  const parts = new Map<number, typeof cards>();
  for (const card of cards) {
    const number = places.get(card.key) ?? 0;
    const part = parts.get(number);
    if (part) part.push(card);
    else parts.set(number, [card]);
  }
  return Array.from(parts, ([number, part]) => ({ number, cards: part }));
}
