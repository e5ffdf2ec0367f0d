import { tableReducer } from '#/core/store/tableReducer';

/** The list of colleagues, by id, and the one that is looked at. */
export interface DirectoryState {
  /** The letter that the list stands at. */
  readonly alphabetLetter: string;
  readonly favoriteUserButton: { readonly error: unknown; readonly isLoading: boolean };
  readonly filterBy: 'ALL' | 'MY_FAVORITES' | 'MY_TEAM' | 'NEW_HIRES';
  readonly openAddEmployeeWorkflow: { readonly failed: boolean; readonly isLoading: boolean };
  readonly selectedUser: {
    /** Everybody who was selected before, each once. */
    readonly cache: readonly number[];
    readonly error: unknown;
    readonly id: number | null;
    readonly isLoading: boolean;
  };
  /** Sent to the server as it is. */
  readonly sortBy: string;
  readonly users: {
    readonly error: unknown;
    /** Null until a list has come. */
    readonly ids: readonly number[] | null;
    readonly isLoading: boolean;
    readonly isLoadingNext: boolean;
    readonly isLoadingPrev: boolean;
    readonly isPrependScrollFixRequired: boolean;
    readonly isScrollToActiveUserRequired: boolean;
    readonly isScrollToDividerRequired: boolean;
    readonly pagination: { readonly next: string | null; readonly prev: string | null };
  };
}

declare module '#/core/store/rootState' {
  interface RootState {
    readonly directory: DirectoryState;
  }
}

const INITIAL: DirectoryState = {
  alphabetLetter: 'A',
  favoriteUserButton: { error: null, isLoading: false },
  filterBy: 'MY_TEAM',
  openAddEmployeeWorkflow: { failed: false, isLoading: false },
  selectedUser: { cache: [], error: null, id: null, isLoading: false },
  sortBy: 'last_name,nickname,id',
  users: {
    error: null,
    ids: null,
    isLoading: false,
    isLoadingNext: false,
    isLoadingPrev: false,
    isPrependScrollFixRequired: false,
    isScrollToActiveUserRequired: false,
    isScrollToDividerRequired: false,
    pagination: { next: null, prev: null },
  },
};

export const directoryReducer = tableReducer<DirectoryState>(INITIAL, {});
