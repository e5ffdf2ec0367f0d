import { adminReportsReducer, INITIAL_REPORTS } from './adminReportsState';
import type { reportActions } from './reportActions';

adminReportsReducer.add<typeof reportActions>({
  GET_STATUS_URL_START: (state) => {
    Object.assign(state, { error: null, isLoadingStatusUrl: true, jobStatusUrl: null });
  },
  GET_STATUS_URL_SUCCESS: (state, { jobStatusUrl }) => {
    Object.assign(state, { error: null, isLoadingStatusUrl: false, jobStatusUrl });
  },
  GET_STATUS_URL_ERROR: (state, { error }) => {
    Object.assign(state, { error, isLoadingStatusUrl: false, jobStatusUrl: null });
  },
  REPORTS_LOAD_DATA_START: (state) => {
    state.isLoadingData = true;
  },
  REPORTS_LOAD_DATA_SUCCESS: (state, { data }) => {
    Object.assign(state, { data, error: null, isLoadingData: false });
  },
  REPORTS_LOAD_DATA_ERROR: (state, { error }) => {
    Object.assign(state, { error, isLoadingData: false });
  },
  REPORTS_LOAD_SURVEY: (state, { survey }) => {
    state.survey = survey;
  },
  RESET_REPORTS_DATA: () => INITIAL_REPORTS,
});
