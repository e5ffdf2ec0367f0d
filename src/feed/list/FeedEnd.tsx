import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { useIntl } from '#/i18n/useIntl';
import { Button } from '#/ui/kit/Button';
import { Loader } from '#/ui/kit/Loader';
import { feedThunks } from '../feedCommands';
import { NextCards } from './NextCards';
import styles from './TodoFeed.module.css';

/** Below the cards: what comes next, and how far that is. */
export function FeedEnd() {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const next = useAppSelector(({ todo }) => todo.pagination.next);
  const isLoading = useAppSelector(({ todo }) => todo.isLoading);
  const hasFailed = useAppSelector(({ todo }) => todo.errorMsg !== '');
  if (!next) return null;
  return (
    <div className={styles.end}>
      {isLoading && <Loader />}
      {hasFailed && !isLoading && (
        <Button basic onClick={() => void dispatch(feedThunks.loadCards())}>
          {formatMessage({ id: 'ui.failure.try_again' })}
        </Button>
      )}
      <NextCards />
    </div>
  );
}
