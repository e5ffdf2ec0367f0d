import { useEffect } from 'react';
import { channelActions } from '#/chat/channelActions';
import { usePageTitle } from '#/core/routes/pageTitles';
import { useLocation } from '#/core/routes/useLocation';
import type { Command } from '#/core/store/command';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import type { RootState } from '#/core/store/rootState';
import { useIntl } from '#/i18n/useIntl';
import { caseMgmtSelectors } from '#/service-desk/caseMgmtSelectors';
import { caseFeedThunks } from '../caseFeedCommands';
import { TaskList } from '../list/TaskList';
import styles from '../list/TaskList.module.css';
import { useListLoads } from '../list/useListLoads';
import { useServiceTeams } from '../list/useServiceTeams';
import { getQvrFilterFromApprovalFilter } from '../taskFilters';
import { selectSortedApprovalIds } from '../taskSelectors';
import { ApprovalsFilter } from './ApprovalsFilter';
import { ApprovalTeamSelect } from './ApprovalTeamSelect';
import { selectIsExternalOnly, useApprovalTeam } from './useApprovalTeam';
import { useShownApproval } from './useShownApproval';

interface ApprovalsListProps {
  /** What the address says is open beside the list. */
  readonly params: { readonly caseID?: string };
}

const PAGE_SIZE = 30;

/** What the person may decide. */
export function ApprovalsList({ params: { caseID } }: ApprovalsListProps) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const title = formatMessage({ id: 'label.navigation_approvals' });
  usePageTitle(title);

  // Without them, what the teams may decide is missing in the list.
  const needsTeams = !useAppSelector(selectIsExternalOnly);
  const teams = useServiceTeams({ isTelling: needsTeams });
  useApprovalTeam();
  const failure = needsTeams ? teams.failure : '';
  const approvalIds = useAppSelector(selectSortedApprovalIds);
  const question = useAppSelector(selectQuestion);
  const { query } = useLocation();
  const { asked, isWaiting, loadNext, startOver, tryAgain } = useListLoads({
    question: teams.isReady ? question : undefined,
    load: loadApprovals,
    pageSize: PAGE_SIZE,
    count: approvalIds.length,
    isHeld: 'inc' in query,
  });
  const isApprovingAll = useAppSelector(({ cases }) => cases.approveAllLoading);
  const { shown } = useShownApproval(caseID);
  useEffect(() => () => void dispatch(channelActions.deleteChannels()), [dispatch]);
  return (
    <div className={styles.page}>
      <ApprovalTeamSelect />
      <ApprovalsFilter isWaiting={isWaiting} approvalIds={approvalIds} onApproved={startOver} />
      <TaskList
        question={asked}
        taskIds={approvalIds}
        openId={shown}
        isLoading={isApprovingAll}
        aria-label={title}
        isWaiting={!teams.isReady || isWaiting}
        failure={failure}
        failureHeader={formatMessage({ id: 'label.approval_error_loading' })}
        emptyHeader={formatMessage({ id: 'message.no_approvals_title' })}
        emptyText={formatMessage({ id: 'message.no_approvals_message' })}
        onNextPage={loadNext}
        onTryAgain={() => {
          // Where the connection was lost, neither has come.
          if (failure) teams.tryAgain();
          tryAgain();
        }}
      />
    </div>
  );
}

/** A list that starts over knows no conversations any more: rooms that are open load theirs again. */
function loadApprovals(start: boolean | 'again', limit?: number): Command<Promise<unknown>> {
  return async (dispatch) => {
    if (start) dispatch(channelActions.deleteChannels());
    return dispatch(caseFeedThunks.loadApprovalFeed(start, limit));
  };
}

/** What the server is asked for. A period counts by its length, not by the moment at which it begins. */
function selectQuestion(state: RootState): string {
  const { otherQueryParameters, qvrFilter } = getQvrFilterFromApprovalFilter(state, 0);
  const teamId = caseMgmtSelectors.selectSelectedApprovalTeamId(state);
  return `${teamId} ${qvrFilter.asQueryString()} ${JSON.stringify(otherQueryParameters)}`;
}
