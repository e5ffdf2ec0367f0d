import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import { forChanges } from '#/backend/http/forChanges';
import type { ListAnswer } from '#/backend/http/httpTypes';
import { readList } from '#/backend/http/readList';
import { readRecord } from '#/backend/http/readRecord';
import type { Command } from '#/core/store/command';
import { NewestLoad } from '#/core/store/NewestLoad';
import { formatMessage } from '#/i18n/formatMessage';
import { getExistingEmployeeWorkflowEID } from '#/workflow/existingEmployee';
import { workflowStartThunks } from '#/workflow/workflowStartCommands';
import { csvActions } from './csvActions';
import type { CsvImportRecord } from './records';

const shownPage = new NewestLoad();

/** Lists that were imported before, and the people who came with them. Whoever asks tells of a failure. */
export const csvHistoryThunks = {
  loadHistory:
    ({ limit, offset }: Record<'limit' | 'offset', number>): Command<Promise<'dropped' | void>> =>
    async (dispatch, _getState, { APIcall }) => {
      dispatch(csvActions.loadCsvImportHistoryStart());
      try {
        const answer = await shownPage.begin(
          APIcall.get<ListAnswer<CsvImportRecord>>({
            url: apiEndpoints.genPath('qvrCSV.csvfile'),
            query: { limit, offset, order_by: '-sys_date_created' },
            token: true,
            preventShowError: true,
          }),
        );
        if (answer === 'dropped') return answer;
        const { results, count } = readList(answer);
        dispatch(csvActions.loadCsvImportHistorySuccess(results, count ?? 0));
      } catch (error) {
        dispatch(csvActions.loadCsvImportHistoryFailure());
        throw error;
      }
    },

  loadHistoryInstance:
    (csvId: number): Command<Promise<void>> =>
    async (dispatch, _getState, { APIcall }) => {
      dispatch(csvActions.loadHistoryInstanceStart(csvId));
      try {
        const url = apiEndpoints.genPath('qvrCSV.csvfile.csvId', { csvId });
        const answer = await APIcall.get<CsvImportRecord>({
          url,
          token: true,
          preventShowError: true,
        });
        dispatch(csvActions.loadHistoryInstanceSuccess(csvId, readRecord(answer)));
      } catch (error) {
        dispatch(csvActions.loadHistoryInstanceFail(csvId));
        throw error;
      }
    },

  /** Writes to everybody who works here already and hasn't begun yet. */
  sendInvites:
    (): Command<Promise<unknown>> =>
    async (dispatch, getState, { APIcall }) => {
      dispatch(csvActions.sendInvitesStart());
      try {
        const eid = getExistingEmployeeWorkflowEID(getState());
        if (!eid) throw new Error(formatMessage({ id: 'console.csv.no_invite_workflow' }));
        const workflowID = await dispatch(workflowStartThunks.mapEIDToID(eid));
        const { body } = await forChanges(APIcall).post({
          url: apiEndpoints.genPath('workflow.workflows.instance.sendNotification', { workflowID }),
          token: true,
          preventShowError: true,
        });
        dispatch(csvActions.sendInvitesSuccess(body));
        return body;
      } catch (error) {
        dispatch(csvActions.sendInvitesFailure());
        throw error;
      }
    },
};
