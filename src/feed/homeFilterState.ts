import type { FilterSection } from '#/core/store/filterSections';
import { tableReducer } from '#/core/store/tableReducer';
import type { cardActions } from './cardActions';
import { HOME_FEED_FILTERS } from './records';

/** What the home feed shows, in which order, from which time. */
export type HomeFilterState = readonly FilterSection[];

declare module '#/core/store/rootState' {
  interface RootState {
    readonly homeFilter: HomeFilterState;
  }
}

export const homeFilterReducer = tableReducer<HomeFilterState, typeof cardActions>(
  HOME_FEED_FILTERS,
  {
    HOME_FILTER_UPDATE: (state, { homeFilters }) => (homeFilters.length ? homeFilters : state),
  },
);
