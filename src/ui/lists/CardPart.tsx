import { Fragment, memo, useState, type ReactNode } from 'react';
import { Provider, useStore } from 'react-redux';
import { createPatientStore } from './createPatientStore';
import styles from './LongCardList.module.css';
import type { ListedCard } from './useCardParts';

export interface CardPartProps {
  readonly cards: readonly ListedCard[];
  /** How many of them are drawn. */
  readonly count: number;
  /** Draws a card, given the one that stands before it. */
  readonly draw: (cardId: number, previousId: number | undefined) => ReactNode;
}

/** Some cards of a long list. Out of sight, browsers lay out and paint nothing of them. */
export const CardPart = memo(function CardPart({ cards, count, draw }: CardPartProps) {
  const store = useStore();
  const [{ patientStore, watch }] = useState(() => {
    let isInSight = true;
    return {
      // A change of the store has every view ask whether it is meant, and a long list has thousands.
      patientStore: createPatientStore(store, () => isInSight),
      watch: (part: HTMLDivElement | null) =>
        part?.addEventListener('contentvisibilityautostatechange', (event) => {
          isInSight = !('skipped' in event && event.skipped);
        }),
    };
  });
  return (
    <Provider store={patientStore}>
      <div ref={watch} role="none" className={styles.part}>
        {cards.slice(0, count).map(({ cardId, key, previousId }) => (
          <Fragment key={key}>{draw(cardId, previousId)}</Fragment>
        ))}
      </div>
    </Provider>
  );
});
