import { TASK_STATUSES } from '#/cases/records';
import { withLabel } from '#/i18n/withLabel';
import { getCardContent } from '../cardTexts';
import type { Card, SubtaskInfo } from '../records';
import styles from './card.module.css';
import { CardText } from './CardText';
import { ListCardListItem } from './ListCardListItem';

interface CardContentProps {
  readonly card: Card;
  readonly currentUserId?: number | null;
  /** Subtasks belong to service requests, which a company may have or not. */
  readonly isServiceRequestEnabled?: boolean;
}

const DONE: readonly unknown[] = [
  TASK_STATUSES.APPROVED,
  TASK_STATUSES.CLOSED,
  TASK_STATUSES.RESOLVED,
  TASK_STATUSES.VALIDATED,
];

/** What a card says, and below it how far its subtasks are. */
export function CardContent({
  card,
  currentUserId = null,
  isServiceRequestEnabled = false,
}: CardContentProps) {
  const subtasks = isServiceRequestEnabled ? card.card_meta?.children?.brief_info : null;
  return (
    <ul className={styles.content}>
      {getCardContent(card).map(({ text }, place) => (
        <ListCardListItem key={place} content={<CardText text={text} />} />
      ))}
      {Object.entries(subtasks ?? {}).map(([id, subtask]) => (
        <ListCardListItem
          key={id}
          isWorkflow
          isComplete={DONE.includes(subtask.status)}
          isCurrent={subtask.status === TASK_STATUSES.OPEN}
          isMyTurn={subtask.owner_id === currentUserId}
          content={describeSubtask(subtask)}
        />
      ))}
    </ul>
  );
}

function describeSubtask({ ref_num: number, title }: SubtaskInfo) {
  return number && title ? withLabel(number, title) : number || title;
}
