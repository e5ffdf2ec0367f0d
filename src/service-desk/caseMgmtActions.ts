/*
 * Builds the plain action objects for the service desk, in groups by subject that are merged into
 * one table at the end. Nothing here touches the server or the state: a creator puts its arguments
 * beside a type, and the rule of that type in caseMgmtLateRules does the work. Importing that
 * module for its effect alone makes sure that the rules are added wherever these creators are
 * used. The rules import only the type of this table, which is gone at run time, so the two
 * modules don't load each other in a circle. Work that takes time is mostly told in steps: a
 * start, then a success or a failure that ends it.
 */
import { ACTION_TYPES } from '#/core/actionTypes';
import type { UnknownRecord } from '#/core/entities/entityRecords';
import './caseMgmtLateRules';
import type {
  ApprovalTeamChoice,
  DepartmentClassification,
  ServiceDepartment,
  ServiceDepartmentRoute,
  ServiceTeam,
  ServiceTeamLocation,
  ServiceTeamMembership,
  TaskCategory,
  TaskClassification,
  TaskStatusRecord,
  TaskSubStatus,
  TaskTypeRecord,
} from './records';

/** The teams that somebody works for, and which of them is looked at. */
const teamContextActions = {
  // Called with nothing or with null it clears the choice. selectSelectedServiceTeamId then falls
  // back to the address, the default team or the first of mine.
  selectServiceTeam: (serviceTeamId: number | null = null) => ({
    type: ACTION_TYPES.SELECT_SERVICE_TEAM,
    serviceTeamId,
  }),
  // Null and an empty text both count as no choice, and selectSelectedApprovalTeamId then reads
  // the team from the address.
  selectApprovalServiceTeam: (serviceTeamId: ApprovalTeamChoice) => ({
    type: ACTION_TYPES.SELECT_APPROVAL_SERVICE_TEAM,
    serviceTeamId,
  }),
  /** An empty record clears it. */
  setDefaultServiceTeam: (serviceTeam: Partial<ServiceTeam>) => ({
    type: ACTION_TYPES.SET_DEFAULT_SERVICE_TEAM,
    serviceTeam,
  }),
  // Shares one error field with setMyTeamsFailure, so the later message replaces the earlier one.
  defaultServiceTeamFailure: (errorMsg: string) => ({
    type: ACTION_TYPES.DEFAULT_SERVICE_TEAM_ERROR,
    errorMsg,
  }),
  // The order matters: the first team is the last resort of selectSelectedServiceTeamId, and my
  // departments are listed in the same order.
  setMyTeams: (serviceTeams: readonly ServiceTeam[]) => ({
    type: ACTION_TYPES.SET_MY_TEAMS,
    serviceTeams,
  }),
  setMyTeamsFailure: (errorMsg: string) => ({ type: ACTION_TYPES.SET_MY_TEAMS_ERROR, errorMsg }),
  // Raises the flag only. The message of an earlier failure stays until this attempt succeeds or
  // fails.
  setConfigDefaultServiceTeamStart: () => ({
    type: ACTION_TYPES.SET_CONFIG_DEFAULT_SERVICE_TEAM_START,
  }),
  // Carries no team: the default team in the state changes only through setDefaultServiceTeam.
  setConfigDefaultServiceTeamSuccess: () => ({
    type: ACTION_TYPES.SET_CONFIG_DEFAULT_SERVICE_TEAM_SUCCESS,
  }),
  setConfigDefaultServiceTeamError: (errorMsg: string) => ({
    type: ACTION_TYPES.SET_CONFIG_DEFAULT_SERVICE_TEAM_ERROR,
    errorMsg,
  }),
  /** By team. The slice `cases` keeps them. */
  setAreFeedsRead: (areFeedsRead: Readonly<Record<string, boolean>>) => ({
    type: ACTION_TYPES.SET_ARE_FEEDS_READ,
    areFeedsRead,
  }),
  /** What the address of the open list asks for. */
  setLocationQuery: (query: Readonly<Record<string, unknown>> = {}) => ({
    type: ACTION_TYPES.CASE_SET_QUERY,
    query,
  }),
};

