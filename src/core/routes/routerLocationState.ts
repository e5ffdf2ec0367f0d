import { ACTION_TYPES } from '#/core/actionTypes';
import { tableReducer } from '#/core/store/tableReducer';

export interface RouterLocationState {
  /** Another text at every navigation. */
  readonly locationKey: string | null;
}

declare module '#/core/store/rootState' {
  interface RootState {
    readonly routerLocation: RouterLocationState;
  }
}

export const routerLocationActions = {
  syncRouterLocation: (locationKey: string) => ({
    type: ACTION_TYPES.SYNC_ROUTER_LOCATION,
    locationKey,
  }),
};

const INITIAL: RouterLocationState = { locationKey: null };

export const routerLocationReducer = tableReducer<
  RouterLocationState,
  typeof routerLocationActions
>(INITIAL, {
  SYNC_ROUTER_LOCATION: (state, action) => {
    state.locationKey = action.locationKey;
  },
});
