import { tableReducer } from '#/core/store/tableReducer';
import type { Card } from '#/feed/records';
import type { Task } from './records';
import type { ApprovalInfo } from './requests/records';

/** The request that a person looks at. Everything is absent until it has been set. */
export interface RequestsState {
  readonly approvalInfo?: ApprovalInfo;
  /** The request's card of the feed. */
  readonly card?: Card | null;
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