/** What cases can be: their types, states and the substates that a team has given them. */
const taskLookupActions = {
  // Substates that were loaded before stay in place while new ones are on their way.
  loadSubstatesStart: () => ({ type: ACTION_TYPES.LOAD_SUBSTATES_START }),
  loadSubstatesFail: () => ({ type: ACTION_TYPES.LOAD_SUBSTATES_FAIL }),
  // All three parts come in one action, so that no reader sees a new list beside an old
  // dictionary.
  loadSubstatesSuccess: ({
    count,
    dictionary,
    list,
  }: {
    /**
     * Stored as given, not worked out from the list.
     */
    readonly count: number;
    readonly dictionary: Readonly<Record<string, TaskSubStatus>>;
    readonly list: readonly TaskSubStatus[];
  }) => ({ type: ACTION_TYPES.LOAD_SUBSTATES_SUCCESS, count, dictionary, list }),
  // A single step without start or failure: the list is replaced at once and no loading flag is
  // involved.
  loadTaskClassifications: (taskClassifications: readonly TaskClassification[]) => ({
    type: ACTION_TYPES.LOAD_TASK_CLASSFICATIONS,
    taskClassifications,
  }),
  loadTaskStatusesStart: () => ({ type: ACTION_TYPES.LOAD_TASK_STATUSES_START }),
  loadTaskStatusesFail: () => ({ type: ACTION_TYPES.LOAD_TASK_STATUSES_FAIL }),
  // Unlike the substates, statuses come as a list alone, without count or dictionary.
  loadTaskStatusesSuccess: (list: readonly TaskStatusRecord[]) => ({
    type: ACTION_TYPES.LOAD_TASK_STATUSES_SUCCESS,
    list,
  }),
  loadTaskTypesStart: () => ({ type: ACTION_TYPES.LOAD_TASK_TYPES_START }),
  loadTaskTypesFail: () => ({ type: ACTION_TYPES.LOAD_TASK_TYPES_FAIL }),
  loadTaskTypesSuccess: (list: readonly TaskTypeRecord[]) => ({
    type: ACTION_TYPES.LOAD_TASK_TYPES_SUCCESS,
    list,
  }),
};

/**
 * Departments with their routes, classifications and categories. Departments, routes and
 * categories each have a loading flag of their own, so one can load while another is shown.
 */
