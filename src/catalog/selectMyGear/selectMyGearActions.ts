/*
 * Creates the actions that load the steps, change what is chosen and move between steps. Importing
 * the module also runs the late rules, which add the handlers for these actions to the reducer, so
 * whoever can dispatch one has its handler in place. The rules import only the type from here,
 * which keeps the two from needing each other at run time.
 */
import { ACTION_TYPES } from '#/core/actionTypes';
import type { FulfillmentAnswers } from '../records';
import type { GearProgress, GearStep } from './records';
import './selectMyGearLateRules';

export const selectMyGearActions = {
  getSelectMyGearStepsStart: () => ({ type: ACTION_TYPES.GET_SELECT_MY_GEAR_STEPS_START }),
  getSelectMyGearStepsSuccess: (steps: readonly GearStep[]) => ({
    type: ACTION_TYPES.GET_SELECT_MY_GEAR_STEPS_SUCCESS,
    steps,
  }),
  getSelectMyGearStepsFail: () => ({ type: ACTION_TYPES.GET_SELECT_MY_GEAR_STEPS_FAIL }),

  /** Into any step; `addProduct` and `removeProduct` change the step that is shown. */
  preAddProduct: (stepIndex: number, productID: number, relativeWeight: number) => ({
    type: ACTION_TYPES.SELECT_MY_GEAR_PRE_ADD_PRODUCT,
    stepIndex,
    productID,
    relativeWeight,
  }),
  addProduct: (productID: number, relativeWeight: number) => ({
    type: ACTION_TYPES.SELECT_MY_GEAR_ADD_PRODUCT,
    productID,
    relativeWeight,
  }),
  // The rule ignores a missing id, so a caller may pass on an empty choice unchecked.
  removeProduct: (productID?: number | null) => ({
    type: ACTION_TYPES.SELECT_MY_GEAR_REMOVE_PRODUCT,
    productID,
  }),
  answerFulfillmentQuestions: (answersByProduct: Readonly<Record<string, FulfillmentAnswers>>) => ({
    type: ACTION_TYPES.SELECT_MY_GEAR_ANSWER_FULFILLMENT_QUESTIONS,
    answersByProduct,
  }),

  // To be sent after the steps have arrived, since their success clears all choices.
  resumeProgress: (selectMyGearScratch: GearProgress) => ({
    type: ACTION_TYPES.SELECT_MY_GEAR_RESUME_PROGRESS,
    selectMyGearScratch,
  }),
  resetProgress: () => ({ type: ACTION_TYPES.SELECT_MY_GEAR_RESET_PROGRESS }),
  moveNextStep: () => ({ type: ACTION_TYPES.SELECT_MY_GEAR_MOVE_NEXT_STEP }),
  movePrevStep: () => ({ type: ACTION_TYPES.SELECT_MY_GEAR_MOVE_PREV_STEP }),
  moveFirstStep: () => ({ type: ACTION_TYPES.SELECT_MY_GEAR_MOVE_FIRST_STEP }),
};
