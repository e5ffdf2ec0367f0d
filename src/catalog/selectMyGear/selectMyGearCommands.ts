import type { Command } from '#/core/store/command';
import { NewestLoad } from '#/core/store/NewestLoad';
import type { RootState } from '#/core/store/rootState';
import { workflowScratchThunks } from '#/workflow/workflowScratchCommands';
import { workflowStateActions } from '#/workflow/workflowStateActions';
import { buildGearSteps } from './buildGearSteps';
import { fitProgress, listGiven } from './gearChoices';
import type { GearProgress } from './records';
import { selectMyGearActions } from './selectMyGearActions';

/** Takes the workflow out of the steps, to its next task or the one before. */
type Leave = () => Promise<unknown>;

const builds = new NewestLoad();

/** How somebody puts their gear together, step by step. Each move is kept with the workflow. */
export const selectMyGearThunks = {
  /** Builds the steps anew and takes up what was chosen before. How it ended stands in the store. */
  getSelectMyGearSteps:
    (bundleId: number): Command<Promise<void>> =>
    async (dispatch) => {
      dispatch(selectMyGearActions.resetProgress());
      dispatch(selectMyGearActions.getSelectMyGearStepsStart());
      try {
        const steps = await builds.begin(dispatch(buildGearSteps(bundleId)));
        if (steps === 'dropped') return;
        dispatch(selectMyGearActions.getSelectMyGearStepsSuccess(steps));
        dispatch(selectMyGearThunks.initializeState());
      } catch (error) {
        console.warn(error);
        dispatch(selectMyGearActions.getSelectMyGearStepsFail());
      }
    },

  /** The task was left: steps that are still on their way belong to nothing. */
  dropSteps: (): Command => () => builds.drop(),

  initializeState: (): Command => (dispatch, getState) => {
    const saved = readSavedProgress(getState());
    const steps = getState().selectMyGear.steps.values ?? [];
    if (saved) dispatch(selectMyGearActions.resumeProgress(fitProgress(saved, steps)));
    dispatch(selectMyGearThunks.prefillProductsSelection());
    if (!saved) dispatch(selectMyGearActions.moveFirstStep());
    dispatch(reportProgress());
  },

  /** Chooses what is given to everybody. */
  prefillProductsSelection: (): Command => (dispatch, getState) => {
    for (const [index, step] of (getState().selectMyGear.steps.values ?? []).entries()) {
      for (const { productId, position } of listGiven(step)) {
        dispatch(selectMyGearActions.preAddProduct(index, productId, position));
      }
    }
  },

  /** Rejects when it could not be kept. Without steps there is nothing to keep, and what was kept before stays. */
  saveToFrontendScratch: (): Command<Promise<unknown>> => async (dispatch, getState) => {
    const { steps, currentStep, selectedProductIDs, fulfillmentAnswers, weights } =
      getState().selectMyGear;
    if (!steps.values?.length) return undefined;
    const selectMyGear = { currentStep, selectedProductIDs, fulfillmentAnswers, weights };
    return dispatch(workflowScratchThunks.updateFrontEndScratch({ selectMyGear }));
  },

  movePrevStep:
    (leave: Leave): Command<Promise<void>> =>
    async (dispatch, getState) => {
      const isFirst = !getState().selectMyGear.currentStep;
      if (!isFirst) dispatch(selectMyGearActions.movePrevStep());
      dispatch(reportProgress());
      await dispatch(selectMyGearThunks.saveToFrontendScratch());
      if (isFirst) await leave();
    },

  moveNextStep:
    (leave: Leave): Command<Promise<void>> =>
    async (dispatch, getState) => {
      const { currentStep, steps } = getState().selectMyGear;
      const isLast = currentStep === (steps.values?.length ?? 0) - 1;
      if (!isLast) dispatch(selectMyGearActions.moveNextStep());
      dispatch(reportProgress());
      await dispatch(selectMyGearThunks.saveToFrontendScratch());
      if (isLast) await leave();
    },
};

function reportProgress(): Command {
  return (dispatch, getState) => {
    const { currentStep, steps } = getState().selectMyGear;
    const count = steps.values?.length ?? 0;
    if (count > 0) dispatch(workflowStateActions.reportTaskProgress(currentStep ?? 0, count));
  };
}

/** One without a step was kept before anything was shown. */
function readSavedProgress({ workflowState }: RootState): GearProgress | undefined {
  const saved = workflowState.frontendScratch?.selectMyGear as Partial<GearProgress> | undefined;
  if (typeof saved?.currentStep !== 'number') return undefined;
  const { currentStep, selectedProductIDs = [], weights = [], fulfillmentAnswers = [] } = saved;
  return { currentStep, selectedProductIDs, weights, fulfillmentAnswers };
}
