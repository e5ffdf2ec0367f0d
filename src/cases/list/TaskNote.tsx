import { useIntl } from '#/i18n/useIntl';
import { withLabel } from '#/i18n/withLabel';
import type { Task } from '../records';
import { writeTaskStatus } from '../taskTexts';
import styles from './TaskList.module.css';
import { useTaskSurroundings } from './TaskSurroundings';

interface TaskNoteProps {
  readonly task: Task;
  readonly isApproval: boolean;
}

/** At the foot of a card: how the task stands, with the team's own word for it. */
export function TaskNote({ task: { status, sub_status: eid }, isApproval }: TaskNoteProps) {
  const { formatMessage } = useIntl();
  const { substates } = useTaskSurroundings();
  const substate = eid && substates[eid]?.label;
  return (
    <>
      {withLabel(formatMessage({ id: isApproval ? 'label.status' : 'label.state' }))}
      <span className={styles.note}>
        {writeTaskStatus(status?.toLowerCase())}
        {substate && `- ${substate}`}
      </span>
    </>
  );
}
