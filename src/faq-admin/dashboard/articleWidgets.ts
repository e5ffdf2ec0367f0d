/*
 * Builds the dashboard's widgets from whatever figures have arrived, together with what a click on
 * them does. A slice of a pie leads to the table of articles, narrowed to that slice on top of the
 * dashboard's own filters; a row of a list leads to its article. Each widget carries a
 * uiconfigname, by which a view can choose it afterwards. The last step marks the widgets whose
 * figure is null as failed and gives them the retry.
 */
import type { History } from 'history';
import { appRoutes } from '#/core/routes/appRoutes';
import { Link } from '#/core/routes/Link';
import type { AddressQuery } from '#/core/urls/queryText';
import type { ViewIntl } from '#/i18n/useIntl';
import { CHART_DEFAULTS } from '#/lumeno/dashboard/charts/chartSettings';
import type { DataRow } from '#/lumeno/dashboard/records';
import { sumField } from '#/reports/dashboard/widgets/sums';
import {
  listWidget,
  pieWidget,
  statsWidget,
  type WidgetClick,
} from '#/reports/dashboard/widgets/widgetBuilders';
import { dashboardConstants } from './dashboardConstants';
import type { NamedWidget } from './getConfigFromPreset';
import { getDrillDownLink } from './getDrillDownLink';
import type { ArticleFigures } from './useArticleFigures';

const NAMES = dashboardConstants.UI_CONFIG_NAME;

interface WidgetTools {
  readonly history: History;
  /** Of the dashboard's address: its filters go along to the table. */
  readonly query: AddressQuery;
  /** Asks for all figures anew. */
  readonly onRetry: () => void;
}

/**
 * The figures about articles, in the order in which they stand without a view. Those that are absent are on their way; null
 * ones could not be loaded.
 */
export function createArticleWidgets(
  figures: Partial<ArticleFigures>,
  { history, query, onRetry }: WidgetTools,
  { formatMessage }: ViewIntl,
): readonly NamedWidget[] {
  const table = appRoutes.genPath('admin.knowledgeArticles.table');
  // The clicked value is spread last and so replaces the dashboard's own: with sources 'wiki,desk'
  // in the address, a click on 'wiki' opens the table for 'wiki' alone, and the other filters
  // stay.
  const openTable = (narrowed: AddressQuery) =>
    history.push(table + getDrillDownLink({ ...query, ...narrowed }));
  const openArticle = ({ key: id }: DataRow) =>
    history.push(appRoutes.genPath('admin.knowledgeArticles.detail', { id: String(id) }));
  const title = formatMessage({ id: 'label.title' });
  const count = formatMessage({ id: 'console.dashboard.count' });
  // Shared by both lists. The keys must match the fields of the rows, which are title and count.
  const list = {
    keys: ['title', 'count'],
    header: { labels: { title, count } },
    action: openArticle,
  };
  const overTime = {
    widget: 'line',
    axisBottomLabel: formatMessage({ id: 'console.dashboard.week_ending' }),
    axisLeftLabel: count,
    colors: CHART_DEFAULTS.colors,
    enableSlices: 'x',
  };
  const widgets: readonly NamedWidget[] = [
    {
      ...statsWidget(figures.articlesData, formatMessage({ id: 'console.kb.articles' }), [
        { content: formatMessage({ id: 'console.kb.view_all' }), as: Link, to: table },
      ]),
      uiconfigname: NAMES.ARTICLES_STATS_WIDGET,
    },
    {
      ...overTime,
      uiconfigname: NAMES.KBS_ADDED_UPDATED_OVERTIME,
      title: formatMessage({ id: 'console.kb.added_updated' }),
      data: figures.addedCreatedOverTimeData,
    },
    {
      ...overTime,
      uiconfigname: NAMES.KBS_SUGGESTED_OVERTIME,
      title: formatMessage({ id: 'console.kb.suggestions' }),
      data: figures.suggestionsOverTimeData,
    },
    {
      ...pieWidget({
        title: formatMessage({ id: 'console.kb.by_source' }),
        data: figures.bySourceData,
        // Reads id, which for sources is the raw name that the filter needs; the label has its
        // capitals changed.
        actionHandler: (click) => openTable({ sources: readSlice(click, 'id') }),
      }),
      uiconfigname: NAMES.PUBLISHED_BY_SOURCE,
    },
    {
      ...listWidget({
        ...list,
        title: formatMessage({ id: 'console.kb.top_suggested' }),
        data: figures.top20Data,
        footer: { data: { count: { value: sumField(figures.top20Data ?? undefined, 'count') } } },
      }),
      uiconfigname: NAMES.TOP_SUGGESTED,
    },
    {
      ...listWidget({
        ...list,
        title: formatMessage({ id: 'console.kb.least_suggested' }),
        data: figures.topLeast20Data,
      }),
      uiconfigname: NAMES.LEAST_SUGGESTED,
    },
    {
      ...pieWidget({
        title: formatMessage({ id: 'console.kb.by_language' }),
        data: figures.byLanguageData,
        // Reads key and not id, since for languages the id is the name to show and the key is the
        // code.
        actionHandler: (click) => openTable({ languages: readSlice(click, 'key') }),
      }),
      uiconfigname: NAMES.KBS_BY_LANGUAGE,
    },
  ];
  // Compares with null strictly: undefined means that the figure is still on its way, and a looser
  // check would show a failure during each first load.
  return widgets.map((widget) =>
    widget.data === null ? { ...widget, state: 'failed', onRetry } : widget,
  );
}

/** Null for the articles without any. */
function readSlice({ data }: WidgetClick, field: 'id' | 'key'): string | null {
  // Articles without a source or language have '' here. As null they reach the link as a search
  // for empty values, where sources: null gives operator_origin_name_id=isNull.
  return (data as Readonly<Record<typeof field, string>>)[field] || null;
}
