import type { UnknownRecord } from '#/core/entities/entityRecords';
import { tableReducer } from '#/core/store/tableReducer';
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
  TellwynSearchCondition,
} from './records';

interface LoadedList<Row> {
  readonly isLoading: boolean;
  readonly list: readonly Row[];
}

interface CountedList<Row> extends LoadedList<Row> {
  readonly count: number;
  /** What is being deleted. */
  readonly loadingDeleteID: number | null;
}

interface SearchedList<Row> extends CountedList<Row> {
  readonly isSearching: boolean;
  readonly searchTerm: string;
}

/** Service departments and teams, their settings, and the teams that somebody works for. */
export interface CaseMgmtState {
  readonly tellwynSearchConditions: LoadedList<TellwynSearchCondition> & {
    readonly isAddingNew: boolean;
    readonly isUpdating: boolean;
    /** The department whose conditions the list holds. */
    readonly serviceDepartmentEID: string | null;
  };
  /** The company's; empty until it is known. */
  readonly defaultServiceTeam: Partial<ServiceTeam>;
  readonly defaultServiceTeamError: string;
  readonly departmentClassification?: readonly DepartmentClassification[];
  readonly isLoadingteamClassification?: boolean;
  /** The teams of the signed-in person. */
  readonly myServiceTeams: readonly ServiceTeam[];
  /** Of the list of cases or approvals that is open. */
  readonly queryParams: UnknownRecord;
  readonly selectedApprovalServiceTeamId: ApprovalTeamChoice;
  readonly selectedServiceTeamId: number | null;
  readonly serviceDepartment: SearchedList<ServiceDepartment> & {
    /** The department edited last, until the list has taken note. */
    readonly ServiceDepartmentEdited: number | null;
  };
  readonly serviceDepartmentCategories: CountedList<TaskCategory>;
  readonly serviceDepartmentRoute: {
    readonly isLoadingDepartmentRoute: boolean;
    readonly list: readonly ServiceDepartmentRoute[];
  };
  /** The teams of one department. */
  readonly serviceDepartmentTeam: SearchedList<ServiceTeam>;
  /** All teams, or the one that is edited. */
  readonly serviceTeam: SearchedList<ServiceTeam> & {
    readonly locations: readonly ServiceTeamLocation[];
    readonly settings: UnknownRecord;
    readonly substates: { readonly count: number; readonly list: readonly TaskSubStatus[] };
  };
  readonly settingConfigDefaultServiceTeam: boolean;
  readonly settingConfigDefaultServiceTeamError: string;
  readonly taskCategories: readonly TaskCategory[];
  readonly taskClassifications: readonly TaskClassification[];
  readonly taskStatuses: LoadedList<TaskStatusRecord>;
  /** Of the selected team. */
  readonly taskSubStatuses: LoadedList<TaskSubStatus> & {
    readonly count?: number;
    /** By eid. */
    readonly dictionary: Readonly<Record<string, TaskSubStatus>>;
  };
  readonly taskTypes: LoadedList<TaskTypeRecord>;
  /** Whole answers, by department or under "all". */
  readonly teamClassification: Readonly<Record<string, UnknownRecord>>;
  /** The members of the team that is edited. */
  readonly teamRelationShip: readonly ServiceTeamMembership[];
  /** By name. */
  readonly teamRole: Readonly<Record<string, { readonly name: string }>>;
}

declare module '#/core/store/rootState' {
  interface RootState {
    readonly caseMgmt: CaseMgmtState;
  }
}

const EMPTY_LIST = { isLoading: false, list: [] };
const COUNTED = { ...EMPTY_LIST, count: 0, loadingDeleteID: null };
const SEARCHED = { ...COUNTED, isSearching: false, searchTerm: '' };

export const INITIAL_CASE_MGMT: CaseMgmtState = {
  tellwynSearchConditions: {
    ...EMPTY_LIST,
    isAddingNew: false,
    isUpdating: false,
    serviceDepartmentEID: null,
  },
  defaultServiceTeam: {},
  defaultServiceTeamError: '',
  myServiceTeams: [],
  queryParams: {},
  selectedApprovalServiceTeamId: null,
  selectedServiceTeamId: null,
  serviceDepartment: { ...SEARCHED, ServiceDepartmentEdited: null },
  serviceDepartmentCategories: COUNTED,
  serviceDepartmentRoute: { isLoadingDepartmentRoute: false, list: [] },
  serviceDepartmentTeam: SEARCHED,
  serviceTeam: { ...SEARCHED, locations: [], settings: {}, substates: { count: 0, list: [] } },
  settingConfigDefaultServiceTeam: false,
  settingConfigDefaultServiceTeamError: '',
  taskCategories: [],
  taskClassifications: [],
  taskStatuses: EMPTY_LIST,
  taskSubStatuses: { ...EMPTY_LIST, dictionary: {} },
  taskTypes: EMPTY_LIST,
  teamClassification: {},
  teamRelationShip: [],
  teamRole: {},
};

export const caseMgmtReducer = tableReducer<CaseMgmtState>(INITIAL_CASE_MGMT);

type PartKey = {
  [Key in keyof CaseMgmtState]-?: CaseMgmtState[Key] extends LoadedList<unknown> ? Key : never;
}[keyof CaseMgmtState];

/** For rules: changes fields of one of the lists. */
export function changePart<Key extends PartKey>(
  state: CaseMgmtState,
  part: Key,
  fields: Partial<CaseMgmtState[Key]>,
): CaseMgmtState {
  return { ...state, [part]: { ...state[part], ...fields } };
}
