import type { UnknownRecord } from '#/core/entities/entityRecords';
import { tableReducer } from '#/core/store/tableReducer';

type PickedPeople = readonly { readonly userID: number; readonly userName: string }[];

interface PickedStatus {
  readonly value: boolean;
  readonly text: string;
  readonly substateRadio: string;
  readonly substates: readonly string[];
}

/** What the list of cases is narrowed to; each is an empty text until the filter has reported a choice. */
export interface CasesFilterState {
  readonly assignedTo: string | PickedPeople;
  readonly location: string | UnknownRecord;
  readonly requestedBy: string | PickedPeople;
  readonly sortBy: '' | { readonly type: string; readonly order: '+' | '-' };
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

const INITIAL: CasesFilterState = {
  assignedTo: '',
  location: '',
  requestedBy: '',
  sortBy: '',
  state: '',
  taskType: '',
  timePeriod: '',
};

export const casesFilterReducer = tableReducer<CasesFilterState>(INITIAL, {});
