import { tableReducer } from '#/core/store/tableReducer';
import type { HierarchyNode } from '#/people/hierarchy/records';

export type PickedPeople = readonly { readonly userID: number; readonly userName: string }[];

export interface PickedStatus {
  /** Whether the status is chosen. */
  readonly value: boolean;
  readonly text?: string;
  readonly substateRadio?: string;
  /** Their labels, or "all_substates" alone. */
  readonly substates?: readonly string[];
}

/** What the list of cases is narrowed to; each is an empty text until the filter has reported a choice. */
export interface CasesFilterState {
  readonly assignedTo: string | PickedPeople;
  readonly location: string | HierarchyNode;
  readonly requestedBy: string | PickedPeople;
  readonly sortBy: '' | { readonly type?: string; readonly order?: '+' | '-' };
  /** By status, in the order in which they are offered. */
  readonly state: '' | Readonly<Record<string, PickedStatus>>;
  readonly taskType: string | readonly string[];
  /** "all", or a period in milliseconds. */
  readonly timePeriod: string | number;
}

declare module '#/core/store/rootState' {
  interface RootState {
    readonly casesFilter: CasesFilterState;
  }
}

export const NO_CASES_FILTER: CasesFilterState = {
  assignedTo: '',
  location: '',
  requestedBy: '',
  sortBy: '',
  state: '',
  taskType: '',
  timePeriod: '',
};

export const casesFilterReducer = tableReducer<CasesFilterState>(NO_CASES_FILTER);
