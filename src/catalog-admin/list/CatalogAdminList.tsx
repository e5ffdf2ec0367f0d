/*
 * Joins a catalog list from `useCatalogList` to the shared `AddressedList`. Two paths lead out of
 * it: typed text goes through `search` into the store, while status and order go through
 * `address.change` into the address. The component holds no state of its own, so a choice shows
 * once `list` comes back changed. Callers supply the cards as `children`, which are drawn except
 * during the first load.
 */
import type { ReactNode } from 'react';
import { PRODUCT_SORT_ORDERS } from '#/catalog/records';
import type { MessageId } from '#/i18n/messageIds';
import { useIntl } from '#/i18n/useIntl';
import { CatalogGrid } from '#/lumeno/admin/CatalogGrid';
import { CatalogGridItem } from '#/lumeno/admin/CatalogGridItem';
import { AddressedList } from '#/lumeno/admin/page/AddressedList';
import { ListChoice } from '#/lumeno/admin/page/ListChoice';
import { Button } from '#/ui/kit/Button';
import { LOADING_PLACEHOLDERS } from '#/ui/lists/loadingPlaceholders';
import { STATUS_WORDS } from './statusWords';
import type { CatalogList } from './useCatalogList';

interface CatalogAdminListProps {
  readonly list: CatalogList;
  /** What the records are called, for whoever can't see them. */
  readonly label: string;
  /** Whether people choose between drafts, published records and others. */
  readonly hasStatuses?: boolean;
  /** Further choices, before those that all lists have. */
  readonly filters?: ReactNode;
  /** A `CatalogGridItem` for each record. */
  readonly children?: ReactNode;
}

const ORDERS: Readonly<Record<string, MessageId>> = {
  [PRODUCT_SORT_ORDERS.NEGATIVE_SYS_DATE_CREATED]: 'label.date_added_newest',
  [PRODUCT_SORT_ORDERS.SYS_DATE_CREATED]: 'label.date_added_oldest',
  [PRODUCT_SORT_ORDERS.NAME]: 'label.product_A_Z',
  [PRODUCT_SORT_ORDERS.NEGATIVE_NAME]: 'label.product_Z_A',
};

/**
 * The wait before typed text reaches `search`. A changed term makes `useCatalogList` load again,
 * so without a pause typing would send many requests.
 */
const TYPING_PAUSE = 500;

/** Draws what `useCatalogList` has: search, filters, cards and pages. */
export function CatalogAdminList({
  list: { address, answer, reload, search, state, term },
  label,
  hasStatuses = false,
  filters,
  children,
}: CatalogAdminListProps) {
  const { formatMessage } = useIntl();
  // Placeholders show only while there is no answer at all. Once `answer` is there, a further load
  // leaves the cards in place.
  const isFirstLoad = state === 'loading' && !answer;
  const { page, choices, paging } = address;
  // What is searched for doesn't stand in the address.
  const searched = {
    ...address,
    choices: { search: term },
    // `AddressedList` believes it changes the address, but only the `search` choice is taken out
    // and sent to the store. A missing one becomes '', which clears the term.
    change: ({ search: text = '' }: Parameters<typeof address.change>[0]) => search(String(text)),
  };
  // The term and the address are kept apart, so both must be cleared. `address.reset` may be
  // undefined, in which case the button appears for the term alone.
  const reset = () => {
    search('');
    address.reset?.();
  };
  // Goes to the real `address`, not to `searched`, whose `change` would drop everything but the
  // search text. For the status, "all" is '' in the list and is passed as undefined, which
  // `CatalogQuery` reads as no filter.
  const choose = (name: string, value: string | undefined) =>
    address.change({ [name]: value }, page);
  return (
    <AddressedList
      address={searched}
      state={state}
      onRetry={reload}
      onReset={undefined}
      // The cards that hold the place of the first ones have no pages.
      count={isFirstLoad ? 1 : answer?.count}
      search={{ wait: TYPING_PAUSE }}
      filters={
        <>
          {filters}
          {hasStatuses && (
            <ListChoice
              label={formatMessage({ id: 'label.show' })}
              options={{ '': 'label.all', ...STATUS_WORDS }}
              value={choices.status ?? ''}
              onChange={(status) => choose('status', status || undefined)}
            />
          )}
          <ListChoice
            label={formatMessage({ id: 'label.sort_by' })}
            options={ORDERS}
            value={paging.orderBy ?? ''}
            onChange={(order) => choose('orderBy', order)}
          />
        </>
      }
      empty={
        <>
          {formatMessage({ id: 'message.no_items_matching' })}
          {(term || address.reset) && (
            <Button basic onClick={reset}>
              {formatMessage({ id: 'console.list.reset' })}
            </Button>
          )}
        </>
      }
    >
      <CatalogGrid aria-label={label}>
        {isFirstLoad
          ? LOADING_PLACEHOLDERS.PLACEHOLDER_CATALOG_ITEMS.map(({ description, id, name }) => (
              <CatalogGridItem key={id} isLoading header={name} description={description} />
            ))
          : children}
      </CatalogGrid>
    </AddressedList>
  );
}
