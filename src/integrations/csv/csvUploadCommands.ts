import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import { fetchList } from '#/backend/http/fetchList';
import { fetchWholeList } from '#/backend/http/fetchWholeList';
import { forChanges } from '#/backend/http/forChanges';
import { forExtras } from '#/backend/http/forExtras';
import type { HttpResponse } from '#/backend/http/httpTypes';
import { addCreated } from '#/backend/http/partlyCreated';
import type { Command } from '#/core/store/command';
import { csvActions } from './csvActions';
import { toUtf8 } from './fileEncoding';
import type { CsvUploadResultEntry } from './formatCSVResponse';
import type { BusinessObject } from './records';

/** Lists that somebody hands over as a file. Whoever asks says how it went, also when a call has failed. */
export const csvUploadThunks = {
  /** A company without this integration has none. */
  loadBusinessObjectList:
    (): Command<Promise<void>> =>
    async (dispatch, _getState, { APIcall }) => {
      dispatch(csvActions.startGetBusinessObjects());
      try {
        const { results } = await fetchList<{ readonly id?: number; readonly eid: string }>(
          forExtras(APIcall),
          {
            url: apiEndpoints.genPath('qvrIntegration.integrations'),
            query: { qvr_filters: 'identifier__EQ=customer_data_integration' },
            token: true,
            preventShowError: true,
          },
        );
        const [integration] = results;
        if (!integration?.id) {
          dispatch(csvActions.uploadCsvError());
          return;
        }
        const objects = await fetchWholeList<BusinessObject>(forExtras(APIcall), {
          url: apiEndpoints.genPath('qvrIntegration.integrations.instance.business_objects', {
            integrationEID: integration.eid,
          }),
          token: true,
          preventShowError: true,
        });
        if (objects !== 'dropped') dispatch(csvActions.getBusinessObjectsSuccess(objects));
      } catch (error) {
        dispatch(csvActions.uploadCsvError());
        throw error;
      }
    },

  /** Stores the file, then has the server read it. What it has read so far stands in the history. */
  uploadCSVFile:
    (file: File, businessObject: number): Command<Promise<readonly CsvUploadResultEntry[]>> =>
    async (dispatch, _getState, { APIcall }) => {
      dispatch(csvActions.startUploadCsv());
      const post = (url: string, data: FormData) =>
        forChanges(APIcall).post<StoredFile | null>({
          url,
          data,
          token: true,
          preventShowError: true,
        });
      try {
        const stored = await post(
          apiEndpoints.genPath('qvrCSV.csvfile'),
          createForm(businessObject, await toUtf8(file)),
        );
        const invitesImportId = stored.body?.id;
        if (!invitesImportId) throw new Error('No response');
        const parsed = await post(
          apiEndpoints.genPath('qvrCSV.csvfile.instance.parseCSV', { invitesImportId }),
          createForm(businessObject),
        ).catch((error: unknown) => {
          throw addCreated(error, stored.body ?? undefined);
        });
        dispatch(csvActions.uploadCsvSuccess());
        return [stored, parsed].map((results) => ({ type: 'success', results }));
      } catch (error) {
        dispatch(csvActions.uploadCsvError());
        throw error;
      }
    },

  /** Gives what the server says to it. */
  cancelCSVParsing:
    (csvId?: number): Command<Promise<HttpResponse<{ readonly result?: string }>>> =>
    async (dispatch, _getState, { APIcall }) => {
      if (!csvId) throw new Error('No CSV ID');
      dispatch(csvActions.cancelCSVParsingStart());
      const data = new FormData();
      data.append('parse_status', 'CANCELED');
      try {
        const answer = await forChanges(APIcall).post<{ readonly result?: string }>({
          url: apiEndpoints.genPath('qvrCSV.csvfile.csvId.changeParseStatus', { csvId }),
          data,
          token: true,
          preventShowError: true,
        });
        dispatch(csvActions.cancelCSVParsingSuccess());
        return answer;
      } catch (error) {
        dispatch(csvActions.cancelCSVParsingFail());
        throw error;
      }
    },
};

interface StoredFile {
  readonly id?: number;
  readonly eid?: string;
}

function createForm(businessObject: number, file?: File): FormData {
  const data = new FormData();
  if (file) data.append('csv_file', file, file.name);
  data.append('sys_custom_fields', '{}');
  data.append('business_object', String(businessObject));
  return data;
}
