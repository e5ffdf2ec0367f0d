import type { ReactNode } from 'react';
import { classNames } from '#/ui/kit/classNames';
import { Icon } from '#/ui/kit/Icon';
import styles from './card.module.css';

interface ListCardListItemProps {
  readonly content?: ReactNode;
  /** A step among others, in one line. */
  readonly isWorkflow?: boolean;
  readonly isComplete?: boolean;
  readonly isCurrent?: boolean;
  /** The current step waits for the person who reads it. */
  readonly isMyTurn?: boolean;
}

/** An entry of a card's content: a text, or a step of what is under way. */
export function ListCardListItem(props: ListCardListItemProps) {
  const { content, isWorkflow, isComplete, isCurrent, isMyTurn } = props;
  if (!isWorkflow) return <li data-component="ListCardListItem">{content}</li>;
  return (
    <li
      data-component="ListCardListItem"
      className={classNames(styles.step, isComplete && styles.complete)}
    >
      {isComplete && <Icon name="check" />}
      {!isComplete && isCurrent && <Icon name={isMyTurn ? 'chevron right' : 'chevron left'} />}
      <span>{content}</span>
    </li>
  );
}
