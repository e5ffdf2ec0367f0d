import type { genericTableActions } from './genericTableActions';
import { getTableKey } from './genericTableSelectors';
import { integrationReducer } from './integrationState';
import { mergeTableRecords } from './mergeTableRecords';

integrationReducer.add<typeof genericTableActions>({
  LOAD_GENERIC_TABLE_START: (state, { tableName, field }) => {
    const key = getTableKey(tableName, field);
    state.genericTableData[key] = { ...state.genericTableData[key], isLoading: true };
  },
  LOAD_GENERIC_TABLE_SUCCESS: (state, { tableName, field, results, displayValue, realValue }) => {
    const key = getTableKey(tableName, field);
    const records = mergeTableRecords(state.genericTableResults[key] ?? [], results);
    return {
      ...state,
      genericTableData: {
        ...state.genericTableData,
        [key]: { displayValue, isLoading: false, realValue },
      },
      genericTableResults: { ...state.genericTableResults, [key]: records },
    };
  },
  LOAD_GENERIC_TABLE_FAIL: (state, { tableName, field }) => {
    const key = getTableKey(tableName, field);
    state.genericTableData[key] = { ...state.genericTableData[key], isLoading: false };
  },
});
