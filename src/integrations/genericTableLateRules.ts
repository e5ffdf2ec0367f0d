import type { genericTableActions } from './genericTableActions';
import { getTableKey } from './genericTableSelectors';
import { integrationReducer } from './integrationState';

integrationReducer.add<typeof genericTableActions>({
  LOAD_GENERIC_TABLE_START: (state, { tableName, field }) => {
    const key = getTableKey(tableName, field);
    state.genericTableData[key] = { ...state.genericTableData[key], isLoading: true };
  },
  LOAD_GENERIC_TABLE_SUCCESS: (state, { tableName, field, results, displayValue, realValue }) => {
    const key = getTableKey(tableName, field);
    const known = state.genericTableResults[key] ?? [];
    // Each record keeps its first place, and takes what came last.
    const records = new Map([...known, ...results].map((record) => [record.sys_id, record]));
    return {
      ...state,
      genericTableData: {
        ...state.genericTableData,
        [key]: { displayValue, isLoading: false, realValue },
      },
      genericTableResults: { ...state.genericTableResults, [key]: [...records.values()] },
    };
  },
  LOAD_GENERIC_TABLE_FAIL: (state, { tableName, field }) => {
    const key = getTableKey(tableName, field);
    state.genericTableData[key] = { ...state.genericTableData[key], isLoading: false };
  },
});
