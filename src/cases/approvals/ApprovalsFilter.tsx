/*
 * Shows which approvals are listed, lets the user change that filter, and offers to approve the
 * whole list. The filter lives in the store and is changed by an action; the ids to approve come
 * from the parent, which is told through onApproved when they went through. The button works only
 * while the list surely shows pending approvals of one choice.
 */
import { useLocation } from '#/core/routes/useLocation';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import type { MessageId } from '#/i18n/messageIds';
import { useIntl } from '#/i18n/useIntl';
import { caseMgmtSelectors } from '#/service-desk/caseMgmtSelectors';
import { ListFilter } from '#/ui/filter/ListFilter';
import { Button } from '#/ui/kit/Button';
import { approvalThunks } from '../approvalCommands';
import { caseActions } from '../caseActions';
import { readTeamChoice } from './useApprovalTeam';

interface ApprovalsFilterProps {
  readonly approvalIds: readonly number[];
  /** The list doesn't show yet what was asked for. */
  readonly isWaiting: boolean;
  readonly onApproved: () => void;
}

/**
 * Both a message id and the value that the checked option is compared with.
 */
const PENDING = 'label.pending_approval';

/** What the list shows, and the way to approve all of it. */
export function ApprovalsFilter({ approvalIds, isWaiting, onApproved }: ApprovalsFilterProps) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const sections = useAppSelector((state) => state.approvalsFilter);
  const options = sections[0]?.filters[0]?.options;
  // The text of an option is a message id. If none is checked, or the filter isn't there, the list
  // counts as pending.
  const shown = options?.find(({ checked }) => checked)?.text ?? PENDING;
  const isOneTeam = useIsOneTeam();
  const isLoading = useAppSelector(({ cases }) => cases.isListLoading);
  const isApproving = useAppSelector(({ cases }) => cases.approveAllLoading);
  // What is approved is approvalIds, so the list must be settled: not empty, not loading, and not
  // left over from an earlier choice.
  const canApprove =
    isOneTeam && approvalIds.length > 0 && shown === PENDING && !isLoading && !isWaiting;

  const approveAll = async () => {
    // False means that it failed or that a run was already under way; the parent hears of neither.
    if (await dispatch(approvalThunks.approveAll(approvalIds))) onApproved();
  };
  return (
    <ListFilter
      label={formatMessage({ id: shown as MessageId })}
      sections={sections}
      onFilterChange={(values) => dispatch(caseActions.updateApprovalsFilter(values))}
      actionTrigger={
        <Button
          basic
          loading={isApproving}
          disabled={!canApprove && !isApproving}
          onClick={() => void approveAll()}
        >
          {formatMessage({ id: 'label.approve_all' })}
        </Button>
      }
    />
  );
}

/** The address names the team, or all reports, whose approvals the list really shows. */
function useIsOneTeam(): boolean {
  const { team } = useLocation().query;
  const inForce = useAppSelector(caseMgmtSelectors.selectSelectedApprovalTeamId);
  // Address and store can differ for a while: after a move from team 5 to team 8 the store may
  // still hold 5, and the answer is false until both agree. With no number in force it is false
  // too.
  return typeof inForce === 'number' && readTeamChoice(String(team)) === inForce;
}
