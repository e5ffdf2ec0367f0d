import type { UnknownRecord } from '#/core/entities/entityRecords';
import { tableReducer } from '#/core/store/tableReducer';
import type { Task } from './records';

/** The request that a person looks at. Everything is absent until it has been set. */
export interface RequestsState {
  readonly approvalInfo?: UnknownRecord;
  /** The request's card of the feed. */
  readonly card?: UnknownRecord | null;
  readonly isLoading?: boolean;
  /** Absent counts as true. */
  readonly isLoadingDetail?: boolean;
  readonly isNudging?: boolean;
  readonly request?: Task;
}

declare module '#/core/store/rootState' {
  interface RootState {
    readonly requests: RequestsState;
  }
}

export const requestsReducer = tableReducer<RequestsState>({}, {});
