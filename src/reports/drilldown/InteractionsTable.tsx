import { isEqual } from 'es-toolkit/predicate';
import { useCallback, useEffect, useMemo, useState } from 'react';
import { appRoutes } from '#/core/routes/appRoutes';
import { Redirect } from '#/core/routes/Redirect';
import type { RouteViewProps } from '#/core/routes/routeView';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { useLoad } from '#/core/store/useLoad';
import { readQueryText } from '#/core/urls/queryText';
import { useIntl } from '#/i18n/useIntl';
import { ViewConfig } from '#/lumeno/columns/ViewConfig';
import { ConsolePage } from '#/lumeno/admin/page/ConsolePage';
import { RecordList } from '#/lumeno/admin/page/RecordList';
import { Pagination } from '#/lumeno/Pagination';
import { ColumnTruncationControl, useColumnTruncation } from './ColumnTruncationControl';
import { createPager } from './createPager';
import { readDrillDownView, writeDrillDownView, type DrillDownView } from './drillDownAddress';
import { InteractionRows } from './InteractionRows';
import { InteractionsExport } from './InteractionsExport';
import { InteractionsTableFilters } from './InteractionsTableFilters';
import { loadReportData } from './loadReportData';
import { useFilterAttributes } from './useFilterAttributes';
import styles from './InteractionsTable.module.css';
import { useInteractionColumns } from './useInteractionColumns';
import { useKnownConditions } from './useKnownConditions';

type Props = RouteViewProps<'admin.interactionsDashboard.drillDown'>;

/** The interactions behind a figure of the dashboard. The address holds the whole state of the list. */
export function InteractionsTable(props: Props) {
  const { location } = props;
  const view = readDrillDownView(location.search);
  // Whoever comes here begins with the first page.
  const [first] = useState(() => writeDrillDownView({ ...view, paging: undefined }));
  const [hasCome, setCome] = useState(false);
  useEffect(() => {
    // Whoever has pressed a figure at the end of the dashboard begins at the top here.
    document.querySelector('main')?.scrollTo({ top: 0, left: 0, behavior: 'instant' });
  }, []);
  const isAt = (query: string) => isEqual(readQueryText(location.search), readQueryText(query));
  if (!hasCome && isAt(first)) setCome(true);
  const wanted = hasCome ? writeDrillDownView(view) : first;
  return isAt(wanted) ? (
    <InteractionList {...props} />
  ) : (
    <Redirect to={location.pathname + wanted} />
  );
}

function InteractionList({ location, history }: Props) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const { search } = location;
  const view = useMemo(() => readDrillDownView(search), [search]);
  const { attributes, areKnown } = useFilterAttributes(search);
  const asked = useKnownConditions(view, attributes, areKnown);
  const { state, answer, reload } = useLoad(
    useCallback(
      async () => (asked ? await dispatch(loadReportData(asked)) : ('dropped' as const)),
      [dispatch, asked],
    ),
  );
  // The store may hold what stood here at an earlier visit.
  const data = useAppSelector(({ dashboard }) => dashboard.report.data);
  const { count, results = [] } = answer ? data : {};
  const columns = useInteractionColumns();
  const truncateColumns = useColumnTruncation();

  /** Shows the first page of something else. */
  const show = (changes: Partial<DrillDownView>) =>
    history.replace(
      location.pathname + writeDrillDownView({ ...view, paging: undefined, ...changes }),
    );
  const pager = createPager(
    () => readDrillDownView(history.location.search).paging,
    // Whoever turns on before the page is there: the last answer tells the neighbours of another.
    state === 'ready' ? data : {},
    (paging) => show({ paging }),
  );
  const isNarrowed = Boolean(view.keyword) || Object.keys(view.conditions).length > 0;
  return (
    <ConsolePage
      title={formatMessage({ id: 'console.drill_down.title' })}
      sub={formatMessage({ id: 'label.admin_title_interactions' })}
      backTo={appRoutes.genPath('admin.interactionsDashboard')}
    >
      <InteractionsTableFilters
        view={view}
        search={search}
        attributes={attributes}
        onChange={show}
      />
      <div className={styles.list} data-testid="modal_export">
        <Pagination className={styles.pager} state={pager} totalRecordCount={count} />
        <InteractionsExport
          view={view}
          columns={columns.state.currentSelection}
          attributes={attributes}
        />
        <ViewConfig
          options={columns.options}
          state={columns.state}
          data-testid="interactions_config_button"
        />
        <ColumnTruncationControl />
      </div>
      <RecordList
        state={asked ? state : 'loading'}
        onRetry={reload}
        count={count}
        // The pager has said how many there are.
        heard=""
        empty={formatMessage({ id: 'console.drill_down.none' })}
        onReset={isNarrowed ? () => show({ keyword: undefined, conditions: {} }) : undefined}
      >
        <InteractionRows
          interactions={results}
          columns={columns.state.currentSelection}
          truncateColumns={truncateColumns}
        />
      </RecordList>
    </ConsolePage>
  );
}
