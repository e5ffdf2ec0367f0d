/*
 * Gives surveysReducer its rules for the survey actions, with one flag for the list and another
 * for the file. The actions are imported as a type only, so the two modules don't load each other
 * in a circle.
 */
import type { surveyReportActions } from './surveyReportActions';
import { surveysReducer } from './surveysState';

surveysReducer.add<typeof surveyReportActions>({
  LOAD_SURVEY_TYPES_START: (state) => {
    state.isLoading = true;
  },
  LOAD_SURVEY_TYPES_SUCCESS: (state, { surveyTypes }) => {
    Object.assign(state, { isLoading: false, surveyTypes });
  },
  // The surveys loaded before stay in the list.
  LOAD_SURVEY_TYPES_FAIL: (state) => {
    state.isLoading = false;
  },
  REPORTS_SURVEY_LOAD_START: (state) => {
    state.isLoadingReportSurvey = true;
  },
  REPORTS_SURVEY_LOAD_SUCCESS: (state) => {
    state.isLoadingReportSurvey = false;
  },
  REPORTS_SURVEY_LOAD_FAIL: (state) => {
    state.isLoadingReportSurvey = false;
  },
});
