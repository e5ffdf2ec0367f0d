/*
 * Brings the filters, the saved views and the widgets with article figures together on one page.
 * While the sources and languages to choose from are loading, the inputs are disabled and no
 * widgets are mounted. After that, KBDashboardWidgets gets the figures for the current filters,
 * builds all widgets from them and lets the chosen view pick among these. Refreshing by hand and
 * retrying a failed widget are the same act: both set a new sync time, which is handed down with
 * the filters.
 */
import { useCallback, useMemo, useState } from 'react';
import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import { useHistory } from '#/core/routes/routerContext';
import { useIntl } from '#/i18n/useIntl';
import { ConsolePage } from '#/lumeno/admin/page/ConsolePage';
import { PageTools } from '#/lumeno/admin/page/PageTools';
import { Dashboard } from '#/lumeno/dashboard/Dashboard';
import { LastUpdated } from '#/lumeno/dashboard/LastUpdated';
import { DashboardColumns } from '#/reports/dashboard/page/DashboardColumns';
import { DASHBOARD_VIEW_SETTINGS, type DashboardView } from '#/reports/dashboard/savedViews';
import { useSavedViews } from '#/reports/dashboard/views/useSavedViews';
import { ViewSettings } from '#/reports/dashboard/views/ViewSettings';
import { useWayBackDown } from '#/ui/movement/useWayBackDown';
import type { ArticleLanguage } from './articleFigureCommands';
import type { KBDashboardFilterSet } from './articleFilters';
import { createArticleWidgets } from './articleWidgets';
import { getConfigFromPreset } from './getConfigFromPreset';
import { KBDateRangeInputs } from './KBDateRangeInputs';
import { KBFilters } from './KBFilters';
import { useArticleChoices } from './useArticleChoices';
import { useArticleFigures } from './useArticleFigures';
import { useArticleFilters } from './useArticleFilters';

/** How many of the company's articles the agent suggests, and what becomes of them. The figures lead on to the articles. */
export function KBDashboard() {
  const { formatMessage } = useIntl();
  const { filters, query, change } = useArticleFilters();
  const { isLoading, sources, languages } = useArticleChoices();
  const [syncTime, setSyncTime] = useState(() => new Date());
  // Must stay the same function between renders: as onRetry it is a dependency of the widgets'
  // memo below, and a new one each time would rebuild them on every render.
  const refresh = useCallback(() => setSyncTime(new Date()), []);
  const views = useSavedViews({
    configUrl: apiEndpoints.genPath('qvrConfig.kbDashboardConfig'),
    viewSettingType: DASHBOARD_VIEW_SETTINGS.knowledge.SELECTED_VIEW_SETTINGS,
  });
  useWayBackDown(!isLoading);
  // The inputs say start and end where the filters say startDate and endDate. The onChange below
  // builds the key from the side, 'start' giving 'startDate', and copies the other day along so
  // that it isn't lost.
  const { startDate: start, endDate: end } = filters.dates;
  return (
    <ConsolePage
      title={formatMessage({ id: 'label.knowledge_articles' })}
      sub={views.chosenName}
      actions={
        <>
          <LastUpdated time={syncTime} onRefresh={refresh} />
          <ViewSettings views={views} />
        </>
      }
    >
      <PageTools>
        <KBDateRangeInputs
          value={{ start, end }}
          disabled={isLoading}
          onChange={(side, date) =>
            change(({ dates }) => ({ dates: { ...dates, [`${side}Date`]: date } }))
          }
        />
        <KBFilters
          filters={filters}
          sources={sources}
          languages={languages}
          disabled={isLoading}
          onChange={(changed) => change(() => changed)}
        />
      </PageTools>
      {!isLoading && (
        <KBDashboardWidgets
          filters={filters}
          query={query}
          syncTime={syncTime}
          sources={sources}
          languages={languages}
          view={views.preset}
          onRetry={refresh}
        />
      )}
    </ConsolePage>
  );
}

interface KBDashboardWidgetsProps {
  readonly filters: KBDashboardFilterSet;
  readonly query: ReturnType<typeof useArticleFilters>['query'];
  readonly syncTime: Date;
  readonly sources: readonly string[];
  readonly languages: readonly ArticleLanguage[];
  readonly view: DashboardView | null;
  readonly onRetry: () => void;
}

/**
 * Whatever isn't named here goes to useArticleFigures as one object: filters, syncTime, sources
 * and languages. A prop added later lands there too unless it is taken out by name.
 */
function KBDashboardWidgets({ query, view, onRetry, ...wanted }: KBDashboardWidgetsProps) {
  const intl = useIntl();
  const history = useHistory();
  const figures = useArticleFigures(wanted);
  const widgets = useMemo(
    () => createArticleWidgets(figures, { history, query, onRetry }, intl),
    [figures, history, query, onRetry, intl],
  );
  // Kept apart from the building of the widgets, so that choosing another view only picks anew
  // from those that exist.
  const config = useMemo(() => getConfigFromPreset(view, widgets), [view, widgets]);
  return <Dashboard as={DashboardColumns} config={config} />;
}
