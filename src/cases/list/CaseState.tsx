/*
 * Writes the status of a case in bold, followed by the label of its substate, looked up by id in
 * the surroundings.
 */
import { useIntl } from '#/i18n/useIntl';
import type { Task } from '../records';
import { writeTaskStatus } from '../taskTexts';
import { useTaskSurroundings } from './TaskSurroundings';

/** How a case stands, with the team's own word for it. */
export function CaseState({ task: { status, sub_status: eid } }: { readonly task: Task }) {
  const { formatMessage } = useIntl();
  const { substates } = useTaskSurroundings();
  // Without an id, or with one that isn't in the table, the status stands alone.
  const substate = eid && substates[eid]?.label;
  return (
    <>
      {`${formatMessage({ id: 'label.state' })}: `}
      <b>
        {writeTaskStatus(status?.toLowerCase())}
        {substate && `- ${substate}`}
      </b>
    </>
  );
}
