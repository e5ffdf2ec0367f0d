/*
 * Adds the rules for the service desk's actions to caseMgmtReducer as soon as the module is
 * loaded; it exports nothing. A rule either writes into the draft it is given or returns a new
 * state, often built by changePart from one named part and the fields that differ. It must not do
 * both, since Immer throws when a changed draft comes with another return value. Starts raise a
 * flag or note an id, and the matching success or failure has to take it back. Lists are kept in
 * step by id through two small helpers.
 */
import type { caseMgmtActions } from './caseMgmtActions';
import { caseMgmtReducer, changePart, INITIAL_CASE_MGMT } from './caseMgmtState';
import type { ServiceTeamMembership } from './records';

/**
 * Text is allowed beside numbers because the row for a member not yet saved has the id
 * "newMember".
 */
interface WithId {
  readonly id: number | string;
}

/**
 * Gives a new array in the old order: 2 taken out of 1, 2, 3 leaves 1, 3. An unknown id takes out
 * nothing, and since the comparison is strict, 7 doesn't match "7".
 */
const without = <Row extends WithId>(list: readonly Row[], gone: Row['id']): readonly Row[] =>
  list.filter(({ id }) => id !== gone);

/**
 * Swaps the whole row without merging fields and keeps its position. When no row has the id, the
 * rows stay as they are and nothing is appended.
 */
const replaceIn = <Row extends WithId>(list: readonly Row[], changed: Row): readonly Row[] =>
  list.map((row) => (row.id === changed.id ? changed : row));

