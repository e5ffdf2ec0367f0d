import { keepPreviousData } from '@tanstack/react-query';
import { useEffect } from 'react';
import type { ListAnswer } from '#/backend/http/httpTypes';
import { leaveOutNulls } from '#/backend/http/readList';
import { useHistory } from '#/core/routes/routerContext';
import type { LoadState } from '#/core/store/loadState';
import { clampPage } from '#/ui/paging/clampPage';
import { useViewConfigState } from '../../columns/useViewConfigState';
import { readAttribute, type DataDisplayEntry, type LumenoActionEvent } from '../../records';
import type { RowActions, TableProps } from '../../table/tableTypes';
import { usePaginationState } from '../../usePaginationState';
import { useAPIGet } from '../authentication/useAPIGet';
import { useAPISet } from '../authentication/useAPISet';
import { coerceFormValues } from './coerceFormValues';
import type { ListPlace } from './listPlace';
import { readEditedJson } from './readEditedJson';
import { SectionListView, type SectionListViewProps } from './SectionListView';
import { useAddressedFilter } from './useAddressedFilter';

export interface SectionListProps
  extends
    Omit<TableProps<object>, 'actions' | 'data' | 'dataConfig' | 'dataDisplay' | 'onAction'>,
    Pick<SectionListViewProps, 'actions' | 'pageTitle' | 'pageTitleSub'> {
  /** The address of the list on the company's server, with a slash at its end. */
  readonly endpointUrl: string;
  /** All fields that the page knows. `DataDisplayFromOptions` asks the server for them. */
  readonly dataDisplay?: readonly DataDisplayEntry[];
  /** The columns that are shown at first, by attribute. */
  readonly initialDisplayParams?: readonly string[];
  /** The fields in which the search looks. */
  readonly basicSearchParams?: readonly string[];
  readonly rowActions?: RowActions<object>;
  readonly resolveRecordActions?: RowActions<object>['resolveRecordActions'];
}

const NO_FIELDS: readonly DataDisplayEntry[] = [];

/**
 * The records of any list of the server's: searched, paged, edited in their row. "View" leads to a record's own page.
 * It stands inside an `Authentication`.
 *
 * `<SectionList endpointUrl="/api/groups/v0.1/group/" pageTitle="Groups" dataDisplay={FIELDS} basicSearchParams={['name']} />`
 */
export function SectionList({
  endpointUrl,
  dataDisplay = NO_FIELDS,
  initialDisplayParams,
  basicSearchParams,
  uniqueIdAttribute = 'eid',
  ...rest
}: SectionListProps) {
  const history = useHistory();
  const { filter, query } = useAddressedFilter(basicSearchParams);
  const paging = usePaginationState();
  const { currentPage, perPage, setCurrentPage } = paging;
  const columns = useViewConfigState({
    initialSelection: initialDisplayParams
      ? initialDisplayParams.flatMap(
          (name) => dataDisplay.find(({ attribute }) => attribute === name) ?? [],
        )
      : dataDisplay,
  });

  const list = useAPIGet<Partial<ListAnswer<object>> | null>(
    {
      url: endpointUrl,
      query: { ...query, limit: perPage, offset: perPage * (currentPage - 1) },
    },
    { placeholderData: keepPreviousData },
  );
  const change = useAPISet({ url: `${endpointUrl}:id/` });
  const answer = list.data?.data;
  const rows = Array.isArray(answer?.results) ? leaveOutNulls(answer.results) : undefined;
  const count = answer?.count;

  // A new filter, or a colleague, may have taken this page away.
  const lastPage = clampPage(currentPage, count ?? 0, perPage);
  const isGone = !list.isFetching && rows?.length === 0 && Boolean(count) && lastPage < currentPage;
  useEffect(() => {
    if (isGone) setCurrentPage(lastPage);
  }, [isGone, lastPage, setCurrentPage]);

  const handleAction = (event: LumenoActionEvent, record?: object) => {
    if (!record) return undefined;
    const readId = (row: object) => String(readAttribute(row, uniqueIdAttribute));
    const id = readId(record);
    if (event.name === 'view') {
      const { pathname, search } = history.location;
      const from: ListPlace = { listPath: pathname + search };
      history.push(`${pathname.replace(/\/$/, '')}/${encodeURIComponent(id)}`, from);
    }
    if (event.name !== 'edit.save') {
      change.reset();
      return undefined;
    }
    const stored = rows?.find((row) => readId(row) === id);
    const data = readEditedJson(coerceFormValues(record, dataDisplay), stored);
    return change.save({ params: { id }, data }).then(() => list.refetch());
  };
  return (
    <SectionListView
      {...rest}
      filterState={filter}
      paginationState={paging}
      viewConfigState={columns}
      totalRecordCount={count}
      data={rows}
      dataDisplay={dataDisplay}
      uniqueIdAttribute={uniqueIdAttribute}
      state={readLoadState(list, rows !== undefined)}
      onRetry={() => void list.refetch()}
      saveFailure={change.error}
      onAction={handleAction}
    />
  );
}

interface ReadState {
  readonly isError: boolean;
  readonly isPlaceholderData: boolean;
  readonly isPending: boolean;
}

function readLoadState(
  { isError, isPlaceholderData, isPending }: ReadState,
  hasRows: boolean,
): LoadState {
  if (isError) return hasRows ? 'outdated' : 'failed';
  if (isPending || isPlaceholderData) return 'loading';
  return hasRows ? 'ready' : 'failed';
}
