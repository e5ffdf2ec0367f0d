import { useCallback, useEffect, useState } from 'react';
import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import { toastActions } from '#/backend/toasts/toastActions';
import type { Command } from '#/core/store/command';
import { useAppDispatch } from '#/core/store/hooks';
import { useLoad } from '#/core/store/useLoad';
import { formatMessage } from '#/i18n/formatMessage';
import type {
  AutomationIntentCounts,
  AutomationStats,
  AutomationStatusCounts,
} from '../automationFigures';
import { dashboardThunks } from '../dashboardCommands';
import { dateRangeErrors } from '../dashboardDateRange';
import { selectEarliestDashboardDate } from '../dashboardSelectors';
import { toInteractionReportQuery } from '../toInteractionReportQuery';
import type { SourceCounts } from '../widgets/records';
import type { FigureRequest } from './useDashboardFilters';

/** Somebody who chooses several filters wants the figures once. */
const PAUSE = 1000;

/** Brings the figures of the store up to date. Tells since when they are, and whether they still aren't. */
export function useStoreFigures(request: FigureRequest | undefined) {
  const dispatch = useAppDispatch();
  const [askedAt, setAskedAt] = useState<Date>();
  const [loaded, setLoaded] = useState<FigureRequest>();
  useEffect(() => {
    if (!request) return undefined;
    const timer = setTimeout(() => {
      setAskedAt(new Date());
      void dispatch(loadFigures(request)).finally(() => setLoaded(request));
    }, PAUSE);
    return () => clearTimeout(timer);
  }, [dispatch, request]);
  return { askedAt, isLoading: loaded !== request };
}

/** Says why a range can't be asked for, and then asks for nothing. */
function loadFigures({ values, changed: type }: FigureRequest): Command<Promise<void>> {
  return async (dispatch, getState) => {
    const errors = dateRangeErrors({
      startDate: values.start_date,
      endDate: values.end_date,
      deploymentDate: selectEarliestDashboardDate(getState()),
      type,
    });
    for (const id of errors) {
      const title = formatMessage({ id: 'label.error' });
      dispatch(toastActions.error({ title, message: formatMessage({ id }) }));
    }
    if (errors.length === 0)
      await dispatch(dashboardThunks.getData(toInteractionReportQuery(values)));
  };
}

type PageFigure =
  | 'automationByStatus'
  | 'automationStats'
  | 'getTopIntentsDrivingAutomation'
  | 'interactionsBySource';

/** Figures that only this page shows. What was there stays until the next is, or when that fails. */
export function usePageFigures(request: FigureRequest | undefined) {
  return {
    stats: usePageFigure<AutomationStats>('automationStats', request),
    byStatus: usePageFigure<AutomationStatusCounts>('automationByStatus', request),
    intents: usePageFigure<AutomationIntentCounts>('getTopIntentsDrivingAutomation', request),
    sources: usePageFigure<SourceCounts>('interactionsBySource', request),
  };
}

function usePageFigure<Answer extends object>(
  name: PageFigure,
  request: FigureRequest | undefined,
): Answer | undefined {
  const dispatch = useAppDispatch();
  const load = useCallback(
    async () => request && dispatch(fetchFigure<Answer>(name, request)),
    [dispatch, name, request],
  );
  return useLoad(load).answer;
}

function fetchFigure<Answer extends object>(
  name: PageFigure,
  { values }: FigureRequest,
): Command<Promise<Answer | undefined>> {
  return async (_dispatch, _getState, { APIcall }) => {
    const url = apiEndpoints.genPath(`qvrTellwyn.report.${name}`);
    const query = { ...toInteractionReportQuery(values) };
    const { body } = await APIcall.get<Answer | null>({ url, query, token: true });
    return body ?? undefined;
  };
}
