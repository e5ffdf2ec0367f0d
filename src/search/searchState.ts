import type { UnknownRecord } from '#/core/entities/entityRecords';
import { tableReducer } from '#/core/store/tableReducer';
import type { User } from '#/core/users/records';

interface Search {
  /** The server's refusal of the last search. */
  readonly error: unknown;
  readonly isLoading: boolean;
  /** Null until a search has been answered. */
  readonly results: readonly UnknownRecord[] | null;
  readonly userInput: string;
}

/** The search of the header, and beside it the one that the pickers of people use. */
export interface SearchState extends Search {
  /** What is searched, by the page that is open. */
  readonly contextName: string | null;
  readonly userSearch: Search & {
    /** Chosen before anybody picks. */
    readonly defaultSelection: User | null;
  };
}

declare module '#/core/store/rootState' {
  interface RootState {
    readonly search: SearchState;
  }
}

const IDLE: Search = { error: null, isLoading: false, results: null, userInput: '' };

const INITIAL: SearchState = {
  ...IDLE,
  contextName: null,
  userSearch: { ...IDLE, defaultSelection: null },
};

export const searchReducer = tableReducer<SearchState>(INITIAL, {});
