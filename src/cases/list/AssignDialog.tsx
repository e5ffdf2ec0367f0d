/*
 * Lets somebody pick an agent for one task and assigns the task to that choice. The task id
 * doubles as the open state: with an id the dialog is open, with undefined it is closed. A choice
 * goes to `assign`, which runs the change through `guardTask`, so a task that is busy takes no
 * second one.
 */
import { tellSuccess } from '#/backend/toasts/tellSuccess';
import type { Command } from '#/core/store/command';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { useIntl } from '#/i18n/useIntl';
import type { UserChoice } from '#/people/pickers/UserSelectDialog';
import { UserSelectModal } from '#/people/pickers/UserSelectModal';
import { caseMgmtSelectors } from '#/service-desk/caseMgmtSelectors';
import { caseChangeThunks } from '../caseChangeCommands';
import { guardTask } from '../guardTask';

interface AssignDialogProps {
  /** The dialog is open for this task. */
  readonly taskId: number | undefined;
  readonly onClose: () => void;
}

/** Who should work on a task. */
export function AssignDialog({ taskId, onClose }: AssignDialogProps) {
  const intl = useIntl();
  const dispatch = useAppDispatch();
  const serviceTeam = useAppSelector(caseMgmtSelectors.selectPickerServiceTeam);
  return (
    <UserSelectModal
      open={taskId !== undefined}
      scope="agents"
      serviceTeam={serviceTeam}
      header={intl.formatMessage({ id: 'label.assign_this_ticket' })}
      isSearchable
      onUserSelect={(choice) => {
        if (taskId !== undefined) void dispatch(assign(taskId, choice));
      }}
      onClose={onClose}
    />
  );
}

function assign(taskId: number, { userID, teamID }: UserChoice): Command<Promise<void>> {
  return async (dispatch) => {
    const command = caseChangeThunks.assignTo(taskId, userID, teamID);
    // Undefined comes back both when the task was busy and when the change failed, so success is
    // told only after a change that went through.
    if (!(await dispatch(guardTask(taskId, command)))) return;
    dispatch(tellSuccess('label.case_assigned'));
  };
}
