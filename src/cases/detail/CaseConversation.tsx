import { useEffect, useEffectEvent, useRef } from 'react';
import { ChatRoom } from '#/chat/room/ChatRoom';
import { CaseSubscribers } from '#/chat/subscribers/CaseSubscribers';
import { readRouteLocation } from '#/core/routes/routeLocation';
import { useHistory } from '#/core/routes/routerContext';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { useIntl } from '#/i18n/useIntl';
import { caseMgmtActions } from '#/service-desk/caseMgmtActions';
import { Loader } from '#/ui/kit/Loader';
import { NoticeMessage } from '#/ui/text/NoticeMessage';
import { TASK_STATUSES, type Task } from '../records';
import { keepTeam } from '../taskPath';
import styles from './CaseDetail.module.css';
import { isOwnCase } from './isOwnCase';

/** What the person who asked and the agents say about a case. */
export function CaseConversation({ task }: { readonly task: Task | undefined }) {
  const { formatMessage } = useIntl();
  useTeamOfCase(task);
  const isOwn = useAppSelector((state) => task !== undefined && isOwnCase(state, task));
  if (!task) return <Loader size="large" />;
  if (!isOwn || !task.channel) {
    const [header, content] = isOwn
      ? (['ui.cases.no_channel', 'ui.cases.no_channel_why'] as const)
      : (['ui.cases.no_task', 'ui.cases.no_task_why'] as const);
    return (
      <div className={styles.notice}>
        <NoticeMessage
          header={formatMessage({ id: header })}
          content={formatMessage({ id: content })}
        />
      </div>
    );
  }
  return (
    <CaseSubscribers
      taskId={task.status === TASK_STATUSES.OPEN ? task.id : undefined}
      isSubscriber={false}
      isResolved={task.status === TASK_STATUSES.RESOLVED}
    >
      <ChatRoom
        key={task.channel}
        active
        disableHeader
        isCaseMgmt
        channelId={task.channel}
        caseTaskId={task.id}
      />
    </CaseSubscribers>
  );
}

/** Whoever opens a conversation that no list has brought finds the list of its team beside it. */
function useTeamOfCase(task: Task | undefined): void {
  const dispatch = useAppDispatch();
  const history = useHistory();
  const isSettled = useRef(task !== undefined);
  const teamId = task?.service_team?.id;
  const choose = useEffectEvent((team: number) => {
    isSettled.current = true;
    // The list follows a team in the address, which may be the one that the case had before. What else the address says
    // stays: somebody may be teaching the agent from this case.
    const { pathname, query } = readRouteLocation(history.location);
    if (query.team === undefined) dispatch(caseMgmtActions.selectServiceTeam(team));
    else history.replace(keepTeam(pathname, { team: String(team) }, query));
  });
  useEffect(() => {
    if (teamId && !isSettled.current) choose(teamId);
  }, [teamId]);
}
