import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import { forChanges } from '#/backend/http/forChanges';
import type { ListAnswer } from '#/backend/http/httpTypes';
import { addCreated } from '#/backend/http/partlyCreated';
import { readChanged } from '#/backend/http/readChanged';
import { selectEntity } from '#/core/entities/entitySelectors';
import type { Command } from '#/core/store/command';
import type { RootState } from '#/core/store/rootState';
import { caseMgmtActions } from './caseMgmtActions';
import { createDeskRecord } from './createDeskRecord';
import { deskLoads, listOwners } from './deskLoads';
import { fetchDeskPage, type DeskPage } from './fetchDeskPage';
import { loadPeople } from './loadPeople';
import type { ServiceTeam } from './records';
import { fetchTeam, fetchTeamToChange, postToTeam } from './teamRequests';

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

/**
 * The teams of the service desk. Loads and saves tell nobody of a failure: the page does, where the list or the form stands.
 * What is changed with a single press (a deletion, a picture) is told by the client when it fails.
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
          createDeskRecord<ServiceTeam>('qvrCaseMgmt.serviceTeam', data, ['team_lead']),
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
        const { body: team } = await forChanges(APIcall).get<ServiceTeam>(call);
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
      const values = toTeamValues(await dispatch(fetchTeamToChange(serviceTeamID)));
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
        const known = () =>
          getState().caseMgmt.serviceTeam.list.find(({ id }) => id === serviceTeamID);
        const team = await readChanged(APIcall, answer, { known });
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

  /** The form is that of `imageHelpers.convertFormDataServiceTeam`. */
  addTeamImage:
    (form: FormData, onAdded?: () => void): Command<Promise<void>> =>
    async (_dispatch, _getState, { APIcall }) => {
      const url = apiEndpoints.genPath('qvrCaseMgmt.serviceTeamImage');
      await forChanges(APIcall).post({ url, data: form, token: true });
      onAdded?.();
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

function writeTeam({ classification, description, team_name: name }: TeamValues) {
  return { classification, description, name };
}

function hasValues(values: object | undefined): boolean {
  return Object.keys(values ?? {}).length > 0;
}
