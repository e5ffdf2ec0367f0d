/*
 * Plain action creators for the two loads of the survey report, the list of surveys and the file
 * of answers. The bare import of './surveysLateRules' is what puts the matching rules into the
 * reducer before an action can be dispatched.
 */
import { ACTION_TYPES } from '#/core/actionTypes';
import type { Survey } from '../records';
import './surveysLateRules';

export const surveyReportActions = {
  loadSurveyTypesStart: () => ({ type: ACTION_TYPES.LOAD_SURVEY_TYPES_START }),
  loadSurveyTypesSuccess: (surveyTypes: readonly Survey[]) => ({
    type: ACTION_TYPES.LOAD_SURVEY_TYPES_SUCCESS,
    surveyTypes,
  }),
  loadSurveyTypesFail: () => ({ type: ACTION_TYPES.LOAD_SURVEY_TYPES_FAIL }),
  /** A file with all answers is being made. */
  loadReportSurveyStart: () => ({ type: ACTION_TYPES.REPORTS_SURVEY_LOAD_START }),
  loadReportSurveySuccess: () => ({ type: ACTION_TYPES.REPORTS_SURVEY_LOAD_SUCCESS }),
  loadReportSurveyFail: () => ({ type: ACTION_TYPES.REPORTS_SURVEY_LOAD_FAIL }),
};
