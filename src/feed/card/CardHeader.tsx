import { classNames } from '#/ui/kit/classNames';
import { getCardHeader } from '../cardTexts';
import type { Card } from '../records';
import styles from './card.module.css';
import { CardText } from './CardText';

interface CardHeaderProps {
  readonly card: Card;
  readonly className?: string;
}

export function CardHeader({ card, className }: CardHeaderProps) {
  return (
    <h2 className={classNames(styles.header, className)}>
      <CardText text={getCardHeader(card)} isTitle />
    </h2>
  );
}
