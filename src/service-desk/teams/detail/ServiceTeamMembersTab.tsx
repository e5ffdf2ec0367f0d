/*
 * Lists the members of the open team with their roles, and lets people invite and remove them.
 * `useLoad` runs `loadTeamMembers` and tracks its state, but the rows come from `teamRelationShip`
 * in the store, which the member commands write to. Removing goes through `removeMember`, which
 * refuses to take out the only lead before any request is sent. The dialog triggers a reload after
 * each try, whether it worked or not.
 */
import { useCallback, useMemo, useState } from 'react';
import { nativeDialogs } from '#/backend/shells/nativeDialogs';
import { SERVICE_TEAM_ROLES } from '#/cases/records';
import { appRoutes } from '#/core/routes/appRoutes';
import { Link } from '#/core/routes/Link';
import type { Command } from '#/core/store/command';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { passOver } from '#/core/store/passOver';
import { useLoad } from '#/core/store/useLoad';
import { formatMessage } from '#/i18n/formatMessage';
import { joinNames } from '#/i18n/joinNames';
import { useIntl } from '#/i18n/useIntl';
import { RecordList } from '#/lumeno/admin/page/RecordList';
import { Table } from '#/lumeno/table/Table';
import { useTextColumns } from '#/lumeno/table/useTextColumns';
import { UserPictureContainer } from '#/people/avatars/UserPictureContainer';
import { UserNameById } from '#/people/names/UserNameById';
import { useUserData } from '#/people/users/useUserData';
import type { MenuEntry } from '#/ui/actions/menuEntry';
import { Button } from '#/ui/kit/Button';
import type { ServiceTeamMembership } from '../../records';
import { teamMemberThunks } from '../../teamMemberCommands';
import { MemberDialog } from './MemberDialog';
import styles from './teamDetail.module.css';
import { useOpenTeam } from './openTeam';

const COLUMNS = {
  user: 'console.common.person_name',
  auth_group: 'ui.common.role',
} as const;

/** Who leads the open team, and who works in it. */
export function ServiceTeamMembersTab() {
  const intl = useIntl();
  const dispatch = useAppDispatch();
  const { id: teamID } = useOpenTeam();
  // `deleteRelationMember` looks up the person and a possible new lead in this same list, so it
  // has to hold the members of this team before somebody is removed.
  const members = useAppSelector(({ caseMgmt }) => caseMgmt.teamRelationShip);
  const [isInviting, setInviting] = useState(false);
  // `answer` only tells that the load has succeeded. Until then no count is given, as the store
  // may still hold rows from an earlier load.
  const { state, answer, reload } = useLoad(
    useCallback(() => dispatch(teamMemberThunks.loadTeamMembers(teamID)), [dispatch, teamID]),
  );
  const menu = useMemo<readonly MenuEntry<ServiceTeamMembership>[]>(
    () => [
      {
        icon: 'trash',
        text: 'label.delete',
        isNegative: true,
        // Returns a command and does not run it; whoever calls `run` has to dispatch the result.
        run: (member) => removeMember(member, teamID),
      },
    ],
    [teamID],
  );
  const columns = useTextColumns(COLUMNS);
  return (
    <>
      <RecordList
        state={state}
        onRetry={reload}
        count={answer ? members.length : undefined}
        filters={
          <h2 className={styles.count}>
            {answer &&
              intl.formatMessage({ id: 'console.desk.member_count' }, { count: members.length })}
          </h2>
        }
        actions={
          <Button primary icon="add" onClick={() => setInviting(true)}>
            {intl.formatMessage({ id: 'console.desk.invite_member' })}
          </Button>
        }
        empty={intl.formatMessage({ id: 'console.desk.no_members' })}
      >
        <Table
          aria-label={intl.formatMessage({ id: 'console.desk.team_members' })}
          data={members}
          dataDisplay={columns}
          cells={CELLS}
          menu={menu}
          uniqueIdAttribute="id"
        />
      </RecordList>
      {isInviting && (
        <MemberDialog teamID={teamID} onChanged={reload} onClose={() => setInviting(false)} />
      )}
    </>
  );
}

/**
 * Stands outside the component, so the table gets the same object on every render. It may be
 * declared after its use, because it is read only when the component renders.
 */
const CELLS = {
  // A membership without a user gets no link, since there is no id to build the address from.
  user: ({ user: userID }: ServiceTeamMembership) =>
    userID && (
      <Link className={styles.person} to={appRoutes.genPath('app.directory.detail', { userID })}>
        <UserPictureContainer userId={userID} thumb avatar />
        <UserNameById userId={userID} />
      </Link>
    ),
  // Rendered as a component and not called as a function, because `MemberRole` uses hooks and
  // needs an instance for each row.
  auth_group: (member: ServiceTeamMembership) => <MemberRole {...member} />,
};

function MemberRole({ auth_group: role, user }: ServiceTeamMembership) {
  const { formatMessage } = useIntl();
  const { userData } = useUserData(user);
  // Any role other than lead is labelled as agent.
  const isLead = role === SERVICE_TEAM_ROLES.SERVICE_LEAD;
  const own = formatMessage({
    id: isLead ? 'console.desk.service_lead' : 'console.desk.service_agent',
  });
  // This comes from the person's groups and not from the membership, so it is missing until the
  // user's data is there. A lead in that group then shows both names, the FAQ one first.
  const isFaqAdmin = userData?.groups?.includes('FAQ_ADMIN');
  return isFaqAdmin ? joinNames([formatMessage({ id: 'console.desk.faq_admin' }), own]) : own;
}

/** A team keeps a lead. People hear of a failure from the client. */
function removeMember(
  { id, auth_group: role }: ServiceTeamMembership,
  teamID: number,
): Command<Promise<void>> {
  return async (dispatch, getState) => {
    // Read when the command runs, not when the table was drawn, so removals made in between count.
    const { teamRelationShip: members } = getState().caseMgmt;
    const leads = members.filter(({ auth_group }) => auth_group === 'SERVICE_LEAD');
    // With two leads either may go; with one, the alert appears and nothing is sent. Agents pass
    // regardless of the number of leads.
    if (role === 'SERVICE_LEAD' && leads.length === 1) {
      nativeDialogs.alert(formatMessage({ id: 'console.desk.only_lead' }), {
        title: formatMessage({ id: 'label.error' }),
      });
      return;
    }
    // If the removed lead is the team's `team_lead`, `deleteRelationMember` looks for another
    // member with the lead role to take over. The check above makes sure that the list holds one.
    await dispatch(teamMemberThunks.deleteRelationMember(Number(id), teamID)).catch(passOver);
  };
}