const departmentActions = {
  loadServiceDepartmentStart: () => ({ type: ACTION_TYPES.LOAD_SERVICE_DEPARTMENT_START }),
  loadServiceDepartmentFail: () => ({ type: ACTION_TYPES.LOAD_SERVICE_DEPARTMENT_FAIL }),
  // The count travels apart from the rows and is stored without being compared with them.
  loadServiceDepartmentSuccess: (results: readonly ServiceDepartment[], count: number) => ({
    type: ACTION_TYPES.LOAD_SERVICE_DEPARTMENT_SUCCESS,
    results,
    count,
  }),
  loadServiceDepartmentRouteListStart: () => ({
    type: ACTION_TYPES.LOAD_SERVICE_DEPARTMENT_ROUTE_START,
  }),
  loadServiceDepartmentRouteListFail: () => ({
    type: ACTION_TYPES.LOAD_SERVICE_DEPARTMENT_ROUTE_FAIL,
  }),
  loadServiceDepartmentRouteListSuccess: (results: readonly ServiceDepartmentRoute[]) => ({
    type: ACTION_TYPES.LOAD_SERVICE_DEPARTMENT_ROUTE_SUCCESS,
    results,
  }),
  // The count is the new total, not a difference: with 4 departments before, pass 5.
  addServiceDepartmentSuccess: (newDepartment: ServiceDepartment, count: number) => ({
    type: ACTION_TYPES.ADD_SERVICE_DEPARTMENT_SUCCESS,
    newDepartment,
    count,
  }),
  // The rule finds the row by the id inside the edited record, and notes that id until
  // ServiceDepartmentReloaded clears it.
  editServiceDepartmentSuccess: (
    editedDepartment: ServiceDepartment,
    serviceDepartmentID: number,
  ) => ({
    type: ACTION_TYPES.EDIT_SERVICE_DEPARTMENT_SUCCESS,
    editedDepartment,
    serviceDepartmentID,
  }),
  ServiceDepartmentReloaded: () => ({ type: ACTION_TYPES.SERVICE_DEPARTMENT_RELOADED }),
  // One id is remembered at a time, so a second start takes the place of the first.
  startDeleteOnDepartment: (serviceDepartmentID: number) => ({
    type: ACTION_TYPES.DELETE_SERVICE_DEPARTMENT_START,
    serviceDepartmentID,
  }),
  // Needs the id again, because the row is removed by this one and not by the id noted at the
  // start.
  deleteOnDepartmentSuccess: (serviceDepartmentID: number) => ({
    type: ACTION_TYPES.DELETE_SERVICE_DEPARTMENT_SUCCESS,
    serviceDepartmentID,
  }),
  deleteOnDepartmentFail: () => ({ type: ACTION_TYPES.DELETE_SERVICE_DEPARTMENT_FAIL }),
  setSearchDepartmentTerm: (term: string) => ({
    type: ACTION_TYPES.SET_SEARCH_SERVICE_DEPARTMENT,
    term,
  }),
  // Its flag is shared with loadTeamClassification, whose answer lowers it too.
  loadDepartmentClassificationStart: () => ({
    type: ACTION_TYPES.LOAD_DEPARTMENT_CLASSIFICATION_START,
  }),
  loadDepartmentClassificationSuccess: (results: readonly DepartmentClassification[]) => ({
    type: ACTION_TYPES.LOAD_DEPARTMENT_CLASSIFICATION_SUCCESS,
    results,
  }),
  // Ends the loading; classifications that were loaded before stay.
  loadDepartmentClassificationError: (error: unknown) => ({
    type: ACTION_TYPES.LOAD_DEPARTMENT_CLASSIFICATION_FAIL,
    error,
  }),
  loadTaskCategoriesStart: () => ({ type: ACTION_TYPES.LOAD_TASK_CATEGORIES_START }),
  loadTaskCategoriesFail: () => ({ type: ACTION_TYPES.LOAD_TASK_CATEGORIES_FAIL }),
  loadTaskCategoriesSuccess: (categories: readonly TaskCategory[], count: number) => ({
    type: ACTION_TYPES.LOAD_TASK_CATEGORIES_SUCCESS,
    categories,
    count,
  }),
  // The type speaks of a team, but the id is that of a category and is looked for among the
  // categories of departments.
  deleteDepartmentCategoryStart: (categoryID: number) => ({
    type: ACTION_TYPES.DELETE_CATEGORY_SERVICE_DEPARTMENT_TEAM_START,
    categoryID,
  }),
  deleteDepartmentCategorySuccess: (categoryID: number) => ({
    type: ACTION_TYPES.DELETE_CATEGORY_SERVICE_DEPARTMENT_TEAM_SUCCESS,
    categoryID,
  }),
  deleteOnDepartmentCategoryFail: () => ({
    type: ACTION_TYPES.DELETE_CATEGORY_SERVICE_DEPARTMENT_TEAM_FAIL,
  }),
};

