import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import { areValuesEqual } from '#/core/forms/areValuesEqual';
import type { Command } from '#/core/store/command';
import type { WorkflowRequest } from '#/workflow/records';
import { workflowScratchThunks } from '#/workflow/workflowScratchCommands';
import { cartFillThunks, readChosenGear } from './cartFillCommands';
import { cartLoadThunks } from './cartLoadCommands';
import { isOrdered } from './orderCommands';

/** The workflow keeps which cart it has filled with what. */
interface FilledCart extends ReturnType<typeof readChosenGear> {
  readonly id: number | null;
}

/**
 * Fills the cart with the gear that was chosen in the workflow, unless just that has been ordered in it already: the
 * connection may have gone before the workflow moved on, or another window was quicker.
 */
export function prepareGearOrder(
  isForRequestedUser: boolean,
): Command<Promise<'filled' | 'ordered'>> {
  return async (dispatch, getState) => {
    const gear = readChosenGear(getState(), isForRequestedUser);
    const known = await dispatch(readFilledCart());
    const isSame = areValuesEqual({ ...known, id: null }, { ...gear, id: null });
    if (known && isSame && (await dispatch(isOrdered(known.id)))) return 'ordered';
    await dispatch(cartFillThunks.fillFromSelectMyGear(isForRequestedUser));
    await dispatch(cartLoadThunks.loadItemsCart());
    const gearCart: FilledCart = { ...gear, id: getState().cart.id };
    await dispatch(workflowScratchThunks.updateFrontEndScratch({ gearCart }));
    return 'filled';
  };
}

/** As the server has it: another window may have changed it. */
function readFilledCart(): Command<Promise<FilledCart | undefined>> {
  return async (_dispatch, getState, { APIcall }) => {
    const { workflowRequestID } = getState().workflowState.sessionId;
    const { body } = await APIcall.get<WorkflowRequest>({
      url: apiEndpoints.genPath('workflow.workflowRequest.instance', {
        workflowRequestID: workflowRequestID ?? '',
      }),
      token: true,
      preventShowError: true,
    });
    return body.frontend_scratch?.gearCart as FilledCart | undefined;
  };
}
