import { tableReducer } from '#/core/store/tableReducer';
import type { Faq, FaqListLoad } from './records';

/** The questions of the topic that is open. */
export interface TopicFaqsState {
  readonly count: number | null;
  readonly isLoading: boolean;
  readonly list: readonly Faq[];
  readonly listLoad?: FaqListLoad;
  readonly searchTerm: string;
}

declare module '#/core/store/rootState' {
  interface RootState {
    readonly topicFaqs: TopicFaqsState;
  }
}

const INITIAL: TopicFaqsState = { count: null, isLoading: false, list: [], searchTerm: '' };

export const topicFaqsReducer = tableReducer<TopicFaqsState>(INITIAL, {});