/** The teams of one department. */
const departmentTeamActions = {
  // Creating, loading and updating teams of a department share one loading flag, so whichever ends
  // first lowers it.
  createNewTeamStart: () => ({ type: ACTION_TYPES.CREATE_TEAM_SERVICE_DEPARTMENT_START }),
  createNewTeamFail: () => ({ type: ACTION_TYPES.CREATE_TEAM_SERVICE_DEPARTMENT_FAIL }),
  // The new team is put at the top of the list, and the count is taken from the list's new length.
  createNewTeamSuccess: (team: ServiceTeam) => ({
    type: ACTION_TYPES.CREATE_TEAM_SERVICE_DEPARTMENT_SUCCESS,
    team,
  }),
  LoadDepartmentTeamListStart: () => ({ type: ACTION_TYPES.LOAD_TEAM_SERVICE_DEPARTMENT_START }),
  LoadDepartmentTeamListFail: () => ({ type: ACTION_TYPES.LOAD_TEAM_SERVICE_DEPARTMENT_FAIL }),
  LoadDepartmentTeamListSuccess: (results: readonly ServiceTeam[], count: number) => ({
    type: ACTION_TYPES.LOAD_TEAM_SERVICE_DEPARTMENT_SUCCESS,
    results,
    count,
  }),
  // Puts the whole part back to its initial values, except for the id of a team that is being
  // deleted.
  resetDepartmentTeamListSearch: () => ({ type: ACTION_TYPES.RESET_DEPARTMENT_TEAM_LIST_SEARCH }),
  deleteTeamStart: (teamID: number) => ({
    type: ACTION_TYPES.DELETE_TEAM_SERVICE_DEPARTMENT_START,
    teamID,
  }),
  deleteTeamSuccess: (teamID: number) => ({
    type: ACTION_TYPES.DELETE_TEAM_SERVICE_DEPARTMENT_SUCCESS,
    teamID,
  }),
  deleteTeamFail: () => ({ type: ACTION_TYPES.DELETE_TEAM_SERVICE_DEPARTMENT_FAIL }),
  updateTeamStart: () => ({ type: ACTION_TYPES.UPDATE_TEAM_SERVICE_DEPARTMENT_START }),
  updateTeamFail: () => ({ type: ACTION_TYPES.UPDATE_TEAM_SERVICE_DEPARTMENT_FAIL }),
  // The record takes the place of the row with the same id; a team that isn't in the list is not
  // added.
  updateTeamSuccess: (team: ServiceTeam) => ({
    type: ACTION_TYPES.UPDATE_TEAM_SERVICE_DEPARTMENT_SUCCESS,
    team,
  }),
  // Keeps the term only. Loading the teams that match it is a separate step.
  setSearchTeamTerm: (term: string) => ({
    type: ACTION_TYPES.SET_SEARCH_TEAM_SERVICE_DEPARTMENT,
    term,
  }),
  // Nothing but a finished or failed load of the department's teams, or a reset of the search,
  // ends this mark.
  setIsSearchingTeamTerm: () => ({ type: ACTION_TYPES.IS_SEARCHING_TEAM_SERVICE_DEPARTMENT }),
  /** `results` is the whole answer. */
  loadTeamClassification: (results: UnknownRecord, departmentName: string) => ({
    type: ACTION_TYPES.LOAD_TEAM_CLASSIFICATION_DEPARTMENT,
    results,
    departmentName,
  }),
};

