import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { useIntl } from '#/i18n/useIntl';
import { Button } from '#/ui/kit/Button';
import { Loader } from '#/ui/kit/Loader';
import { NextPageMarker } from '#/ui/movement/NextPageMarker';
import { feedThunks } from '../feedCommands';
import { selectIsSearching } from '../feedSelectors';
import styles from './TodoFeed.module.css';

/** Below the cards: loads the next ones as soon as somebody comes near. */
export function FeedEnd() {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const next = useAppSelector(({ todo }) => todo.pagination.next);
  const isLoading = useAppSelector(({ todo }) => todo.isLoading);
  const hasFailed = useAppSelector(({ todo }) => todo.errorMsg !== '');
  const isSearching = useAppSelector(selectIsSearching);
  if (!next) return null;
  const loadNext = () => void dispatch(feedThunks.loadCards());
  return (
    <div className={styles.end}>
      {isLoading && <Loader />}
      {hasFailed && !isLoading && (
        <Button basic onClick={loadNext}>
          {formatMessage({ id: 'ui.failure.try_again' })}
        </Button>
      )}
      <NextPageMarker
        key={next}
        isReady={!isLoading && !isSearching && !hasFailed}
        onReach={loadNext}
      />
    </div>
  );
}
