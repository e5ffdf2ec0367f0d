/*
 * Offers the teams whose approvals the user may list and turns a choice into an address. Nothing
 * is selected here directly: onChange pushes the address with the team, while the value shown is
 * read from the store.
 */
import { appRoutes } from '#/core/routes/appRoutes';
import { useHistory } from '#/core/routes/routerContext';
import { useAppSelector } from '#/core/store/hooks';
import { getCurrentUser } from '#/core/users/currentUser';
import { useIntl } from '#/i18n/useIntl';
import { caseMgmtSelectors } from '#/service-desk/caseMgmtSelectors';
import { TeamDropdown } from '../list/TeamDropdown';
import { EXTERNAL_APPROVALS_TEAM, MANAGER_APPROVALS_TEAM } from '../records';
import { keepTeam } from '../taskPath';
import { selectIsAgent } from './useApprovalTeam';

/** Chooses whose approvals the list shows. */
export function ApprovalTeamSelect() {
  const { formatMessage } = useIntl();
  const history = useHistory();
  const isAgent = useAppSelector(selectIsAgent);
  const isManager = useAppSelector((state) => Boolean(getCurrentUser(state)?.is_manager));
  const teams = useAppSelector(caseMgmtSelectors.selectMyServiceTeams);
  const chosen = useAppSelector(caseMgmtSelectors.selectSelectedApprovalTeamId);
  const all = formatMessage({ id: 'label.all_approvals' });
  // A manager who is no agent and has no teams gets all, external and manager approvals. Somebody
  // who is neither gets the external ones and their own teams.
  const options = [
    // Managers begin with all of them, too, and have to find back.
    { value: '', text: all, isOffered: isAgent || isManager },
    {
      value: EXTERNAL_APPROVALS_TEAM,
      text: formatMessage({ id: 'label.external_approvals' }),
      isOffered: true,
    },
    {
      value: MANAGER_APPROVALS_TEAM,
      text: formatMessage({ id: 'label.manager_approvals' }),
      isOffered: isManager,
    },
    ...teams.map(({ id, name }) => ({ value: id, text: name, isOffered: true })),
  ];
  // With nothing chosen the value is the empty text, which is the "all" option. Where that isn't
  // offered, the placeholder still says the same. Numeric team ids become text for the address, so
  // 5 is passed on as "5".
  return (
    <TeamDropdown<string | number>
      options={options.filter(({ isOffered }) => isOffered)}
      value={chosen ?? ''}
      placeholder={all}
      onChange={(team) =>
        history.push(keepTeam(appRoutes.genPath('app.approvalsFeed'), { team: String(team) }))
      }
    />
  );
}
