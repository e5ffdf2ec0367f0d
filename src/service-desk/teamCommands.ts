import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import { fetchWholeList } from '#/backend/http/fetchWholeList';
import { forChanges } from '#/backend/http/forChanges';
import type { ListAnswer } from '#/backend/http/httpTypes';
import { addCreated } from '#/backend/http/partlyCreated';
import { readChanged } from '#/backend/http/readChanged';
import { readRecord } from '#/backend/http/readRecord';
import { selectEntity } from '#/core/entities/entitySelectors';
import type { Command } from '#/core/store/command';
import type { RootState } from '#/core/store/rootState';
import { getCurrentUserId } from '#/core/users/currentUser';
import { userLoadThunks } from '#/people/users/userLoadCommands';
import { caseMgmtActions } from './caseMgmtActions';
import { createDeskRecord } from './createDeskRecord';
import { deskLoads, listOwners } from './deskLoads';
import { fetchDeskPage, type DeskPage } from './fetchDeskPage';
import { loadPeople } from './loadPeople';
import type { ServiceTeam, ServiceTeamLocation, ServiceTeamMembership } from './records';

/** What the form of a team holds, and the server gets. */
export type TeamValues = {
  readonly team_name: string;
  /** Null until one is chosen, as the lead. */
  readonly classification: number | null;
  readonly description: string;
  readonly team_lead: number | null;
};

type FoundTeams = ListAnswer<ServiceTeam>;

interface DepartmentPage extends DeskPage {
  readonly serviceDepartmentID: number;
}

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

/**
 * The teams of the service desk: their lists, their members and the places that they look after. Loads and saves tell
 * nobody of a failure: the page does, where the list or the form stands. What is changed with a single press (a deletion,
 * a place, a picture) is told by the client when it fails.
 */
