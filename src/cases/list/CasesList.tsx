import { useEffect } from 'react';
import { channelActions } from '#/chat/channelActions';
import { usePageTitle } from '#/core/routes/pageTitles';
import { useLocation } from '#/core/routes/useLocation';
import type { RootState } from '#/core/store/rootState';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import type { MessageId } from '#/i18n/messageIds';
import { useIntl } from '#/i18n/useIntl';
import { caseMgmtActions } from '#/service-desk/caseMgmtActions';
import { caseMgmtSelectors } from '#/service-desk/caseMgmtSelectors';
import { caseActions } from '../caseActions';
import { caseFeedThunks } from '../caseFeedCommands';
import { getQvrFilterFromCasesFilter } from '../taskFilters';
import { selectFilteredCaseIds } from '../taskSelectors';
import { CasesFilter } from './CasesFilter';
import { CaseTeamSelect } from './CaseTeamSelect';
import { TaskList } from './TaskList';
import styles from './TaskList.module.css';
import { useListLoads } from './useListLoads';
import { useLocationTypes } from './useLocationTypes';
import { useOpenCase } from './useOpenCase';
import { useServiceTeams, useSubstates } from './useServiceTeams';
import { useTeamOfAddress } from './useTeamOfAddress';

interface CasesListProps {
  /** What the address says is open beside the list: a case, or the form for a new one. */
  readonly params: { readonly caseID?: string };
}

const PAGE_SIZE = 10;

/** The work of a service team. */
export function CasesList({ params }: CasesListProps) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const title = formatMessage({ id: 'label.navigation_cases' });
  usePageTitle(title);

  const teams = useServiceTeams({ hasDefault: true, isTelling: true });
  useTeamOfAddress({
    selectInForce: selectNamedTeam,
    onTeam: () => dispatch(caseMgmtActions.selectServiceTeam()),
  });
  useSubstates();
  useLocationTypes();
  useLeave();

  const team = useAppSelector(caseMgmtSelectors.selectSelectedServiceTeam);
  const found = useAppSelector(selectFilteredCaseIds);
  const caseIds = team ? found : NONE;
  const question = useAppSelector(selectQuestion);
  const emptyText = useAppSelector(selectEmptyText);
  const { query } = useLocation();
  const { asked, isWaiting, loadNext, tryAgain } = useListLoads({
    question: teams.isReady && team ? question : undefined,
    load: caseFeedThunks.loadCaseFeed,
    pageSize: PAGE_SIZE,
    count: caseIds.length,
    isHeld: 'inc' in query,
  });
  // For a moment the list may still be that of the address before.
  const isOfAddress = query.team === undefined || Number(query.team) === team?.id;
  const isBeginning = !teams.isReady || isWaiting;
  const openId = useOpenCase(params.caseID, isBeginning || !isOfAddress ? undefined : caseIds[0]);
  return (
    <div className={styles.page}>
      {useAppSelector(selectIsTeamOpen) && <CaseTeamSelect />}
      <CasesFilter
        shownCount={caseIds.length}
        isWaiting={isBeginning}
        isWriting={params.caseID === 'new'}
      />
      <TaskList
        question={asked}
        taskIds={caseIds}
        openId={openId}
        aria-label={title}
        isWaiting={isBeginning}
        failure={teams.failure}
        failureHeader={formatMessage({ id: 'label.case_error_loading' })}
        emptyHeader={formatMessage({ id: 'message.no_cases_title' })}
        emptyText={formatMessage({ id: emptyText })}
        onNextPage={loadNext}
        onTryAgain={teams.failure ? teams.tryAgain : tryAgain}
      />
    </div>
  );
}

const NONE: readonly number[] = [];

/** What the server is asked for. A period counts by its length, not by the moment at which it begins. */
function selectQuestion(state: RootState): string {
  const { parameters, qvrFilter } = getQvrFilterFromCasesFilter(state, 0);
  return `${qvrFilter.asQueryString()} ${JSON.stringify(parameters)}`;
}

function selectEmptyText(state: RootState): MessageId {
  const hasTeam = caseMgmtSelectors.selectSelectedServiceTeamId(state) !== null;
  return hasTeam ? 'message.no_cases_message' : 'ui.cases.not_in_a_team';
}

/** Whether there is anything to choose. A case that somebody has opened may have led to a team that isn't theirs. */
function selectIsTeamOpen(state: RootState): boolean {
  const { length } = caseMgmtSelectors.selectMyServiceTeams(state);
  return length > 1 || (length === 1 && !caseMgmtSelectors.selectSelectedServiceTeam(state));
}

/** Who has one team needs no name for it. */
function selectNamedTeam(state: RootState): string | undefined {
  const teamId = caseMgmtSelectors.selectSelectedServiceTeamId(state);
  return selectIsTeamOpen(state) && teamId !== null ? String(teamId) : undefined;
}

/** The next visit begins with the person's usual team and no filter. */
function useLeave(): void {
  const dispatch = useAppDispatch();
  useEffect(
    () => () => {
      dispatch(channelActions.deleteChannels());
      dispatch(caseActions.resetCasesFilter());
      dispatch(caseMgmtActions.selectServiceTeam());
    },
    [dispatch],
  );
}