/** The list of all teams, and the team that is edited. */
const teamActions = {
  LoadTeamsListStart: () => ({ type: ACTION_TYPES.LOAD_TEAMS_LIST_START }),
  LoadTeamsListFail: () => ({ type: ACTION_TYPES.LOAD_TEAMS_LIST_FAIL }),
  LoadTeamsListSuccess: (results: readonly ServiceTeam[], count: number) => ({
    type: ACTION_TYPES.LOAD_TEAMS_LIST_SUCCESS,
    results,
    count,
  }),
  // Comes as a list but is kept by name; of two roles with one name the later stays.
  loadTeamRole: (teamRole: readonly { readonly name: string }[]) => ({
    type: ACTION_TYPES.LOAD_TEAM_ROLE,
    teamRole,
  }),
  // What is loaded here are the members of a team, as the type says, not the team's own record.
  loadTeamStart: () => ({ type: ACTION_TYPES.LOAD_TEAM_MEMBER_START }),
  loadTeamFail: () => ({ type: ACTION_TYPES.LOAD_TEAM_MEMBER_FAIL }),
  // The rows become the memberships, while the count goes to the part that holds the teams.
  loadTeamSuccess: (results: readonly ServiceTeamMembership[], count: number) => ({
    type: ACTION_TYPES.LOAD_TEAM_MEMBER_SUCCESS,
    results,
    count,
  }),
  // Changes the page's list only: a row with the id "newMember" appears at the top until
  // cleanMembersList removes it.
  startAddMember: () => ({ type: ACTION_TYPES.START_ADD_TEAM_MEMBER }),
  cleanMembersList: () => ({ type: ACTION_TYPES.CLEAN_ADD_TEAM_MEMBER }),
  addTeamMemberStart: () => ({ type: ACTION_TYPES.ADD_TEAM_MEMBER_START }),
  addTeamMemberFail: () => ({ type: ACTION_TYPES.ADD_TEAM_MEMBER_FAIL }),
  // Replaces the row of the same user, or is put first when there is none.
  addTeamMemberSuccess: (member: ServiceTeamMembership) => ({
    type: ACTION_TYPES.ADD_TEAM_MEMBER_SUCCESS,
    member,
  }),
  // The id of the membership, neither that of the user nor that of the team.
  deleteMemberStart: (relationshipID: number) => ({
    type: ACTION_TYPES.DELETE_TEAM_MEMBER_START,
    relationshipID,
  }),
  deleteMemberFail: () => ({ type: ACTION_TYPES.DELETE_TEAM_MEMBER_FAIL }),
  deleteMemberSuccess: (relationshipID: number) => ({
    type: ACTION_TYPES.DELETE_TEAM_MEMBER_SUCCESS,
    relationshipID,
  }),
  // Locations and substates use the same loading flag as the members and the list of teams.
  getServiceTeamLocationsStart: () => ({ type: ACTION_TYPES.GET_SERVICE_TEAM_LOCATIONS_START }),
  getServiceTeamLocationsSuccess: (locations: readonly ServiceTeamLocation[]) => ({
    type: ACTION_TYPES.GET_SERVICE_TEAM_LOCATIONS_SUCCESS,
    locations,
  }),
  getServiceTeamLocationsFail: () => ({ type: ACTION_TYPES.GET_SERVICE_TEAM_LOCATIONS_FAIL }),
  loadServiceTeamSubstatesStart: () => ({ type: ACTION_TYPES.LOAD_SERVICE_TEAM_SUBSTATES_START }),
  loadServiceTeamSubstatesFail: () => ({ type: ACTION_TYPES.LOAD_SERVICE_TEAM_SUBSTATES_FAIL }),
  loadServiceTeamSubstatesSuccess: (results: readonly TaskSubStatus[], count: number) => ({
    type: ACTION_TYPES.LOAD_SERVICE_TEAM_SUBSTATES_SUCCESS,
    results,
    count,
  }),
  // Takes the record rather than a position, since the row is looked up by id when the action
  // arrives.
  removeSubstatesSuccess: (substate: TaskSubStatus) => ({
    type: ACTION_TYPES.REMOVE_SERVICE_TEAM_SUBSTATES_SUCCESS,
    substate,
  }),
  updateSubstatesSuccess: (substate: TaskSubStatus) => ({
    type: ACTION_TYPES.UPDATE_SERVICE_TEAM_SUBSTATES_SUCCESS,
    substate,
  }),
};

/** Everything that happens to the service desk: its departments and teams, and who works for them. */
export const caseMgmtActions = {
  ...teamContextActions,
  ...taskLookupActions,
  ...departmentActions,
  ...departmentTeamActions,
  ...teamActions,
};
