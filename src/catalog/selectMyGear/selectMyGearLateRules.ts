/*
 * Adds to the reducer the handlers that change the choice of gear. Choices, ranks and answers are
 * kept in parallel arrays with one entry a step, which the arrival of the steps creates and later
 * handlers look up by step index. Where no step is shown or the index has no entry, adding,
 * removing and answering leave the state as it was.
 */
import type { Draft } from '@reduxjs/toolkit';
import type { selectMyGearActions } from './selectMyGearActions';
import { NOTHING_CHOSEN, selectMyGearReducer, type SelectMyGearState } from './selectMyGearState';

/** Ranks leave room for a thousand items a step. */
const STEP_WEIGHT = 1000;

selectMyGearReducer.add<typeof selectMyGearActions>({
  GET_SELECT_MY_GEAR_STEPS_START: (state) => {
    state.steps = { failed: false, isLoading: true, values: null };
  },
  // Starts each step with empty entries but leaves currentStep alone; it is set afterwards, by
  // resuming or by moving to the first step.
  GET_SELECT_MY_GEAR_STEPS_SUCCESS: (state, { steps }) => ({
    ...state,
    fulfillmentAnswers: steps.map(() => ({})),
    selectedProductIDs: steps.map(() => []),
    steps: { failed: false, isLoading: false, values: steps },
    weights: steps.map(() => ({})),
  }),
  GET_SELECT_MY_GEAR_STEPS_FAIL: (state) => {
    state.steps = { failed: true, isLoading: false, values: null };
  },
  // Takes the loaded steps away as well, not just the choices.
  SELECT_MY_GEAR_RESET_PROGRESS: () => NOTHING_CHOSEN,
  SELECT_MY_GEAR_RESUME_PROGRESS: (state, { selectMyGearScratch: saved }) => ({
    ...state,
    currentStep: saved.currentStep,
    fulfillmentAnswers: saved.fulfillmentAnswers,
    selectedProductIDs: saved.selectedProductIDs.map((ids) => [...new Set(ids)]),
    weights: saved.weights,
  }),

  SELECT_MY_GEAR_PRE_ADD_PRODUCT: (state, { stepIndex, productID, relativeWeight }) =>
    choose(state, stepIndex, productID, relativeWeight),
  SELECT_MY_GEAR_ADD_PRODUCT: (state, { productID, relativeWeight }) =>
    choose(state, state.currentStep, productID, relativeWeight),
  SELECT_MY_GEAR_REMOVE_PRODUCT: (state, { productID }) => {
    const { currentStep: step, selectedProductIDs, fulfillmentAnswers, weights } = state;
    const ids = step === null ? undefined : selectedProductIDs[step];
    if (step === null || !ids || productID == null || !ids.includes(productID)) return;
    selectedProductIDs[step] = ids.filter((id) => id !== productID);
    delete fulfillmentAnswers[step]?.[productID];
    delete weights[step]?.[productID];
  },
  SELECT_MY_GEAR_ANSWER_FULFILLMENT_QUESTIONS: (state, { answersByProduct }) => {
    const answers = state.fulfillmentAnswers[state.currentStep ?? -1];
    // Merges by product: answers of other products stay, while those of a product named here are
    // replaced as a whole.
    if (answers) Object.assign(answers, answersByProduct);
  },

  SELECT_MY_GEAR_MOVE_NEXT_STEP: (state) => {
    // Without steps this is -1, so no move can happen.
    const last = (state.steps.values?.length ?? 0) - 1;
    if (state.currentStep !== null && state.currentStep < last) state.currentStep += 1;
  },
  SELECT_MY_GEAR_MOVE_PREV_STEP: (state) => {
    if (state.currentStep) state.currentStep -= 1;
  },
  SELECT_MY_GEAR_MOVE_FIRST_STEP: (state) => {
    state.currentStep = 0;
  },
});

function choose(
  { selectedProductIDs, weights }: Draft<SelectMyGearState>,
  step: number | null,
  productID: number,
  relativeWeight: number,
): void {
  const ids = selectedProductIDs[step ?? -1];
  if (step === null || !ids) return;
  // A product chosen again keeps its place in the order, but its rank is written anew below.
  if (!ids.includes(productID)) ids.push(productID);
  // Position 3 in step 2 gives 2003, which sorts after everything in step 1 as long as positions
  // stay below 1000.
  (weights[step] ??= {})[productID] = STEP_WEIGHT * step + relativeWeight;
}
