/*
 * Puts a marker after the cards and dispatches `loadCards` when it is reached, as long as a next
 * page is known.
 */
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { NextPageMarker } from '#/ui/movement/NextPageMarker';
import { feedThunks } from '../feedCommands';
import { selectIsSearching } from '../feedSelectors';

/** Loads the next cards as soon as somebody comes near. */
export function NextCards() {
  const dispatch = useAppDispatch();
  const next = useAppSelector(({ todo }) => todo.pagination.next);
  const isLoading = useAppSelector(({ todo }) => todo.isLoading);
  // A failure holds the marker back, or one that stays in view could ask again as soon as
  // `isLoading` falls.
  const hasFailed = useAppSelector(({ todo }) => todo.errorMsg !== '');
  const isSearching = useAppSelector(selectIsSearching);
  if (!next) return null;
  return (
    <NextPageMarker
      key={next}
      isReady={!isLoading && !isSearching && !hasFailed}
      onReach={() => void dispatch(feedThunks.loadCards())}
    />
  );
}
