import { useIntl } from '#/i18n/useIntl';
import type { Task } from '../records';
import { writeMoment, writeTaskStatus } from '../taskTexts';
import styles from './TaskList.module.css';
import { useTaskSurroundings } from './TaskSurroundings';

interface TaskNoteProps {
  readonly task: Task;
}

/** At the foot of a card: how a case stands, with the team's own word for it. */
export function CaseNote({ task: { status, sub_status: eid } }: TaskNoteProps) {
  const { formatMessage } = useIntl();
  const { substates } = useTaskSurroundings();
  const substate = eid && substates[eid]?.label;
  return (
    <>
      {`${formatMessage({ id: 'label.state' })}: `}
      <span className={styles.note}>
        {writeTaskStatus(status?.toLowerCase())}
        {substate && `- ${substate}`}
      </span>
    </>
  );
}

/** At the foot of a card: since when somebody waits for a decision. */
export function ApprovalNote({ task }: TaskNoteProps) {
  const { formatMessage, locale } = useIntl();
  return (
    <>
      {`${formatMessage({ id: 'label.date_submitted' })}: `}
      <span className={styles.note}>{writeMoment(task.sys_date_created, locale)}</span>
    </>
  );
}
