import { ACTION_TYPES } from '#/core/actionTypes';
import './genericTableLateRules';
import type { TableRecord } from './records';

/** Some columns have values of their own to choose from; then the field names the column. */
export const genericTableActions = {
  loadGenericTableStart: (tableName: string, field?: string) => ({
    type: ACTION_TYPES.LOAD_GENERIC_TABLE_START,
    tableName,
    field,
  }),
  /** `displayValue` and `realValue` name the fields that people see and that are kept. */
  loadGenericTableSuccess: (
    tableName: string,
    field: string | undefined,
    results: readonly TableRecord[],
    displayValue?: string,
    realValue?: string,
  ) => ({
    type: ACTION_TYPES.LOAD_GENERIC_TABLE_SUCCESS,
    tableName,
    field,
    results,
    displayValue,
    realValue,
  }),
  loadGenericTableFail: (tableName: string, field?: string) => ({
    type: ACTION_TYPES.LOAD_GENERIC_TABLE_FAIL,
    tableName,
    field,
  }),
};
