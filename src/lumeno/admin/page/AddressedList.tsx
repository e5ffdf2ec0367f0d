import { Redirect } from '#/core/routes/Redirect';
import { useIntl } from '#/i18n/useIntl';
import { useWayBackDown } from '#/ui/movement/useWayBackDown';
import { clampPage, countPages } from '#/ui/paging/clampPage';
import { PageLinks } from '#/ui/paging/PageLinks';
import {
  PerPagePagination,
  type PageChoice,
  type PerPagePaginationProps,
} from '#/ui/paging/PerPagePagination';
import { RecordList, type RecordListProps } from './RecordList';
import type { SearchFieldProps } from './SearchField';
import type { ListAddress } from './useListAddress';

interface AddressedListProps extends Omit<RecordListProps, 'heard' | 'pager' | 'search'> {
  readonly address: ListAddress;
  /** Searches while somebody types. `choice` is what the address calls it, if not "search". */
  readonly search?: Pick<SearchFieldProps, 'label' | 'wait'> & { readonly choice?: string };
  /** Where people choose how many rows a page has: what the rows are called, and which sizes there are. */
  readonly pager?: Omit<PerPagePaginationProps, 'as' | 'onPaginationChange'>;
}

/**
 * A `RecordList` whose page and search stand in the address, so that a reload, a link and Back find them. Whoever comes
 * back from a record finds its row again. A page that is gone leads to the last one.
 *
 * `<AddressedList address={address} state={state} onRetry={reload} count={answer?.count} search={{}}><Table data={answer?.results} ... /></AddressedList>`
 */
export function AddressedList({
  address,
  state,
  count,
  search,
  pager,
  children,
  ...rest
}: AddressedListProps) {
  const { formatMessage } = useIntl();
  const { afterResize, change, choices, genPath, page } = address;
  useWayBackDown(state === 'ready');
  const total = count ?? 0;
  const { choice = 'search', ...field } = search ?? {};
  const { currentPage = page, itemsPerPageLimit: limit = address.paging.limit } = pager ?? {};

  const lastPage = clampPage(page, total, address.paging.limit);
  const isGone = state === 'ready' && count != null && lastPage < page;
  const turnTo = (next: PageChoice) => {
    const isFirst = next.limit !== limit && afterResize === 'first page';
    change({ limit: next.limit }, isFirst ? 1 : clampPage(next.page, total, next.limit));
  };
  const first = limit * (currentPage - 1) + 1;
  return (
    <>
      {isGone && <Redirect to={genPath({}, lastPage)} />}
      <RecordList
        onReset={address.reset}
        {...rest}
        state={isGone ? 'loading' : state}
        count={count}
        search={
          search && {
            ...field,
            value: choices[choice] ?? '',
            onSearch: (text) => change({ [choice]: text || undefined }),
          }
        }
        heard={formatMessage(
          { id: 'ui.pager.shown_of' },
          { first, last: Math.min(first + limit - 1, total), count: total },
        )}
        pager={
          !afterResize && (
            <PageLinks
              currentPage={page}
              numberPages={countPages(total, limit)}
              genPath={(to) => genPath({}, to)}
              replace={address.steps === 'replace'}
            />
          )
        }
      >
        {afterResize ? (
          <PerPagePagination
            {...pager}
            recordCount={total}
            currentPage={currentPage}
            itemsPerPageLimit={limit}
            isLoading={state === 'loading'}
            onPaginationChange={turnTo}
          >
            {children}
          </PerPagePagination>
        ) : (
          children
        )}
      </RecordList>
    </>
  );
}
