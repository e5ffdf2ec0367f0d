import { tableReducer } from '#/core/store/tableReducer';
import type { GearProgress, GearStep } from './records';

/** What an employee chooses from their equipment bundle, step by step. */
export interface SelectMyGearState extends GearProgress {
  readonly steps: {
    readonly failed: boolean;
    readonly isLoading: boolean;
    readonly values: readonly GearStep[] | null;
  };
}

declare module '#/core/store/rootState' {
  interface RootState {
    readonly selectMyGear: SelectMyGearState;
  }
}

export const NOTHING_CHOSEN: SelectMyGearState = {
  currentStep: null,
  fulfillmentAnswers: [],
  selectedProductIDs: [],
  steps: { failed: false, isLoading: false, values: null },
  weights: [],
};

/** Its rules load with the actions of the choice. */
export const selectMyGearReducer = tableReducer<SelectMyGearState>(NOTHING_CHOSEN);
