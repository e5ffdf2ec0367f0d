import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { useIntl } from '#/i18n/useIntl';
import { Message } from '#/ui/kit/Message';
import { TryAgainButton } from '#/ui/text/TryAgainButton';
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
      <TryAgainButton
        size="small"
        loading={isLoading}
        onTry={() => void dispatch(feedThunks.loadCards(true))}
      />
    </Message>
  );
}
