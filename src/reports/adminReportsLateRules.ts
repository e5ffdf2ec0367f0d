import { adminReportsReducer, INITIAL_REPORTS } from './adminReportsState';
import type { reportActions } from './reportActions';

adminReportsReducer.add<typeof reportActions>({
  GET_DEPLOYMENT_DATE_START: ({ deploymentDate }) => {
    deploymentDate.isLoading = true;
  },
  GET_DEPLOYMENT_DATE_SUCCESS: (state, { date }) => {
    state.deploymentDate = { date, isAlreadyLoaded: true, isLoading: false };
  },
  GET_DEPLOYMENT_DATE_FAIL: ({ deploymentDate }) => {
    deploymentDate.isLoading = false;
  },
  ADD_INTERVAL_ID: ({ intervalIds }, { intervalId }) => {
    if (!intervalIds.includes(intervalId)) intervalIds.push(intervalId);
  },
  REMOVE_INTERVAL_ID: (state, { intervalId }) => {
    if (!state.intervalIds.includes(intervalId)) return;
    state.intervalIds = state.intervalIds.filter((id) => id !== intervalId);
  },
  CLEAR_INTERVAL_IDS: (state) => {
    state.intervalIds = [];
  },
  RESET_REPORTS_DATA: () => INITIAL_REPORTS,
  GET_STATUS_URL_START: (state) => {
    Object.assign(state, { error: null, isLoadingStatusUrl: true, jobStatusUrl: null });
  },
  GET_STATUS_URL_SUCCESS: (state, { jobStatusUrl }) => {
    Object.assign(state, { error: null, isLoadingStatusUrl: false, jobStatusUrl });
  },
  GET_STATUS_URL_ERROR: (state, { error }) => {
    Object.assign(state, { error, isLoadingStatusUrl: false, jobStatusUrl: null });
  },
  REPORTS_SET_DISPLAY_OPTIONS: (state, { displayOptions }) => {
    Object.assign(state, { displayOptions });
  },
  REPORTS_LOAD_REPORT_START: (state) => {
    state.isLoadingReport = true;
  },
  REPORTS_LOAD_REPORT_SUCCESS: (state) => {
    state.isLoadingReport = false;
  },
  REPORTS_LOAD_REPORT_ERROR: (state) => {
    state.isLoadingReport = false;
  },
  REPORTS_LOAD_DATA_START: (state) => {
    state.isLoadingData = true;
  },
  REPORTS_LOAD_DATA_END: (state) => {
    state.isLoadingData = false;
  },
  REPORTS_LOAD_DATA_SUCCESS: (state, { data }) => {
    Object.assign(state, { data, error: null, isLoadingData: false });
  },
  REPORTS_LOAD_DATA_ERROR: (state, { error }) => {
    Object.assign(state, { error, isLoadingData: false });
  },
  REPORTS_LOAD_SUMMARY_DATA_SUCCESS: (state, { data }) => {
    Object.assign(state, { isLoadingData: false, summary: data });
  },
  REPORTS_LOAD_SURVEY: (state, { survey }) => {
    state.survey = survey;
  },
  REPORTS_GET_ID_SUCCESS: (state, { reportId }) => {
    Object.assign(state, { isLoadingData: false, reportId });
  },
  REPORTS_CALL_COST_SUCCESS: (state, { callCost }) => {
    Object.assign(state, { callCost, isLoadingData: false });
  },
});
