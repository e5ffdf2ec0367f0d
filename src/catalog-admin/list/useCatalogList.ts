import type { Location } from 'history';
import { useCallback, useLayoutEffect, useState } from 'react';
import type { ListAnswer } from '#/backend/http/httpTypes';
import { PRODUCT_SORT_ORDERS } from '#/catalog/records';
import type { Command } from '#/core/store/command';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { useLoad } from '#/core/store/useLoad';
import { useListAddress } from '#/lumeno/admin/page/useListAddress';
import { adminSearchActions } from '../adminSearchActions';
import type { AdminSearchContext } from '../adminSearchState';

/** What a list of the catalog's administration asks for. */
export interface CatalogQuery {
  readonly page: number;
  readonly limit: number;
  readonly term: string;
  readonly order: string;
  /** Nothing stands for all. */
  readonly status?: string;
  /** Also what the company has copied already. */
  readonly isOwnedIncluded: boolean;
}

interface CatalogListOptions<Row> {
  /** Which list it is: each remembers what was searched for. */
  readonly context: AdminSearchContext;
  readonly location: Pick<Location, 'pathname' | 'search'>;
  /** The page that the path names. */
  readonly page?: string;
  readonly perPage: number;
  readonly genPath: (page: number) => string;
  /** Keep it in a `useCallback`. */
  readonly load: (query: CatalogQuery) => Command<Promise<ListAnswer<Row> | 'dropped'>>;
}

export type CatalogList = Omit<ReturnType<typeof useCatalogList>, 'answer'> & {
  readonly answer?: ListAnswer<unknown>;
};

/**
 * One of the four lists in which the catalog is kept. Page, order and filters stand in the address; what was typed stands
 * in the store alone, and is there again for whoever comes back from a record. `CatalogAdminList` draws it.
 */
export function useCatalogList<Row>({
  context,
  location,
  page: pathPage,
  perPage,
  genPath,
  load,
}: CatalogListOptions<Row>) {
  const dispatch = useAppDispatch();
  const [term, setTerm] = useSearchTerm(context);
  const address = useListAddress(location, {
    perPage,
    pathPage,
    genPath,
    usualOrder: PRODUCT_SORT_ORDERS.NEGATIVE_SYS_DATE_CREATED,
  });
  const { page, choices, paging } = address;
  const { status, incOwned } = choices;
  const { limit, orderBy: order = '' } = paging;
  const { state, answer, reload } = useLoad(
    useCallback(
      () =>
        dispatch(load({ page, limit, term, order, status, isOwnedIncluded: Boolean(incOwned) })),
      [dispatch, load, page, limit, term, order, status, incOwned],
    ),
  );

  const search = (text: string) => {
    setTerm(text);
    // Another search begins on its first page, with the same filters.
    if (page !== 1) address.change({});
  };
  return { address, term, search, state, answer, reload };
}

function useSearchTerm(context: AdminSearchContext) {
  const dispatch = useAppDispatch();
  const { url, [context]: kept } = useAppSelector(({ adminSearch }) => adminSearch);
  // Whoever comes back from a record finds what they had typed; for all others the list begins anew.
  const [isOpen, setOpen] = useState(url !== '');
  useLayoutEffect(() => {
    if (!isOpen) dispatch(adminSearchActions.setSearchTerm(context, ''));
    dispatch(adminSearchActions.setUrl(''));
    setOpen(true);
  }, [dispatch, context, isOpen]);
  const setTerm = (term: string) => dispatch(adminSearchActions.setSearchTerm(context, term));
  return [isOpen ? kept : '', setTerm] as const;
}