// The type argument ties each rule to the creator of its action, so the fields that a rule reads
// are those that the creator sends.
caseMgmtReducer.add<typeof caseMgmtActions>({
  // Clears the error as well, even one left by the default team, because both share the field.
  SET_MY_TEAMS: (state, { serviceTeams }) => ({
    ...state,
    myServiceTeams: serviceTeams,
    defaultServiceTeamError: '',
  }),
  // The teams loaded before stay, so a failed reload doesn't empty the choice.
  SET_MY_TEAMS_ERROR: (state, { errorMsg }) => {
    state.defaultServiceTeamError = errorMsg;
  },
  // Replaces the record whole. After an empty one the id is undefined, and
  // selectSelectedServiceTeamId goes on to the first of my teams.
  SET_DEFAULT_SERVICE_TEAM: (state, { serviceTeam }) => ({
    ...state,
    defaultServiceTeam: serviceTeam,
    defaultServiceTeamError: '',
  }),
  DEFAULT_SERVICE_TEAM_ERROR: (state, { errorMsg }) => {
    state.defaultServiceTeamError = errorMsg;
  },
  SELECT_SERVICE_TEAM: (state, { serviceTeamId }) => {
    state.selectedServiceTeamId = serviceTeamId;
  },
  SELECT_APPROVAL_SERVICE_TEAM: (state, { serviceTeamId }) => {
    state.selectedApprovalServiceTeamId = serviceTeamId;
  },
  SET_CONFIG_DEFAULT_SERVICE_TEAM_START: (state) => {
    state.settingConfigDefaultServiceTeam = true;
  },
  SET_CONFIG_DEFAULT_SERVICE_TEAM_SUCCESS: (state) => {
    state.settingConfigDefaultServiceTeam = false;
    state.settingConfigDefaultServiceTeamError = '';
  },
  // Lowers the flag here too; otherwise the setting would seem to be under way for good after a
  // failure.
  SET_CONFIG_DEFAULT_SERVICE_TEAM_ERROR: (state, { errorMsg }) => {
    state.settingConfigDefaultServiceTeam = false;
    state.settingConfigDefaultServiceTeamError = errorMsg;
  },
  // The new query replaces the old one instead of being merged, so a team that is no longer in the
  // address stops counting.
  CASE_SET_QUERY: (state, { query }) => ({ ...state, queryParams: query }),

  LOAD_SUBSTATES_START: (state) => changePart(state, 'taskSubStatuses', { isLoading: true }),
  LOAD_SUBSTATES_FAIL: (state) => changePart(state, 'taskSubStatuses', { isLoading: false }),
  // Lowers the flag in the same step that brings the data, so no state shows finished loading with
  // the old list.
  LOAD_SUBSTATES_SUCCESS: (state, { count, dictionary, list }) =>
    changePart(state, 'taskSubStatuses', { isLoading: false, count, dictionary, list }),
  LOAD_TASK_STATUSES_START: (state) => changePart(state, 'taskStatuses', { isLoading: true }),
  LOAD_TASK_STATUSES_FAIL: (state) => changePart(state, 'taskStatuses', { isLoading: false }),
  LOAD_TASK_STATUSES_SUCCESS: (state, { list }) =>
    changePart(state, 'taskStatuses', { isLoading: false, list }),
  LOAD_TASK_TYPES_START: (state) => changePart(state, 'taskTypes', { isLoading: true }),
  LOAD_TASK_TYPES_FAIL: (state) => changePart(state, 'taskTypes', { isLoading: false }),
  LOAD_TASK_TYPES_SUCCESS: (state, { list }) =>
    changePart(state, 'taskTypes', { isLoading: false, list }),
  LOAD_TASK_CLASSFICATIONS: (state, { taskClassifications }) => ({ ...state, taskClassifications }),

  LOAD_SERVICE_DEPARTMENT_START: (state) =>
    changePart(state, 'serviceDepartment', { isLoading: true }),
  LOAD_SERVICE_DEPARTMENT_FAIL: (state) =>
    changePart(state, 'serviceDepartment', { isLoading: false }),
  // Overwrites the rows, so what was in the list before is not kept.
  LOAD_SERVICE_DEPARTMENT_SUCCESS: (state, { results, count }) =>
    changePart(state, 'serviceDepartment', { count, list: results, isLoading: false }),
  // A new department goes to the end of the list, and the count is the one that came with the
  // action.
  ADD_SERVICE_DEPARTMENT_SUCCESS: (state, { newDepartment, count }) =>
    changePart(state, 'serviceDepartment', {
      count,
      list: [...state.serviceDepartment.list, newDepartment],
      isLoading: false,
    }),
  // The count stays, as no row comes or goes. The noted id lasts until
  // SERVICE_DEPARTMENT_RELOADED.
  EDIT_SERVICE_DEPARTMENT_SUCCESS: (state, { editedDepartment }) =>
    changePart(state, 'serviceDepartment', {
      list: replaceIn(state.serviceDepartment.list, editedDepartment),
      ServiceDepartmentEdited: editedDepartment.id,
      isLoading: false,
    }),
  SERVICE_DEPARTMENT_RELOADED: (state) => {
    state.serviceDepartment.ServiceDepartmentEdited = null;
  },
  DELETE_SERVICE_DEPARTMENT_START: (state, { serviceDepartmentID }) => {
    state.serviceDepartment.loadingDeleteID = serviceDepartmentID;
  },
  DELETE_SERVICE_DEPARTMENT_FAIL: (state) => {
    state.serviceDepartment.loadingDeleteID = null;
  },
  // The count is lowered by one and not read from the list, since the two are stored separately: a
  // count of 25 beside 10 rows becomes 24 beside 9. The lower bound keeps a count of 0 from
  // turning into -1.
  DELETE_SERVICE_DEPARTMENT_SUCCESS: (state, { serviceDepartmentID }) => {
    const { count, list } = state.serviceDepartment;
    return changePart(state, 'serviceDepartment', {
      count: Math.max(0, count - 1),
      list: without(list, serviceDepartmentID),
      loadingDeleteID: null,
    });
  },
  SET_SEARCH_SERVICE_DEPARTMENT: (state, { term }) => {
    state.serviceDepartment.searchTerm = term;
  },

  LOAD_SERVICE_DEPARTMENT_ROUTE_START: (state) => {
    state.serviceDepartmentRoute.isLoadingDepartmentRoute = true;
  },
  LOAD_SERVICE_DEPARTMENT_ROUTE_FAIL: (state) => {
    state.serviceDepartmentRoute.isLoadingDepartmentRoute = false;
  },
  // Sets both fields of the part at once, so nothing of the old part is carried over.
  LOAD_SERVICE_DEPARTMENT_ROUTE_SUCCESS: (state, { results }) => ({
    ...state,
    serviceDepartmentRoute: { isLoadingDepartmentRoute: false, list: results },
  }),

  // Answers are kept by department name: a second one for the same name replaces the first, and
  // those of other departments stay.
  LOAD_TEAM_CLASSIFICATION_DEPARTMENT: (state, { results, departmentName }) => ({
    ...state,
    teamClassification: { ...state.teamClassification, [departmentName]: results },
    isLoadingteamClassification: false,
  }),
  // The flag is named after team classifications but also covers those of departments.
  LOAD_DEPARTMENT_CLASSIFICATION_START: (state) => {
    state.isLoadingteamClassification = true;
  },
  LOAD_DEPARTMENT_CLASSIFICATION_FAIL: (state) => {
    state.isLoadingteamClassification = false;
  },
  LOAD_DEPARTMENT_CLASSIFICATION_SUCCESS: (state, { results }) => ({
    ...state,
    departmentClassification: results,
    isLoadingteamClassification: false,
  }),

  LOAD_TASK_CATEGORIES_START: (state) => {
    state.serviceDepartmentCategories.isLoading = true;
  },
  LOAD_TASK_CATEGORIES_FAIL: (state) => {
    state.serviceDepartmentCategories.isLoading = false;
  },
  LOAD_TASK_CATEGORIES_SUCCESS: (state, { categories, count }) =>
    changePart(state, 'serviceDepartmentCategories', { count, isLoading: false, list: categories }),
  DELETE_CATEGORY_SERVICE_DEPARTMENT_TEAM_START: (state, { categoryID }) => {
    state.serviceDepartmentCategories.loadingDeleteID = categoryID;
  },
  DELETE_CATEGORY_SERVICE_DEPARTMENT_TEAM_FAIL: (state) => {
    state.serviceDepartmentCategories.loadingDeleteID = null;
  },
  // Here the count follows the rows that are left, unlike that of the departments: 3 rows less one
  // give 2, whatever the count was before.
  DELETE_CATEGORY_SERVICE_DEPARTMENT_TEAM_SUCCESS: (state, { categoryID }) => {
    const list = without(state.serviceDepartmentCategories.list, categoryID);
    const fields = { count: list.length, list, loadingDeleteID: null };
    return changePart(state, 'serviceDepartmentCategories', fields);
  },

  CREATE_TEAM_SERVICE_DEPARTMENT_START: (state) =>
    changePart(state, 'serviceDepartmentTeam', { isLoading: true }),
  CREATE_TEAM_SERVICE_DEPARTMENT_FAIL: (state) =>
    changePart(state, 'serviceDepartmentTeam', { isLoading: false }),
  // The new team comes first, where it is seen at once, and the count becomes the number of rows:
  // 4 before, 5 after.
  CREATE_TEAM_SERVICE_DEPARTMENT_SUCCESS: (state, { team }) => {
    const list = [team, ...state.serviceDepartmentTeam.list];
    const fields = { count: list.length, list, isLoading: false };
    return changePart(state, 'serviceDepartmentTeam', fields);
  },
  LOAD_TEAM_SERVICE_DEPARTMENT_START: (state) =>
    changePart(state, 'serviceDepartmentTeam', { isLoading: true }),
  // Lowers the search mark as well, or a failed search would seem to go on.
  LOAD_TEAM_SERVICE_DEPARTMENT_FAIL: (state) =>
    changePart(state, 'serviceDepartmentTeam', { isLoading: false, isSearching: false }),
  LOAD_TEAM_SERVICE_DEPARTMENT_SUCCESS: (state, { results, count }) =>
    changePart(state, 'serviceDepartmentTeam', {
      count,
      list: results,
      isLoading: false,
      isSearching: false,
    }),
  // The id of a running delete is carried over, because clearing the search doesn't stop that
  // delete and its row should still show it.
  RESET_DEPARTMENT_TEAM_LIST_SEARCH: (state) => {
    const { loadingDeleteID } = state.serviceDepartmentTeam;
    const fields = { ...INITIAL_CASE_MGMT.serviceDepartmentTeam, loadingDeleteID };
    return changePart(state, 'serviceDepartmentTeam', fields);
  },
  DELETE_TEAM_SERVICE_DEPARTMENT_START: (state, { teamID }) => {
    state.serviceDepartmentTeam.loadingDeleteID = teamID;
  },
  DELETE_TEAM_SERVICE_DEPARTMENT_FAIL: (state) => {
    state.serviceDepartmentTeam.loadingDeleteID = null;
  },
  // Filters by the id of the action, so the right row goes even if another delete has been noted
  // meanwhile.
  DELETE_TEAM_SERVICE_DEPARTMENT_SUCCESS: (state, { teamID }) => {
    const list = without(state.serviceDepartmentTeam.list, teamID);
    const fields = { count: list.length, list, loadingDeleteID: null };
    return changePart(state, 'serviceDepartmentTeam', fields);
  },
  UPDATE_TEAM_SERVICE_DEPARTMENT_START: (state) =>
    changePart(state, 'serviceDepartmentTeam', { isLoading: true }),
  UPDATE_TEAM_SERVICE_DEPARTMENT_FAIL: (state) =>
    changePart(state, 'serviceDepartmentTeam', { isLoading: false }),
  // Replaces the row where it stands; the count needs no change.
  UPDATE_TEAM_SERVICE_DEPARTMENT_SUCCESS: (state, { team }) => {
    const list = replaceIn(state.serviceDepartmentTeam.list, team);
    return changePart(state, 'serviceDepartmentTeam', { list, isLoading: false });
  },
  SET_SEARCH_TEAM_SERVICE_DEPARTMENT: (state, { term }) => {
    state.serviceDepartmentTeam.searchTerm = term;
  },
  // Raised apart from isLoading, so that a search can be told from other work on the list.
  IS_SEARCHING_TEAM_SERVICE_DEPARTMENT: (state) => {
    state.serviceDepartmentTeam.isSearching = true;
  },

  LOAD_TEAMS_LIST_START: startTeamWork,
  LOAD_TEAMS_LIST_FAIL: (state) =>
    changePart(state, 'serviceTeam', { isLoading: false, isSearching: false }),
  LOAD_TEAMS_LIST_SUCCESS: (state, { results, count }) =>
    changePart(state, 'serviceTeam', {
      count,
      list: results,
      isLoading: false,
      isSearching: false,
    }),
  // Turns the list into a record by name. On a repeated name the last role wins, as
  // Object.fromEntries overwrites.
  LOAD_TEAM_ROLE: (state, { teamRole }) => ({
    ...state,
    teamRole: Object.fromEntries(teamRole.map((role) => [role.name, role])),
  }),

  LOAD_TEAM_MEMBER_START: startTeamWork,
  LOAD_TEAM_MEMBER_FAIL: endTeamWork,
  // The memberships must come after the spread: changePart returns the whole state, and its old
  // memberships would otherwise win.
  LOAD_TEAM_MEMBER_SUCCESS: (state, { results, count }) => ({
    ...changePart(state, 'serviceTeam', { count, isLoading: false }),
    teamRelationShip: results,
  }),
  // The braces matter: unshift returns the new length, and without them that number would be
  // returned as the state.
  START_ADD_TEAM_MEMBER: (state) => {
    state.teamRelationShip.unshift({ id: 'newMember' });
  },
  // Takes out every row with the placeholder's id, however many were added, and leaves saved
  // members alone.
  CLEAN_ADD_TEAM_MEMBER: (state) => ({
    ...state,
    teamRelationShip: without<ServiceTeamMembership>(state.teamRelationShip, 'newMember'),
  }),
  ADD_TEAM_MEMBER_START: startTeamWork,
  ADD_TEAM_MEMBER_FAIL: endTeamWork,
  ADD_TEAM_MEMBER_SUCCESS: (state, { member }) => {
    // Looks for the user and not for the membership's id, so a user who is already listed doesn't
    // appear twice. The result is -1 when there is no such row.
    const place = state.teamRelationShip.findIndex(({ user }) => user === member.user);
    // With place 3 this is splice(3, 1, member), which replaces that row. With -1 it is splice(0,
    // 0, member), which removes nothing and puts the member first.
    state.teamRelationShip.splice(Math.max(0, place), place < 0 ? 0 : 1, member);
    state.serviceTeam.isLoading = false;
  },
  // Notes the membership's id beside the shared flag, so the row concerned can be told from the
  // rest.
  DELETE_TEAM_MEMBER_START: (state, { relationshipID }) =>
    changePart(state, 'serviceTeam', { isLoading: true, loadingDeleteID: relationshipID }),
  DELETE_TEAM_MEMBER_FAIL: (state) =>
    changePart(state, 'serviceTeam', { isLoading: false, loadingDeleteID: null }),
  // As with loading members, the filtered list comes after the spread so that it replaces the old
  // one.
  DELETE_TEAM_MEMBER_SUCCESS: (state, { relationshipID }) => ({
    ...changePart(state, 'serviceTeam', { isLoading: false, loadingDeleteID: null }),
    teamRelationShip: without<ServiceTeamMembership>(state.teamRelationShip, relationshipID),
  }),

  GET_SERVICE_TEAM_LOCATIONS_START: startTeamWork,
  GET_SERVICE_TEAM_LOCATIONS_FAIL: endTeamWork,
  GET_SERVICE_TEAM_LOCATIONS_SUCCESS: (state, { locations }) =>
    changePart(state, 'serviceTeam', { locations, isLoading: false }),

  LOAD_SERVICE_TEAM_SUBSTATES_START: startTeamWork,
  LOAD_SERVICE_TEAM_SUBSTATES_FAIL: endTeamWork,
  LOAD_SERVICE_TEAM_SUBSTATES_SUCCESS: (state, { results, count }) =>
    changePart(state, 'serviceTeam', { substates: { count, list: results }, isLoading: false }),
  // The count is copied into the new object, which stands in for the old substates as a whole.
  UPDATE_SERVICE_TEAM_SUBSTATES_SUCCESS: (state, { substate }) => {
    const { count, list } = state.serviceTeam.substates;
    const substates = { count, list: replaceIn(list, substate) };
    return changePart(state, 'serviceTeam', { substates, isLoading: false });
  },
  REMOVE_SERVICE_TEAM_SUBSTATES_SUCCESS: (state, { substate }) => {
    // By now it may stand in another row.
    const { count, list } = state.serviceTeam.substates;
    // Searches by id again, so a list that was reloaded or reordered in the meantime does no harm.
    const rest = without(list, substate.id);
    // Lowers the count by the rows really taken out: a count of 12 with 10 rows becomes 11 when
    // one goes, and stays 12 when the substate was already gone.
    const substates = { count: count - (list.length - rest.length), list: rest };
    return changePart(state, 'serviceTeam', { substates, isLoading: false });
  },
});

/** One flag stands for everything that is loaded or changed about a team. */
function startTeamWork(state: { serviceTeam: { isLoading: boolean } }) {
  // The table above names this function while the module loads. That works because function
  // declarations are hoisted; a const arrow down here would throw.
  state.serviceTeam.isLoading = true;
}

/**
 * Ends the work without looking at what began it: with two loads under way, the first to fail
 * lowers the flag for both.
 */
function endTeamWork(state: { serviceTeam: { isLoading: boolean } }) {
  state.serviceTeam.isLoading = false;
}
