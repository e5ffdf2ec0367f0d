import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { useIntl } from '#/i18n/useIntl';
import { Button } from '#/ui/kit/Button';
import { Message } from '#/ui/kit/Message';
import { feedThunks } from '../feedCommands';
import styles from './TodoFeed.module.css';

/** Says why the cards below are not the latest, until a load succeeds. */
export function FeedFailure() {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const reason = useAppSelector(({ todo }) => todo.errorMsg);
  const isLoading = useAppSelector(({ todo }) => todo.isLoading);
  if (!reason) return null;
  return (
    <Message kind="error" header={formatMessage({ id: 'label.error' })} className={styles.failure}>
      <p>{reason}</p>
      <Button
        basic
        size="small"
        loading={isLoading}
        onClick={() => void dispatch(feedThunks.loadCards(true))}
      >
        {formatMessage({ id: 'ui.failure.try_again' })}
      </Button>
    </Message>
  );
}
