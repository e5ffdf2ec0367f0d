/*
 * Declares the `surveys` part of the root state and creates its reducer, with an empty list and
 * both flags down. It starts without rules; './surveysLateRules' adds them.
 */
import { tableReducer } from '#/core/store/tableReducer';
import type { Survey } from '../records';

/** The surveys whose answers can be looked at. */
export interface SurveysState {
  readonly isLoading: boolean;
  readonly isLoadingReportSurvey: boolean;
  readonly surveyTypes: readonly Survey[];
}

declare module '#/core/store/rootState' {
  interface RootState {
    readonly surveys: SurveysState;
  }
}

const INITIAL: SurveysState = { isLoading: false, isLoadingReportSurvey: false, surveyTypes: [] };

export const surveysReducer = tableReducer<SurveysState>(INITIAL, {});
