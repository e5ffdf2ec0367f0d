import { useEffect, useMemo, type ReactNode } from 'react';
import { askToConfirm } from '#/backend/shells/askToConfirm';
import { caseSubscriberActions } from '#/cases/subscriberActions';
import { caseSubscriberThunks } from '#/cases/subscriberCommands';
import type { Command } from '#/core/store/command';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import type { MessageId } from '#/i18n/messageIds';
import { useIntl } from '#/i18n/useIntl';
import { withLabel } from '#/i18n/withLabel';
import { UserSelectModal } from '#/people/pickers/UserSelectModal';
import { caseMgmtSelectors } from '#/service-desk/caseMgmtSelectors';
import { CaseRoomContext } from './caseRoom';
import { runAndTell } from './runAndTell';

interface CaseSubscribersProps {
  /** Nothing while no case is known; the conversation then offers neither. */
  readonly taskId: number | undefined;
  readonly isSubscriber: boolean;
  readonly isResolved: boolean;
  /** Whether others can be added. */
  readonly isOpenToOthers?: boolean;
  /** The conversation about the case. */
  readonly children: ReactNode;
}

/** Lets the conversation about a case offer to add others who follow it, and to follow it no longer. */
export function CaseSubscribers({
  taskId,
  isSubscriber,
  isResolved,
  isOpenToOthers = true,
  children,
}: CaseSubscribersProps) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const selection = useAppSelector(({ cases }) => cases.subscribersSelect);
  const serviceTeam = useAppSelector(caseMgmtSelectors.selectPickerServiceTeam);
  const isOpen = selection.isModalOpen && selection.forTaskId === taskId && !selection.isLoading;
  const room = useMemo(() => {
    if (!taskId) return null;
    return {
      taskId,
      isSubscriber,
      isResolved,
      addSubscribers: isOpenToOthers
        ? () => void dispatch(caseSubscriberThunks.openSubscribers(taskId))
        : undefined,
    };
  }, [dispatch, taskId, isSubscriber, isResolved, isOpenToOthers]);

  useEffect(
    () => () => void dispatch(caseSubscriberActions.closeAddSubscribers()),
    [dispatch, taskId],
  );

  const add = async (name: string, save: Command<Promise<unknown>>, done: MessageId) => {
    const isMeant = await askToConfirm({ text: 'ui.chat.add_subscriber', values: { name } });
    if (isMeant) await dispatch(runAndTell(save, done));
  };
  return (
    <CaseRoomContext value={room}>
      {children}
      {taskId && (
        <UserSelectModal
          open={isOpen}
          scope="subscribers"
          serviceTeam={serviceTeam}
          header={withLabel(formatMessage({ id: 'label.add_another_employee_requester' }))}
          isSearchable
          defaultSelectedUsers={selection.defaultSubscribers}
          defaultSelectedBuilding={selection.subscriptionScope.location?.[0]}
          onClose={() => dispatch(caseSubscriberActions.closeAddSubscribers())}
          onUserSelect={({ userID, name }) => {
            const save = caseSubscriberThunks.saveSubscriber(userID, taskId);
            void add(name, save, 'ui.chat.subscriber_saved');
          }}
          onBuildingSelect={({ id, name }) => {
            const save = caseSubscriberThunks.saveSubscriptionScope(taskId, { locationId: id });
            void add(name, save, 'ui.chat.subscribers_saved');
          }}
        />
      )}
    </CaseRoomContext>
  );
}
