import type { UnknownRecord } from '#/core/entities/entityRecords';
import { tableReducer } from '#/core/store/tableReducer';

/** The questions of the topic that is open. */
export interface TopicFaqsState {
  readonly count: number | null;
  readonly isLoading: boolean;
  readonly list: readonly UnknownRecord[];
  readonly searchTerm: string;
}

declare module '#/core/store/rootState' {
  interface RootState {
    readonly topicFaqs: TopicFaqsState;
  }
}

const INITIAL: TopicFaqsState = { count: null, isLoading: false, list: [], searchTerm: '' };

export const topicFaqsReducer = tableReducer<TopicFaqsState>(INITIAL, {});
