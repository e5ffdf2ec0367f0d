import { useState } from 'react';
import { askToConfirm } from '#/backend/shells/askToConfirm';
import { caseSubscriberThunks } from '#/cases/subscriberCommands';
import { appRoutes } from '#/core/routes/appRoutes';
import { useRouter } from '#/core/routes/routerContext';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { getCurrentUserId } from '#/core/users/currentUser';
import { useIntl } from '#/i18n/useIntl';
import { useMediaQuery } from '#/ui/useMediaQuery';
import { Button } from '#/ui/kit/Button';
import { useCaseRoom } from './caseRoom';
import { runAndTell } from './runAndTell';
import styles from './UnsubscribeButton.module.css';

/** Stands in the title of a case's conversation, for people who may follow it no longer. */
export function UnsubscribeButton() {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const { history } = useRouter();
  const room = useCaseRoom();
  const userId = useAppSelector(getCurrentUserId);
  const isNarrow = useMediaQuery('(width < 1024px)');
  const [isBusy, setBusy] = useState(false);
  if (!room?.isSubscriber || room.isResolved || !userId) return null;

  const unsubscribe = async () => {
    const isMeant = await askToConfirm({
      text: 'message.unsubscribe_confirmation',
      title: 'label.tellwyn_navigation_alert',
    });
    if (!isMeant) return;
    setBusy(true);
    const command = caseSubscriberThunks.unsubscribeUser(userId, room.taskId);
    const isDone = await dispatch(runAndTell(command, 'ui.chat.unsubscribed'));
    setBusy(false);
    // There is no way back into a conversation that isn't one's own any more.
    if (isDone) history.replace(appRoutes.genPath('app.toDo'));
  };
  const label = formatMessage({ id: 'label.unsubscribe' });
  return (
    <Button
      basic
      size="small"
      className={styles.button}
      icon={isNarrow ? 'user times' : undefined}
      aria-label={isNarrow ? label : undefined}
      loading={isBusy}
      onClick={() => void unsubscribe()}
    >
      {isNarrow ? undefined : label}
    </Button>
  );
}
