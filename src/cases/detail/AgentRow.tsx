import { useAppSelector } from '#/core/store/hooks';
import { getCurrentUserId } from '#/core/users/currentUser';
import { useIntl } from '#/i18n/useIntl';
import { UserSelectModal } from '#/people/pickers/UserSelectModal';
import { caseMgmtSelectors } from '#/service-desk/caseMgmtSelectors';
import { Button } from '#/ui/kit/Button';
import { CasePerson, CaseRow } from './CaseRow';
import { MyTeamSelect } from './MyTeamSelect';

interface AgentRowProps {
  readonly owner: number | null | undefined;
  /** In which it is now. */
  readonly teamId: number | null | undefined;
  /** A case that isn't there yet belongs to whoever writes it. */
  readonly isNew?: boolean;
  readonly isResolved?: boolean;
  readonly onAssign: (userId: number, teamId: number | null) => void;
}

/** Who works on a case. */
export function AgentRow({
  owner,
  teamId,
  isNew = false,
  isResolved = false,
  onAssign,
}: AgentRowProps) {
  const { formatMessage } = useIntl();
  const currentUserId = useAppSelector(getCurrentUserId);
  const serviceTeam = useAppSelector(caseMgmtSelectors.selectPickerServiceTeam);
  const isMine = owner === currentUserId;
  // There is nothing left to take over for who works in one team.
  const isAllMine = useAppSelector(
    (state) => isMine && caseMgmtSelectors.selectMyServiceTeams(state).length === 1,
  );
  const actions = (
    <>
      <UserSelectModal
        scope="agents"
        serviceTeam={serviceTeam}
        header={formatMessage({ id: 'label.assign_this_ticket' })}
        isSearchable
        trigger={
          <Button transparent size="small" disabled={isNew}>
            {formatMessage({ id: isMine ? 'label.reassign' : 'label.assign' })}
          </Button>
        }
        onUserSelect={({ userID, teamID }) => onAssign(userID, teamID)}
      />
      {!isAllMine && (
        <MyTeamSelect
          currentTeamId={teamId}
          trigger={
            <Button id="assign_to_me_button" transparent size="small">
              {formatMessage({ id: 'label.assign_to_me' })}
            </Button>
          }
          onTeamSelect={(ownTeamId) => {
            if (currentUserId) onAssign(currentUserId, ownTeamId);
          }}
        />
      )}
    </>
  );
  return (
    <CaseRow
      label={formatMessage({ id: 'label.agent' })}
      labelId="agent_label"
      actionsId="assign_buttons"
      actions={owner && isResolved ? undefined : actions}
    >
      {owner ? (
        <CasePerson userId={owner} />
      ) : (
        <span id="unassigned_button">{formatMessage({ id: 'label.unassigned' })}</span>
      )}
    </CaseRow>
  );
}
