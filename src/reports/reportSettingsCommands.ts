import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import { forExtras } from '#/backend/http/forExtras';
import type { Command } from '#/core/store/command';
import { formatMessage } from '#/i18n/formatMessage';
import { reportActions } from './reportActions';

interface Setting {
  readonly value?: unknown;
}

/** What the company has set for its reports. The dashboard needs no more of them. */
export const reportSettingsThunks = {
  /** What one answered call saves: `adminReports.callCost`. Rejects once where nobody has set it, and assumes 1 from then on. */
  getCallCost:
    (): Command<Promise<number>> =>
    async (dispatch, getState, { APIcall }) => {
      const { callCost } = getState().adminReports;
      if (callCost !== null) return callCost;
      const url = apiEndpoints.genPath('qvrConfig.deflectedCallCost');
      const { body } = await forExtras(APIcall).get<Setting>({ url, token: true });
      const value = Number(body?.value);
      if (!value) {
        const error = new Error(formatMessage({ id: 'console.reports.no_call_cost' }));
        dispatch(reportActions.loadDataError(error));
        dispatch(reportActions.getCallCostSuccess(1));
        throw error;
      }
      dispatch(reportActions.getCallCostSuccess(value));
      return value;
    },

  /** Since when the company has had its agent: `adminReports.deploymentDate`. Nobody hears of a failure. */
  loadFirstDeploymentDate:
    (): Command<Promise<void>> =>
    async (dispatch, _getState, { APIcall }) => {
      const url = apiEndpoints.genPath('qvrConfig.firstDeploymentTime');
      dispatch(reportActions.getDeploymentDateStart());
      try {
        const call = { url, token: true, preventShowError: true };
        const { body } = await forExtras(APIcall).get<Setting>(call);
        const date = typeof body?.value === 'string' ? body.value : '';
        dispatch(reportActions.getDeploymentDateSuccess(date));
      } catch (error) {
        dispatch(reportActions.getDeploymentDateFail());
        throw error;
      }
    },
};
