import { listHelpers } from '#/core/utilities/listHelpers';
import { always, put } from '../changeIntegration';
import { integrationReducer } from '../integrationState';
import type { csvActions } from './csvActions';
import type { CsvImportSchedule } from './records';

integrationReducer.add<typeof csvActions>({
  ADD_INTEGRATION_BUSINESS_OBJECTS_START: always({ isLoading: true, isUploading: false }),
  ADD_INTEGRATION_BUSINESS_OBJECTS_SUCCESS: (state, { businessObjects }) =>
    put(state, { businessObjects, isLoading: false }),
  START_UPLOAD_CSV: always({ isUploading: true }),
  UPLOAD_CSV_SUCCESS: always({ isUploading: false }),
  UPLOAD_CSV_FAIL: always({ isLoading: false, isUploading: false }),
  CANCEL_CSV_PARSING_START: always({ isLoadingCVSParsing: true, errorAtCSVParsing: false }),
  CANCEL_CSV_PARSING_FAIL: always({ isLoadingCVSParsing: false, errorAtCSVParsing: true }),
  CANCEL_CSV_PARSING_SUCCESS: always({ isLoadingCVSParsing: false, errorAtCSVParsing: false }),

  LOAD_CSV_IMPORT_HISTORY_START: always({ isLoadingImportHistory: true }),
  LOAD_CSV_IMPORT_HISTORY_SUCCESS: (state, { importHistoryResults, importHistoryResultsCount }) =>
    put(state, {
      importHistoryResults,
      importHistoryResultsCount,
      isLoadingImportHistory: false,
    }),
  LOAD_CSV_IMPORT_HISTORY_FAILURE: always({ isLoadingImportHistory: false }),
  CSV_INSTANCE_START: (state, { id }) => {
    state.csv_upload_instances_loading_status[id] = true;
  },
  CSV_INSTANCE_SUCCESS: (state, { id, instance }) => {
    state.csv_upload_instances_loading_status[id] = false;
    Object.assign(state.csv_upload_instances, { [id]: instance });
  },
  CSV_INSTANCE_ERROR: (state, { id }) => {
    state.csv_upload_instances_loading_status[id] = false;
  },
  SEND_INVITES_START: always({ isSendingInvites: true }),
  SEND_INVITES_SUCCESS: always({ isSendingInvites: false }),
  SEND_INVITES_FAILURE: always({ isSendingInvites: false }),

  SET_CSV_SCHEDULE_START: always({ isLoadingSchedules: true }),
  SET_CSV_SCHEDULE_ERROR: always({ isLoadingSchedules: false }),
  SET_CSV_SCHEDULE_SUCCESS: (state, { schedules }) =>
    put(state, { schedules, isLoadingSchedules: false }),
  UPDATE_CSV_SCHEDULE_SUCCESS: (state, { schedule }) =>
    put(state, {
      schedules: listHelpers.replace<CsvImportSchedule>(
        state.schedules,
        schedule,
        ({ id }) => id === schedule.id,
      ),
      isLoadingSchedules: false,
    }),
  TEST_CSV_SCHEDULE_CONNECTION_START: always({ connectionIsLoading: true }),
  TEST_CSV_SCHEDULE_CONNECTION_SUCCESS: always({
    connectionIsLoading: false,
    connectionSent: true,
    scheduleConnectionSuccess: true,
  }),
  TEST_CSV_SCHEDULE_CONNECTION_ERROR: always({
    connectionIsLoading: false,
    connectionSent: true,
    scheduleConnectionSuccess: false,
  }),
  TEST_CSV_SCHEDULE_CONNECTION_RESET: always({ connectionSent: false }),
  DELETE_CSV_SCHEDULE_START: always({ isLoadingDelete: true }),
  DELETE_CSV_SCHEDULE_SUCCESS: always({ isLoadingDelete: false }),
  DELETE_CSV_SCHEDULE_FAILURE: always({ isLoadingDelete: false }),
});