export const teamThunks = {
  /** When it fails half-way, `readCreated` finds the team in the failure: complete it with `updateOneTeam`. */
  createNewTeam:
    (values: TeamValues, serviceDepartmentID: number): Command<Promise<ServiceTeam>> =>
    async (dispatch, getState) => {
      if (!hasValues(values) || !serviceDepartmentID) {
        throw new Error('Error Data to create a new team');
      }
      const state = getState();
      let created: ServiceTeam | undefined;
      dispatch(caseMgmtActions.createNewTeamStart());
      try {
        const data = {
          ...writeTeam(values),
          service_department: Number(serviceDepartmentID),
          team_lead: values.team_lead,
        };
        const team = await dispatch(
          createDeskRecord<ServiceTeam>(
            'qvrCaseMgmt.serviceTeam',
            data,
            ({ name }) => name === data.name,
          ),
        );
        created = team;
        await dispatch(inviteLead(team, 'creation'));
        await dispatch(ensureTeamLeadUser(team, state));
        dispatch(
          listOwners.departmentTeams === Number(serviceDepartmentID)
            ? caseMgmtActions.createNewTeamSuccess(team)
            : // By now another department is open.
              caseMgmtActions.createNewTeamFail(),
        );
        return team;
      } catch (error) {
        dispatch(caseMgmtActions.createNewTeamFail());
        throw addCreated(error, created);
      }
    },

  updateOneTeam:
    (
      values: TeamValues,
      serviceTeamID: number,
      serviceDepartmentID: number,
    ): Command<Promise<void>> =>
    async (dispatch, getState, { APIcall }) => {
      if (!hasValues(values) || !serviceTeamID || !serviceDepartmentID) {
        throw new Error('Error Data to update an existing team');
      }
      const state = getState();
      const lead = Number(values.team_lead);
      const url = apiEndpoints.genPath('qvrCaseMgmt.serviceTeam.instance', { serviceTeamID });
      const call = { url, token: true, preventShowError: true };
      dispatch(caseMgmtActions.updateTeamStart());
      try {
        const data = writeTeam(values);
        const answer = await forChanges(APIcall).patch<ServiceTeam>({ ...call, data });
        const patched = await readChanged(APIcall, answer, { key: 'team_members' });
        if (!patched.team_members) throw new Error('team_member is missing');
        // Nobody is agent and lead of one team.
        const memberships = patched.team_members.filter(
          ({ user, auth_group: role }) => Number(user) === lead && role === 'SERVICE_AGENT',
        );
        if (memberships.length === 1) {
          const team_relationship_id = memberships[0]!.id;
          await dispatch(postToTeam('removeMembership', serviceTeamID, { team_relationship_id }));
        }
        const { team_lead } = values;
        await dispatch(postToTeam('changeDirectLinkedTeamLead', serviceTeamID, { team_lead }));
        const { body: team } = await APIcall.get<ServiceTeam>(call);
        await dispatch(inviteLead(team, 'update'));
        await dispatch(ensureTeamLeadUser(team, state));
        dispatch(caseMgmtActions.updateTeamSuccess(team));
      } catch (error) {
        dispatch(caseMgmtActions.updateTeamFail());
        throw error;
      }
    },

  /** Saves what somebody has changed, and leaves the rest as colleagues have it by now. */
  saveTeam:
    (
      changes: Partial<TeamValues>,
      serviceTeamID: number,
      serviceDepartmentID: number,
    ): Command<Promise<void>> =>
    async (dispatch) => {
      const values = toTeamValues(await dispatch(fetchTeam(serviceTeamID)));
      await dispatch(
        teamThunks.updateOneTeam({ ...values, ...changes }, serviceTeamID, serviceDepartmentID),
      );
    },

  deleteOneTeam:
    (serviceTeamID: number): Command<Promise<void>> =>
    async (dispatch, _getState, { APIcall }) => {
      if (!serviceTeamID) throw new Error('Error Team ID to delete an existing team');
      dispatch(caseMgmtActions.deleteTeamStart(serviceTeamID));
      try {
        const url = apiEndpoints.genPath('qvrCaseMgmt.serviceTeam.instance', { serviceTeamID });
        await forChanges(APIcall).del({ url, token: true });
        dispatch(caseMgmtActions.deleteTeamSuccess(serviceTeamID));
      } catch (error) {
        dispatch(caseMgmtActions.deleteTeamFail());
        throw error;
      }
    },

  /** The one team then is the whole list. */
  loadServiceTeam:
    (serviceTeamID: number): Command<Promise<ServiceTeam | 'dropped'>> =>
    async (dispatch) => {
      dispatch(caseMgmtActions.LoadTeamsListStart());
      try {
        const team = await deskLoads.teams.begin(dispatch(fetchTeam(serviceTeamID)));
        if (team === 'dropped') return team;
        dispatch(caseMgmtActions.LoadTeamsListSuccess([team], 1));
        return team;
      } catch (error) {
        dispatch(caseMgmtActions.LoadTeamsListFail());
        throw error;
      }
    },

  /** Sends these fields alone. */
  saveServiceTeam:
    (serviceTeamID: number, fields: Partial<ServiceTeam>): Command<Promise<ServiceTeam>> =>
    async (dispatch, getState, { APIcall }) => {
      dispatch(caseMgmtActions.LoadTeamsListStart());
      try {
        const answer = await forChanges(APIcall).patch<ServiceTeam>({
          url: apiEndpoints.genPath('qvrCaseMgmt.serviceTeam.instance', { serviceTeamID }),
          data: fields,
          token: true,
          preventShowError: true,
        });
        const findTeam = () =>
          getState().caseMgmt.serviceTeam.list.find(({ id }) => id === serviceTeamID);
        const team = await readChanged(APIcall, answer, { known: findTeam });
        const { list } = getState().caseMgmt.serviceTeam;
        if (list.some(({ id }) => id === team.id)) {
          // What was asked before may still bring the old words.
          deskLoads.teams.drop();
          dispatch(caseMgmtActions.LoadTeamsListSuccess([team], 1));
        } else {
          // By now another team is open.
          dispatch(caseMgmtActions.LoadTeamsListFail());
        }
        return team;
      } catch (error) {
        dispatch(caseMgmtActions.LoadTeamsListFail());
        throw error;
      }
    },

  LoadTeamsList:
    ({ orderBy = 'name', ...page }: DeskPage = {}): Command<Promise<FoundTeams | 'dropped'>> =>
    async (dispatch) => {
      dispatch(caseMgmtActions.LoadTeamsListStart());
      try {
        const answer = await deskLoads.teams.begin(
          dispatch(fetchTeamsWithLeads({ ...page, orderBy })),
        );
        if (answer === 'dropped') return answer;
        dispatch(caseMgmtActions.LoadTeamsListSuccess(answer.results, answer.count));
        return answer;
      } catch (error) {
        dispatch(caseMgmtActions.LoadTeamsListFail());
        throw error;
      }
    },

  LoadTeamByDepartment:
    ({ serviceDepartmentID, ...page }: DepartmentPage): Command<Promise<FoundTeams | 'dropped'>> =>
    async (dispatch) => {
      if (!serviceDepartmentID) throw new Error('Error serviceDepartmentID is missing');
      listOwners.departmentTeams = serviceDepartmentID;
      const filter = `service_department__EQ=${serviceDepartmentID}`;
      return dispatch(fillDepartmentTeams(page, filter));
    },

  /** As `LoadTeamByDepartment`, of what `serviceDepartmentTeam.searchTerm` finds. */
  searchTeamTerm:
    ({ serviceDepartmentID, ...page }: DepartmentPage): Command<Promise<FoundTeams | 'dropped'>> =>
    async (dispatch, getState) => {
      if (!serviceDepartmentID) throw new Error('Error serviceDepartmentID is missing');
      const { searchTerm } = getState().caseMgmt.serviceDepartmentTeam;
      const filter = `service_department__EQ=${serviceDepartmentID}&name__IC=${searchTerm}`;
      listOwners.departmentTeams = serviceDepartmentID;
      dispatch(caseMgmtActions.setIsSearchingTeamTerm());
      return dispatch(fillDepartmentTeams(page, encodeURI(filter)));
    },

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

  /** All of them, however many pages they take. */
  getServiceTeamLocations:
    (serviceTeamID: number): Command<Promise<readonly ServiceTeamLocation[] | 'dropped'>> =>
    async (dispatch, _getState, { APIcall }) => {
      dispatch(caseMgmtActions.getServiceTeamLocationsStart());
      try {
        const locations = await deskLoads.teamLocations.begin(
          fetchWholeList<ServiceTeamLocation>(APIcall, {
            url: apiEndpoints.genPath('qvrCaseMgmt.locationServiceTeam'),
            query: { qvr_filters: `service_team__EQ=${serviceTeamID}` },
            token: true,
            preventShowError: true,
          }),
        );
        if (locations === 'dropped') return locations;
        dispatch(caseMgmtActions.getServiceTeamLocationsSuccess(locations));
        return locations;
      } catch (error) {
        dispatch(caseMgmtActions.getServiceTeamLocationsFail());
        throw error;
      }
    },

  addServiceTeamLocation:
    (
      service_team: number,
      { id: location, name: label }: { readonly id: number; readonly name: string },
    ): Command<Promise<void>> =>
    async (_dispatch, _getState, { APIcall }) => {
      const url = apiEndpoints.genPath('qvrCaseMgmt.locationServiceTeam');
      await forChanges(APIcall).post({ url, data: { label, location, service_team }, token: true });
    },

  removeServiceTeamLocation:
    (locationTeamID: number): Command<Promise<void>> =>
    async (_dispatch, _getState, { APIcall }) => {
      const url = apiEndpoints.genPath('qvrCaseMgmt.locationServiceTeam.instance', {
        locationTeamID,
      });
      await forChanges(APIcall).del({ url, token: true });
    },

  /** The form is that of `imageHelpers.convertFormDataServiceTeam`. */
  addTeamImage:
    (form: FormData, onAdded?: () => void): Command<Promise<void>> =>
    async (_dispatch, _getState, { APIcall }) => {
      const url = apiEndpoints.genPath('qvrCaseMgmt.serviceTeamImage');
      await forChanges(APIcall).post({ url, data: form, token: true });
      onAdded?.();
    },

  /** The server fetches them there. */
  importMembersFromServiceNow:
    (serviceTeamID: number, team_sys_id: string): Command<Promise<unknown>> =>
    async (dispatch) => {
      if (!serviceTeamID) throw new Error('Error Team ID to import an existing team');
      return dispatch(postToTeam('importMembersFromServiceNow', serviceTeamID, { team_sys_id }));
    },
};

