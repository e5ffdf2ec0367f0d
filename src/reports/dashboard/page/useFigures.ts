import { useCallback, useEffect, useRef, useState } from 'react';
import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import { forExtras } from '#/backend/http/forExtras';
import { toastActions } from '#/backend/toasts/toastActions';
import type { Command } from '#/core/store/command';
import { useAppDispatch } from '#/core/store/hooks';
import type { LoadState } from '#/core/store/loadState';
import { passOver } from '#/core/store/passOver';
import { useLoad } from '#/core/store/useLoad';
import { fitShape } from '#/core/utilities/fitShape';
import { formatMessage } from '#/i18n/formatMessage';
import type {
  AutomationIntentCounts,
  AutomationStats,
  AutomationStatusCounts,
} from '../automationFigures';
import { dashboardThunks } from '../dashboardCommands';
import { dateRangeErrors } from '../dashboardDateRange';
import { selectEarliestDashboardDate } from '../dashboardSelectors';
import type { StoreFigure } from '../figureCommands';
import { toInteractionReportQuery } from '../toInteractionReportQuery';
import type { SourceCounts } from '../widgets/records';
import type { FigureRequest } from './useDashboardFilters';

/** Somebody who chooses several filters wants the figures once. */
const PAUSE = 1000;

type PageFigure =
  | 'automationByStatus'
  | 'automationStats'
  | 'getTopIntentsDrivingAutomation'
  | 'interactionsBySource';

export type DashboardFigure = PageFigure | StoreFigure;

interface Ending {
  readonly request: FigureRequest;
  readonly hasCome: boolean;
  /** What the figure that is there was asked for. */
  readonly shown?: FigureRequest['values'];
}

type Note = (request: FigureRequest, figure: DashboardFigure, hasCome: boolean) => void;

/**
 * All figures, and how each of them stands: those of an older question stay in sight until the next are there, but must not
 * pass for them.
 */
export function useFigures(request: FigureRequest | undefined) {
  const [endings, setEndings] = useState<Partial<Record<DashboardFigure, Ending>>>({});
  const newest = useRef(request);
  useEffect(() => {
    newest.current = request;
  }, [request]);
  const note = useCallback<Note>((asked, figure, hasCome) => {
    if (asked !== newest.current) return;
    setEndings((known) => {
      const shown = hasCome ? asked.values : known[figure]?.shown;
      return { ...known, [figure]: { request: asked, hasCome, shown } };
    });
  }, []);
  const { askedAt, refused } = useStoreFigures(request, note);
  const answers = {
    stats: usePageFigure<AutomationStats>('automationStats', request, note),
    byStatus: usePageFigure<AutomationStatusCounts>('automationByStatus', request, note),
    intents: usePageFigure<AutomationIntentCounts>('getTopIntentsDrivingAutomation', request, note),
    sources: usePageFigure<SourceCounts>('interactionsBySource', request, note),
  };
  const getState = useCallback(
    (figure: DashboardFigure): LoadState => {
      const { [figure]: ending } = endings;
      if (!request) return 'loading';
      if (ending?.request !== request) return refused === request ? 'ready' : 'loading';
      if (ending.hasCome) return 'ready';
      return ending.shown === request.values ? 'outdated' : 'failed';
    },
    [endings, refused, request],
  );
  return { ...answers, askedAt, getState };
}

/** Brings the figures of the store up to date, and tells since when they are. */
function useStoreFigures(request: FigureRequest | undefined, note: Note) {
  const dispatch = useAppDispatch();
  const [askedAt, setAskedAt] = useState<Date>();
  const [refused, setRefused] = useState<FigureRequest>();
  useEffect(() => {
    if (!request) return undefined;
    const timer = setTimeout(() => {
      setAskedAt(new Date());
      if (dispatch(checkRange(request))) {
        const query = toInteractionReportQuery(request.values);
        const load = dashboardThunks.getData(query, (...ending) => note(request, ...ending));
        void dispatch(load);
      } else setRefused(request);
    }, PAUSE);
    return () => clearTimeout(timer);
  }, [dispatch, note, request]);
  return { askedAt, refused };
}

/** Whether a range can be asked for. Says why it can't. */
export function checkRange({ values, changed: type }: FigureRequest): Command<boolean> {
  return (dispatch, getState) => {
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
    return errors.length === 0;
  };
}

/** A figure that only this page shows. What was there stays until the next is. */
function usePageFigure<Answer extends object>(
  name: PageFigure,
  request: FigureRequest | undefined,
  note: Note,
): Answer | undefined {
  const dispatch = useAppDispatch();
  const load = useCallback(async () => {
    if (!request) return 'dropped' as const;
    const answer = await dispatch(fetchFigure<Answer>(name, request)).catch(passOver);
    note(request, name, answer !== undefined);
    return answer ?? ('dropped' as const);
  }, [dispatch, name, note, request]);
  return useLoad(load).answer;
}

function fetchFigure<Answer extends object>(
  name: PageFigure,
  { values }: FigureRequest,
): Command<Promise<Answer | undefined>> {
  return async (_dispatch, _getState, { APIcall }) => {
    const url = apiEndpoints.genPath(`qvrTellwyn.report.${name}`);
    const query = { ...toInteractionReportQuery(values) };
    const { body } = await forExtras(APIcall).get<Answer | null>({ url, query, token: true });
    return fitShape(body, { results: [{}] }) ?? undefined;
  };
}
