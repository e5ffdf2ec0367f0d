import type { UnknownRecord } from '#/core/entities/entityRecords';
import { tableReducer } from '#/core/store/tableReducer';

type Records = readonly UnknownRecord[];

interface LoadedList {
  readonly isLoading: boolean;
  readonly list: Records;
}

interface CountedList extends LoadedList {
  readonly count: number;
  /** What is being deleted. */
  readonly loadingDeleteID: number | null;
}

interface SearchedList extends CountedList {
  readonly isSearching: boolean;
  readonly searchTerm: string;
}

/** Service departments and teams, their settings, and the teams that somebody works for. */
export interface CaseMgmtState {
  readonly tellwynSearchConditions: LoadedList & {
    readonly isAddingNew: boolean;
    readonly isUpdating: boolean;
    /** The department whose conditions the list holds. */
    readonly serviceDepartmentEID: string | null;
  };
  readonly defaultServiceTeam: UnknownRecord;
  readonly defaultServiceTeamError: string;
  readonly departmentClassification?: Records;
  readonly isLoadingteamClassification?: boolean;
  /** The teams of the signed-in person. */
  readonly myServiceTeams: Records;
  /** Of the list of cases or approvals that is open. */
  readonly queryParams: Readonly<Record<string, string | undefined>>;
  /** -1 and "external" stand for approvals without a team. */
  readonly selectedApprovalServiceTeamId: number | 'external' | null;
  readonly selectedServiceTeamId: number | null;
  readonly serviceDepartment: SearchedList & {
    /** The department edited last, until the list has taken note. */
    readonly ServiceDepartmentEdited: number | null;
  };
  readonly serviceDepartmentCategories: CountedList;
  readonly serviceDepartmentRoute: {
    readonly isLoadingDepartmentRoute: boolean;
    readonly list: Records;
  };
  /** The teams of one department. */
  readonly serviceDepartmentTeam: SearchedList;
  /** All teams, or the one that is edited. */
  readonly serviceTeam: SearchedList & {
    readonly locations: Records;
    readonly settings: UnknownRecord;
    readonly substates: { readonly count: number; readonly list: Records };
  };
  readonly settingConfigDefaultServiceTeam: boolean;
  readonly settingConfigDefaultServiceTeamError: string;
  readonly taskCategories: Records;
  readonly taskClassifications: Records;
  readonly taskStatuses: LoadedList;
  /** Of the selected team. */
  readonly taskSubStatuses: LoadedList & {
    readonly count?: number;
    readonly dictionary: Readonly<Record<string, UnknownRecord>>;
  };
  readonly taskTypes: LoadedList;
  /** Whole answers, by department or under "all". */
  readonly teamClassification: Readonly<Record<string, UnknownRecord>>;
  /** The members of the team that is edited. */
  readonly teamRelationShip: Records;
  /** By name. */
  readonly teamRole: Readonly<Record<string, UnknownRecord>>;
}

declare module '#/core/store/rootState' {
  interface RootState {
    readonly caseMgmt: CaseMgmtState;
  }
}

const EMPTY_LIST: LoadedList = { isLoading: false, list: [] };
const COUNTED: CountedList = { ...EMPTY_LIST, count: 0, loadingDeleteID: null };
const SEARCHED: SearchedList = { ...COUNTED, isSearching: false, searchTerm: '' };

const INITIAL: CaseMgmtState = {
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

export const caseMgmtReducer = tableReducer<CaseMgmtState>(INITIAL, {});
