import { useEffect, useRef, useState } from 'react';
import { toastActions } from '#/backend/toasts/toastActions';
import { areValuesEqual } from '#/core/forms/areValuesEqual';
import type { Command } from '#/core/store/command';
import { useAppDispatch } from '#/core/store/hooks';
import { NewestLoad } from '#/core/store/NewestLoad';
import { formatMessage } from '#/i18n/formatMessage';
import { dateRangeErrors } from '#/reports/dashboard/dashboardDateRange';
import { articleFigureThunks as thunks, type ArticleLanguage } from './articleFigureCommands';
import type { KBDashboardFilterSet } from './articleFilters';

export type ArticleFigures = Awaited<ReturnType<ReturnType<typeof loadAll>>>;

interface Wanted {
  readonly filters: KBDashboardFilterSet;
  /** When somebody asked for them, by opening the page or with the button. */
  readonly syncTime: Date;
  readonly sources: readonly string[];
  readonly languages: readonly ArticleLanguage[];
}

/**
 * All figures at once, or none while they are on their way. Other filters load them anew if their days make a period;
 * whoever asks for them anew gets them in any case.
 */
export function useArticleFigures({ filters, syncTime, sources, languages }: Wanted) {
  const dispatch = useAppDispatch();
  const [figures, setFigures] = useState<ArticleFigures>();
  const [loads] = useState(() => new NewestLoad());
  const last = useRef<Pick<Wanted, 'filters' | 'syncTime'>>(undefined);
  useEffect(() => () => loads.drop(), [loads]);
  useEffect(() => {
    const { current: before } = last;
    const isDue = before?.syncTime !== syncTime;
    if (!isDue && areValuesEqual(before.filters, filters)) return;
    const { startDate, endDate } = filters.dates;
    const type = before?.filters.dates.endDate === endDate ? 'start_date' : 'end_date';
    const errors = dateRangeErrors({ startDate, endDate, type });
    if (!isDue && errors.length === 0 && sources.length === 0) return;

    last.current = { filters, syncTime };
    if (isDue || errors.length === 0) {
      setFigures(undefined);
      void loads
        .begin(dispatch(loadAll(filters, languages)))
        .then((found) => found !== 'dropped' && setFigures(found));
      return;
    }
    const title = formatMessage({ id: 'label.error' });
    for (const id of errors) {
      dispatch(toastActions.error({ title, message: formatMessage({ id }) }));
    }
  }, [dispatch, loads, filters, syncTime, sources, languages]);
  return figures ?? NONE;
}

/** They are on their way. */
const NONE: Partial<ArticleFigures> = {};

function loadAll(filters: KBDashboardFilterSet, languages: readonly ArticleLanguage[]) {
  const command = async (dispatch: Parameters<Command>[0]) => {
    const [
      articlesData,
      addedCreatedOverTimeData,
      suggestionsOverTimeData,
      bySourceData,
      byLanguageData,
      top20Data,
      topLeast20Data,
    ] = await Promise.all([
      dispatch(thunks.getArticlesCountersData(filters)),
      dispatch(thunks.getAddedUpdatedOverTimeData(filters)),
      dispatch(thunks.getSuggestedOverTimeData(filters)),
      dispatch(thunks.getPublishedBySourceData(filters)),
      dispatch(thunks.getKbsByLanguageData(filters, languages)),
      dispatch(thunks.getTop20SuggestedData(filters)),
      dispatch(thunks.getLeast20SuggestedData(filters)),
    ]);
    return {
      articlesData,
      addedCreatedOverTimeData,
      suggestionsOverTimeData,
      bySourceData,
      byLanguageData,
      top20Data,
      topLeast20Data,
    };
  };
  return command;
}
