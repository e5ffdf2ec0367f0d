import { getCardHeader } from '../cardTexts';
import type { Card } from '../records';
import styles from './card.module.css';
import { CardText } from './CardText';

export function CardHeader({ card }: { readonly card: Card }) {
  return (
    <h2 className={styles.header}>
      <CardText text={getCardHeader(card)} isTitle />
    </h2>
  );
}
