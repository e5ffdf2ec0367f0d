import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import { createOnce } from '#/backend/http/createOnce';
import { addCreated } from '#/backend/http/partlyCreated';
import type { Command } from '#/core/store/command';
import type { RootState } from '#/core/store/rootState';
import { passOver } from '#/core/store/passOver';
import { getCurrentUserId } from '#/core/users/currentUser';
import { userLoadThunks } from '#/people/users/userLoadCommands';
import { caseMgmtActions } from './caseMgmtActions';
import { deskLoads } from './deskLoads';
import { loadPeople } from './loadPeople';
import type { ServiceTeam, ServiceTeamMembership } from './records';
import { fetchTeam, fetchTeamToChange, postToTeam } from './teamRequests';

interface NewMember {
  readonly user: number;
  readonly team: number;
  readonly role: ServiceTeamMembership['auth_group'];
  readonly faqAdmin?: boolean;
  /** Who is in the team already, as far as the caller knows. */
  readonly members?: readonly ServiceTeamMembership[];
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

  /**
   * Reads the team first: a colleague may have added the same person. After an answer that got lost, whoever is there by the
   * next try counts as added.
   */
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
      const { team_members: members = [] } = await dispatch(fetchTeamToChange(team));
      const isNew = await dispatch(addMemberToTeam({ faqAdmin, members, role, team, user }));
      await dispatch(refreshOwnGroups(user, state));
      return { alreadyExist: !isNew || null };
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
        const { team_lead } = await dispatch(fetchTeamToChange(serviceTeamID, false));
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

/** False for one of `members`: that one stays as it is, and gets no invitation. */
function addMemberToTeam(person: NewMember): Command<Promise<boolean>> {
  return async (dispatch, getState) => {
    const { user, team } = person;
    if (!user || !team) throw new Error('Error - User or Team has been pass to add a member');
    let created: ServiceTeamMembership | undefined;
    dispatch(caseMgmtActions.addTeamMemberStart());
    try {
      const { isNew, member } = await dispatch(createMembership(person));
      if (isNew) {
        created = member;
        await dispatch(teamMemberThunks.sendInvitation(team, member));
      }
      const isOpen = getState().caseMgmt.serviceTeam.list.some(({ id }) => id === team);
      dispatch(
        isNew && isOpen
          ? caseMgmtActions.addTeamMemberSuccess(member)
          : caseMgmtActions.addTeamMemberFail(),
      );
      return isNew;
    } catch (error) {
      dispatch(caseMgmtActions.addTeamMemberFail());
      throw addCreated(error, created);
    }
  };
}

interface Joined {
  readonly isNew: boolean;
  readonly member: ServiceTeamMembership;
}

function createMembership({
  user,
  team,
  role,
  faqAdmin = false,
  members = [],
}: NewMember): Command<Promise<Joined>> {
  return (dispatch) => {
    const data = { auth_group: role, faq_admin: faqAdmin, user };
    const isTheirs = (member: ServiceTeamMembership) => member.user === user;
    return createOnce<Joined>({
      url: apiEndpoints.genPath('qvrCaseMgmt.serviceTeam.instance.createMembership', {
        serviceTeamID: team,
      }),
      data,
      knownIds: members.map(({ id }) => id),
      create: async () => {
        const old = members.find(isTheirs);
        if (old) return { isNew: false, member: old };
        const answer = await dispatch(
          postToTeam<ServiceTeam | null>('createMembership', team, data),
        );
        const member = answer?.team_members?.find(isTheirs);
        if (!member) throw new Error('Error - No ream_members relation ID has been passed');
        return { isNew: true, member };
      },
      find: async (isOurs) => {
        const { team_members: found = [] } = await dispatch(fetchTeamToChange(team));
        const member = found.find((one) => isTheirs(one) && isOurs(one));
        return member && { isNew: true, member };
      },
    });
  };
}

/** Whoever joins or leaves a team themselves gets or loses rights with it. They have done so even if nobody can read that. */
function refreshOwnGroups(user: number | undefined, state: RootState): Command<Promise<void>> {
  return async (dispatch) => {
    if (user && user === getCurrentUserId(state)) {
      await dispatch(userLoadThunks.addUserEntity(user, true, true)).catch(passOver);
    }
  };
}
