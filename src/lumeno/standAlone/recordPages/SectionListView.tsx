import type { LoadState } from '#/core/store/loadState';
import { useIntl } from '#/i18n/useIntl';
import { ConsolePage } from '../../admin/page/ConsolePage';
import { RecordList } from '../../admin/page/RecordList';
import type { ViewConfigState } from '../../columns/useViewConfigState';
import { ViewConfig } from '../../columns/ViewConfig';
import { Pagination } from '../../Pagination';
import type { DataDisplayEntry } from '../../records';
import { Table } from '../../table/Table';
import type { RowActions, TableProps } from '../../table/tableTypes';
import type { PaginationState } from '../../usePaginationState';
import { ActionStack, type StackedAction } from '../ActionStack';
import { Filter } from './filter/Filter';
import type { FilterState } from './filter/useFilterState';
import { SaveFailure } from './SaveFailure';
import styles from './SectionListView.module.css';

export interface SectionListViewProps extends Omit<TableProps<object>, 'actions' | 'dataConfig'> {
  readonly pageTitle?: string;
  readonly pageTitleSub?: string;
  /** The page's own, such as one that leads to a new record. */
  readonly actions?: readonly StackedAction[];
  readonly rowActions?: RowActions<object>;
  readonly resolveRecordActions?: RowActions<object>['resolveRecordActions'];
  readonly filterState: FilterState;
  readonly paginationState: PaginationState;
  readonly viewConfigState: ViewConfigState<DataDisplayEntry>;
  readonly totalRecordCount?: number;
  readonly state: LoadState;
  readonly onRetry: () => void;
  readonly saveFailure: Error | null;
}

export function SectionListView({
  pageTitle,
  pageTitleSub,
  actions,
  rowActions,
  resolveRecordActions,
  filterState,
  paginationState,
  viewConfigState,
  totalRecordCount,
  state,
  onRetry,
  saveFailure,
  dataDisplay = [],
  ...table
}: SectionListViewProps) {
  const { formatMessage } = useIntl();
  const usualActions: RowActions<object> = {
    actionButtonMenuIndex: 1,
    modules: [
      { module: 'button', name: 'view', content: formatMessage({ id: 'label.view' }) },
      { module: 'edit' },
    ],
  };
  const list = (
    <>
      <SaveFailure error={saveFailure} />
      <RecordList
        state={state}
        onRetry={onRetry}
        count={totalRecordCount}
        filters={
          <div className={styles.tools}>
            <Filter state={filterState} />
            {dataDisplay.length > 0 && <ViewConfig options={dataDisplay} state={viewConfigState} />}
          </div>
        }
        empty={
          filterState.isEmptyFilter ? undefined : formatMessage({ id: 'console.list.no_matches' })
        }
        pager={<Pagination as="nav" state={paginationState} totalRecordCount={totalRecordCount} />}
      >
        <Table
          aria-label={pageTitle}
          {...table}
          dataDisplay={viewConfigState.currentSelection}
          actions={{ resolveRecordActions, ...(rowActions ?? usualActions) }}
        />
      </RecordList>
    </>
  );
  if (!pageTitle) return list;
  return (
    <ConsolePage
      title={pageTitle}
      sub={pageTitleSub}
      actions={actions && <ActionStack actions={actions} />}
    >
      {list}
    </ConsolePage>
  );
}
