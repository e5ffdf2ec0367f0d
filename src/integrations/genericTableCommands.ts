import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import type { Command } from '#/core/store/command';
import { genericTableActions } from './genericTableActions';
import type { TableRecord } from './records';

interface TableAnswer {
  readonly records: readonly TableRecord[];
  readonly display?: string;
  readonly real_value?: string;
}

/**
 * Looks for records in a table of the connected service desk, or for the values of one of its columns. What was found
 * before stays beside them; so a late answer does no harm. Gives what this search has found.
 */
export function loadGenericTable(
  tableName = '',
  keyword = '',
  field = '',
  encodedQuery = '',
  preventShowError = false,
): Command<Promise<readonly TableRecord[]>> {
  return async (dispatch, _getState, { APIcall }) => {
    if (!tableName) throw new Error('tableName must be provided');
    dispatch(genericTableActions.loadGenericTableStart(tableName, field));
    const search = field ? 'searchForChoices' : 'search';
    try {
      const { body } = await APIcall.post<TableAnswer>({
        url: apiEndpoints.genPath(`serviceNowIntegration.custom.${search}`),
        data: {
          table_name: tableName,
          ...(keyword && { keyword }),
          ...(field && { field }),
          ...(encodedQuery && { encoded_query: encodedQuery }),
        },
        token: true,
        preventShowError,
      });
      const { records, display, real_value: realValue } = body;
      dispatch(
        genericTableActions.loadGenericTableSuccess(tableName, field, records, display, realValue),
      );
      return records;
    } catch (error) {
      dispatch(genericTableActions.loadGenericTableFail(tableName, field));
      throw error;
    }
  };
}
