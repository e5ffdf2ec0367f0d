import type { UnknownRecord } from '#/core/entities/entityRecords';
import { tableReducer } from '#/core/store/tableReducer';

/** What an employee chooses from their equipment bundle, step by step. Each list has one entry a step. */
export interface SelectMyGearState {
  readonly currentStep: number | null;
  /** By product, then by question. */
  readonly fulfillmentAnswers: readonly Readonly<Record<string, UnknownRecord>>[];
  readonly selectedProductIDs: readonly (readonly number[])[];
  readonly steps: {
    readonly failed: boolean;
    readonly isLoading: boolean;
    readonly values: readonly UnknownRecord[] | null;
  };
  /** By product: its rank in the cart. */
  readonly weights: readonly Readonly<Record<string, number>>[];
}

declare module '#/core/store/rootState' {
  interface RootState {
    readonly selectMyGear: SelectMyGearState;
  }
}

const INITIAL: SelectMyGearState = {
  currentStep: null,
  fulfillmentAnswers: [],
  selectedProductIDs: [],
  steps: { failed: false, isLoading: false, values: null },
  weights: [],
};

export const selectMyGearReducer = tableReducer<SelectMyGearState>(INITIAL, {});
