import { useMemo, useState, type ReactNode } from 'react';
import { askToConfirm } from '#/backend/shells/askToConfirm';
import type { Command } from '#/core/store/command';
import { useAppDispatch } from '#/core/store/hooks';
import type { MessageId } from '#/i18n/messageIds';
import { useIntl } from '#/i18n/useIntl';
import { UserSelectModal } from '#/people/pickers/UserSelectModal';
import { CaseRoomContext } from './caseRoom';
import { runAndTell } from './runAndTell';
import { subscriberThunks, type SubscriberSituation } from './subscriberCommands';

interface CaseSubscribersProps {
  /** Nothing while no case is known; the conversation then offers neither. */
  readonly taskId: number | undefined;
  readonly isSubscriber: boolean;
  readonly isResolved: boolean;
  /** The conversation about the case. */
  readonly children: ReactNode;
}

/** Lets the conversation about a case offer to add others who follow it, and to follow it no longer. */
export function CaseSubscribers({
  taskId,
  isSubscriber,
  isResolved,
  children,
}: CaseSubscribersProps) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const [situation, setSituation] = useState<SubscriberSituation>();
  const [isOpen, setOpen] = useState(false);
  const room = useMemo(() => {
    if (!taskId) return null;
    const addSubscribers = async () => {
      setSituation(await dispatch(subscriberThunks.loadSituation(taskId)));
      setOpen(true);
    };
    return {
      taskId,
      isSubscriber,
      isResolved,
      addSubscribers: () => void addSubscribers(),
    };
  }, [dispatch, taskId, isSubscriber, isResolved]);

  const add = async (name: string, save: Command<Promise<void>>, done: MessageId) => {
    const isMeant = await askToConfirm({ text: 'ui.chat.add_subscriber', values: { name } });
    if (isMeant) await dispatch(runAndTell(save, done));
  };
  return (
    <CaseRoomContext value={room}>
      {children}
      {taskId && situation && (
        <UserSelectModal
          open={isOpen}
          scope="subscribers"
          serviceTeam={situation.serviceTeam}
          header={`${formatMessage({ id: 'label.add_another_employee_requester' })}:`}
          isSearchable
          defaultSelectedUsers={situation.subscribers}
          defaultSelectedBuilding={situation.locationID}
          onClose={() => setOpen(false)}
          onUserSelect={({ userID, name }) => {
            const save = subscriberThunks.saveSubscriber(userID, taskId);
            void add(name, save, 'ui.chat.subscriber_saved');
          }}
          onBuildingSelect={({ id, name }) => {
            const save = subscriberThunks.saveSubscriptionScope(id, taskId);
            void add(name, save, 'ui.chat.subscribers_saved');
          }}
        />
      )}
    </CaseRoomContext>
  );
}