export function toTeamValues(team?: Partial<ServiceTeam>): TeamValues {
  return {
    team_name: team?.name ?? '',
    classification: team?.classification ?? null,
    description: team?.description ?? '',
    team_lead: team?.team_lead ?? null,
  };
}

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
      await dispatch(teamThunks.sendInvitation(team, created));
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

function fetchTeam(serviceTeamID: number): Command<Promise<ServiceTeam>> {
  return async (_dispatch, _getState, { APIcall }) => {
    const url = apiEndpoints.genPath('qvrCaseMgmt.serviceTeam.instance', { serviceTeamID });
    return readRecord(await APIcall.get<ServiceTeam>({ url, token: true, preventShowError: true }));
  };
}

function fetchTeamsWithLeads(page: DeskPage, filter?: string): Command<Promise<FoundTeams>> {
  return async (dispatch) => {
    const answer = await dispatch(
      fetchDeskPage<ServiceTeam>('qvrCaseMgmt.serviceTeam', page, filter),
    );
    await dispatch(loadPeople(answer.results.map((team) => team.team_lead)));
    return answer;
  };
}

function fillDepartmentTeams(
  page: DeskPage,
  filter: string,
): Command<Promise<FoundTeams | 'dropped'>> {
  return async (dispatch) => {
    dispatch(caseMgmtActions.LoadDepartmentTeamListStart());
    try {
      const answer = await deskLoads.departmentTeams.begin(
        dispatch(fetchTeamsWithLeads(page, filter)),
      );
      if (answer === 'dropped') return answer;
      dispatch(caseMgmtActions.LoadDepartmentTeamListSuccess(answer.results, answer.count));
      return answer;
    } catch (error) {
      dispatch(caseMgmtActions.LoadDepartmentTeamListFail());
      throw error;
    }
  };
}

