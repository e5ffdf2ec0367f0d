import { ACTION_TYPES } from '#/core/actionTypes';
import './csvLateRules';
import type { BusinessObject, CsvImportRecord, CsvImportSchedule } from './records';

/** Files that are imported: uploaded here, or fetched by the server. */
export const csvActions = {
  startGetBusinessObjects: () => ({ type: ACTION_TYPES.ADD_INTEGRATION_BUSINESS_OBJECTS_START }),
  getBusinessObjectsSuccess: (businessObjects: readonly BusinessObject[]) => ({
    type: ACTION_TYPES.ADD_INTEGRATION_BUSINESS_OBJECTS_SUCCESS,
    businessObjects,
  }),
  startUploadCsv: () => ({ type: ACTION_TYPES.START_UPLOAD_CSV }),
  uploadCsvSuccess: () => ({ type: ACTION_TYPES.UPLOAD_CSV_SUCCESS }),
  /** Also ends a failed load of the business objects. */
  uploadCsvError: () => ({ type: ACTION_TYPES.UPLOAD_CSV_FAIL }),
  cancelCSVParsingStart: () => ({ type: ACTION_TYPES.CANCEL_CSV_PARSING_START }),
  cancelCSVParsingFail: () => ({ type: ACTION_TYPES.CANCEL_CSV_PARSING_FAIL }),
  cancelCSVParsingSuccess: () => ({ type: ACTION_TYPES.CANCEL_CSV_PARSING_SUCCESS }),

  loadCsvImportHistoryStart: () => ({ type: ACTION_TYPES.LOAD_CSV_IMPORT_HISTORY_START }),
  loadCsvImportHistorySuccess: (
    importHistoryResults: readonly CsvImportRecord[],
    importHistoryResultsCount: number,
  ) => ({
    type: ACTION_TYPES.LOAD_CSV_IMPORT_HISTORY_SUCCESS,
    importHistoryResults,
    importHistoryResultsCount,
  }),
  loadCsvImportHistoryFailure: () => ({ type: ACTION_TYPES.LOAD_CSV_IMPORT_HISTORY_FAILURE }),
  loadHistoryInstanceStart: (id: number) => ({ type: ACTION_TYPES.CSV_INSTANCE_START, id }),
  loadHistoryInstanceSuccess: (id: number, instance: CsvImportRecord) => ({
    type: ACTION_TYPES.CSV_INSTANCE_SUCCESS,
    id,
    instance,
  }),
  loadHistoryInstanceFail: (id: number) => ({ type: ACTION_TYPES.CSV_INSTANCE_ERROR, id }),
  sendInvitesStart: () => ({ type: ACTION_TYPES.SEND_INVITES_START }),
  sendInvitesSuccess: (results: unknown) => ({ type: ACTION_TYPES.SEND_INVITES_SUCCESS, results }),
  sendInvitesFailure: () => ({ type: ACTION_TYPES.SEND_INVITES_FAILURE }),

  setCVSSchedulesStart: () => ({ type: ACTION_TYPES.SET_CSV_SCHEDULE_START }),
  setCVSSchedulesError: (error: unknown) => ({ type: ACTION_TYPES.SET_CSV_SCHEDULE_ERROR, error }),
  setCVSSchedulesSuccess: (schedules: readonly CsvImportSchedule[]) => ({
    type: ACTION_TYPES.SET_CSV_SCHEDULE_SUCCESS,
    schedules,
  }),
  updateCVSSchedulesSuccess: (schedule: CsvImportSchedule) => ({
    type: ACTION_TYPES.UPDATE_CSV_SCHEDULE_SUCCESS,
    schedule,
  }),
  setTestCVSSchedulesStart: () => ({ type: ACTION_TYPES.TEST_CSV_SCHEDULE_CONNECTION_START }),
  setTestCVSSchedulesSuccess: () => ({ type: ACTION_TYPES.TEST_CSV_SCHEDULE_CONNECTION_SUCCESS }),
  setTestCVSSchedulesError: () => ({ type: ACTION_TYPES.TEST_CSV_SCHEDULE_CONNECTION_ERROR }),
  setTestCVSSchedulesReset: () => ({ type: ACTION_TYPES.TEST_CSV_SCHEDULE_CONNECTION_RESET }),
  deleteCsvScheduleStart: (scheduleToDelete: CsvImportSchedule) => ({
    type: ACTION_TYPES.DELETE_CSV_SCHEDULE_START,
    scheduleToDelete,
  }),
  deleteCsvScheduleSuccess: () => ({ type: ACTION_TYPES.DELETE_CSV_SCHEDULE_SUCCESS }),
  deleteCsvScheduleFailure: (scheduleToDelete: CsvImportSchedule, error: unknown) => ({
    type: ACTION_TYPES.DELETE_CSV_SCHEDULE_FAILURE,
    scheduleToDelete,
    error,
  }),
};
