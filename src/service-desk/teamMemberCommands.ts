import { addCreated } from '#/backend/http/partlyCreated';
import type { Command } from '#/core/store/command';
import type { RootState } from '#/core/store/rootState';
import { getCurrentUserId } from '#/core/users/currentUser';
import { userLoadThunks } from '#/people/users/userLoadCommands';
import { caseMgmtActions } from './caseMgmtActions';
import { deskLoads } from './deskLoads';
import { loadPeople } from './loadPeople';
import type { ServiceTeam, ServiceTeamMembership } from './records';
import { fetchTeam, postToTeam } from './teamRequests';

interface NewMember {
  readonly user: number;
  readonly team: number;
  readonly role: ServiceTeamMembership['auth_group'];
  readonly faqAdmin?: boolean;
}

/** What the form holds in which somebody is chosen for a team. */
export type MemberValues = {
  /** The person's id. */
  readonly name: number | null;
  readonly role: ServiceTeamMembership['auth_group'] | null;
  readonly faqAdmin: boolean;
};

/** Who works in a team. The page tells of a failure, and the client where somebody could not be taken out. */
export const teamMemberThunks = {
  loadTeamMembers:
    (serviceTeamID: number): Command<Promise<readonly ServiceTeamMembership[] | 'dropped'>> =>
    async (dispatch) => {
      if (!serviceTeamID) throw new Error('Error - team ID is missing');
      dispatch(caseMgmtActions.loadTeamStart());
      try {
        const team = await deskLoads.teams.begin(dispatch(fetchTeam(serviceTeamID)));
        if (team === 'dropped') return team;
        dispatch(caseMgmtActions.LoadTeamsListSuccess([team], 1));
        const { team_members: members = [] } = team;
        const people = await deskLoads.teams.add(
          dispatch(loadPeople(members.map(({ user }) => user))),
        );
        if (people === 'dropped') return people;
        dispatch(caseMgmtActions.loadTeamSuccess(members, members.length));
        return members;
      } catch (error) {
        dispatch(caseMgmtActions.loadTeamFail());
        throw error;
      }
    },

  addMemberToTeam,

  /** Completes what `addNewMemberToTeam` has left half done: `readCreated` finds the membership in its failure. */
  sendInvitation: (
    serviceTeamID: number,
    { id: team_relationship_id }: ServiceTeamMembership,
  ): Command<Promise<unknown>> =>
    postToTeam('sendInvitation', serviceTeamID, { team_relationship_id }),

  /** Reads the team first: a colleague may have added the same person. */
  addNewMemberToTeam:
    (
      { name, role, faqAdmin }: MemberValues,
      team: number,
    ): Command<Promise<{ readonly alreadyExist: true | null }>> =>
    async (dispatch, getState) => {
      if (!name || !role) throw new Error('error form data');
      const state = getState();
      const user = Number(name);
      await dispatch(loadPeople([user]));
      const { team_members: members } = await dispatch(fetchTeam(team));
      const isMember = members?.some((member) => member.user === user) ?? false;
      if (!isMember) await dispatch(addMemberToTeam({ faqAdmin, role, team, user }));
      await dispatch(refreshOwnGroups(user, state));
      return { alreadyExist: isMember || null };
    },

  /** When the team's own lead goes and another is there, that one takes over. */
  deleteRelationMember:
    (relationshipID: number, serviceTeamID: number): Command<Promise<void>> =>
    async (dispatch, getState) => {
      if (!relationshipID) throw new Error('Error relationshipID is missing');
      dispatch(caseMgmtActions.deleteMemberStart(relationshipID));
      const state = getState();
      const { teamRelationShip: members } = state.caseMgmt;
      const user = members.find(({ id }) => id === relationshipID)?.user;
      try {
        const { team_lead } = await dispatch(fetchTeam(serviceTeamID));
        const heir =
          team_lead === user
            ? members.find(
                ({ id, auth_group: role }) => id !== relationshipID && role === 'SERVICE_LEAD',
              )
            : undefined;
        await dispatch(
          heir
            ? postToTeam(
                'changeDirectLinkedTeamLead',
                serviceTeamID,
                { team_lead: heir.user },
                false,
              )
            : postToTeam(
                'removeMembership',
                serviceTeamID,
                { team_relationship_id: relationshipID },
                false,
              ),
        );
        await dispatch(refreshOwnGroups(user, state));
        dispatch(caseMgmtActions.deleteMemberSuccess(relationshipID));
      } catch (error) {
        dispatch(caseMgmtActions.deleteMemberFail());
        throw error;
      }
    },

  /** The server fetches them there. */
  importMembersFromServiceNow:
    (serviceTeamID: number, team_sys_id: string): Command<Promise<unknown>> =>
    async (dispatch) => {
      if (!serviceTeamID) throw new Error('Error Team ID to import an existing team');
      return dispatch(postToTeam('importMembersFromServiceNow', serviceTeamID, { team_sys_id }));
    },
};

function addMemberToTeam({
  user,
  team,
  role,
  faqAdmin = false,
}: NewMember): Command<Promise<void>> {
  return async (dispatch, getState) => {
    if (!user || !team) throw new Error('Error - User or Team has been pass to add a member');
    let created: ServiceTeamMembership | undefined;
    dispatch(caseMgmtActions.addTeamMemberStart());
    try {
      const data = { auth_group: role, faq_admin: faqAdmin, user };
      const answer = await dispatch(postToTeam<ServiceTeam | null>('createMembership', team, data));
      // Some servers confirm without showing the team.
      const { team_members: members } = answer?.team_members
        ? answer
        : await dispatch(fetchTeam(team));
      created = members?.find((membership) => membership.user === user);
      if (!created) throw new Error('Error - No ream_members relation ID has been passed');
      await dispatch(teamMemberThunks.sendInvitation(team, created));
      const isOpen = getState().caseMgmt.serviceTeam.list.some(({ id }) => id === team);
      dispatch(
        isOpen
          ? caseMgmtActions.addTeamMemberSuccess(created)
          : caseMgmtActions.addTeamMemberFail(),
      );
    } catch (error) {
      dispatch(caseMgmtActions.addTeamMemberFail());
      throw addCreated(error, created);
    }
  };
}

/** Whoever joins or leaves a team themselves gets or loses rights with it. */
function refreshOwnGroups(user: number | undefined, state: RootState): Command<Promise<void>> {
  return async (dispatch) => {
    if (user && user === getCurrentUserId(state)) {
      await dispatch(userLoadThunks.addUserEntity(user, true));
    }
  };
}