function postToTeam<Answer>(
  what:
    | 'changeDirectLinkedTeamLead'
    | 'createMembership'
    | 'importMembersFromServiceNow'
    | 'removeMembership'
    | 'sendInvitation',
  serviceTeamID: number,
  data: object,
  preventShowError = true,
): Command<Promise<Answer>> {
  return async (_dispatch, _getState, { APIcall }) => {
    const url = apiEndpoints.genPath(`qvrCaseMgmt.serviceTeam.instance.${what}`, { serviceTeamID });
    return (await forChanges(APIcall).post<Answer>({ url, data, token: true, preventShowError }))
      .body;
  };
}

function inviteLead(
  { id, team_lead, team_members }: ServiceTeam,
  occasion: 'creation' | 'update',
): Command<Promise<void>> {
  return async (dispatch) => {
    const [first] = team_members ?? [];
    if (!team_lead || !first) {
      throw new Error(`No Team Lead has been added during the team ${occasion} on BE`);
    }
    await dispatch(postToTeam('sendInvitation', id, { team_relationship_id: first.id }));
  };
}

function ensureTeamLeadUser(
  { team_lead }: ServiceTeam,
  state: RootState,
): Command<Promise<unknown>> {
  return async (dispatch) =>
    selectEntity(state, 'users', team_lead) ?? dispatch(loadPeople([team_lead]));
}

/** Whoever joins or leaves a team themselves gets or loses rights with it. */
function refreshOwnGroups(user: number | undefined, state: RootState): Command<Promise<void>> {
  return async (dispatch) => {
    if (user && user === getCurrentUserId(state)) {
      await dispatch(userLoadThunks.addUserEntity(user, true));
    }
  };
}

function writeTeam({ classification, description, team_name: name }: TeamValues) {
  return { classification, description, name };
}

function hasValues(values: object | undefined): boolean {
  return Object.keys(values ?? {}).length > 0;
}
