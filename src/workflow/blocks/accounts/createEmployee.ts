import { uniq } from 'es-toolkit/array';
import type { Command } from '#/core/store/command';
import { formatMessage } from '#/i18n/formatMessage';
import type { NewEmployeeContacts, NewEmployeeScratch } from '#/people/records';
import { isCreated, userChangeThunks } from '#/people/users/userChangeCommands';
import { describeStepFailure } from '../../describeStepFailure';
import { workflowThunks } from '../../workflowCommands';
import { workflowStateActions } from '../../workflowStateActions';

/**
 * Creates the employee whom the tasks before have described, once: also after a reload, or on the way back. Where the
 * employee is there, but a role, a contact or the department is still missing, the error says so, and the next run goes
 * on from there.
 */
export function createEmployee(): Command<Promise<void>> {
  return async (dispatch, getState) => {
    const { backendScratch, frontendScratch } = getState().workflowState;
    const employee = backendScratch['qvruser.qvruser'] as NewEmployeeScratch | undefined;
    const create = userChangeThunks.createNewUserFromBEScratch(
      employee,
      frontendScratch as NewEmployeeContacts,
      keepCreatedEmployee,
    );
    try {
      await dispatch(create);
    } catch (error) {
      const { createdEmployee } = getState().workflowState.frontendScratch as NewEmployeeContacts;
      if (!employee || !isCreated(employee, createdEmployee)) throw error;
      const missing = formatMessage({ id: 'ui.workflow.employee_incomplete' });
      const reason = describeStepFailure(error, 'ui.workflow.employee_incomplete');
      throw new Error(uniq([missing, reason]).join(' '), { cause: error });
    }
  };
}

function keepCreatedEmployee(
  createdEmployee: NonNullable<NewEmployeeContacts['createdEmployee']>,
): Command<Promise<void>> {
  return async (dispatch, getState) => {
    // Known here at once, whether or not the server hears of it.
    const { frontendScratch } = getState().workflowState;
    dispatch(workflowStateActions.saveScratchSuccess({ ...frontendScratch, createdEmployee }));
    await dispatch(workflowThunks.updateFrontEndScratch({})).catch(() =>
      dispatch(workflowStateActions.setBlockErrors()),
    );
  };
}
