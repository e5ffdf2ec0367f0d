/*
 * Lists the facts of one approval on its card: who asked for it, what kind it is, with the message
 * id picked from `task.type` by `getApprovalTypeText`, and when it was created, written for the
 * reader's locale by `writeMoment`.
 */
import { useIntl } from '#/i18n/useIntl';
import { Fact, Facts } from '../frame/Facts';
import type { Task } from '../records';
import { getApprovalTypeText, writeMoment } from '../taskTexts';
import { TaskPerson } from './TaskPerson';

/** Who wants something, and who decides on it. */
export function ApprovalCardContent({ task }: { readonly task: Task }) {
  const { formatMessage, locale } = useIntl();
  return (
    <Facts isDense>
      <Fact label={formatMessage({ id: 'label.requested_by' })}>
        <TaskPerson userId={task.author} />
      </Fact>
      <Fact label={formatMessage({ id: 'label.approval_type' })}>
        {formatMessage({ id: getApprovalTypeText(task.type) })}
      </Fact>
      <Fact label={formatMessage({ id: 'label.date_submitted' })}>
        {writeMoment(task.sys_date_created, locale)}
      </Fact>
    </Facts>
  );
}
