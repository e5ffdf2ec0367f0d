import { connect } from 'react-redux';
import type { AppDispatch } from '#/core/store/command';
import type { RootState } from '#/core/store/rootState';

type DispatchMapper<Own, Commands> = (dispatch: AppDispatch, own: Own) => Commands;

const NOTHING = {};

/**
 * Binds a screen to the store: `connectWithLocationKey(mapState, mapDispatch)(View)`. A screen bound so draws
 * again at every navigation, even when nothing else changed for it. Rows and small parts use selectors.
 */
export function connectWithLocationKey<
  Own extends object,
  Values extends object,
  Commands extends object,
>(mapState?: (state: RootState, own: Own) => Values, mapDispatch?: DispatchMapper<Own, Commands>) {
  return connect(
    (state: RootState, own: Own) => ({
      ...mapState?.(state, own),
      'router-location-key': state.routerLocation.locationKey,
    }),
    mapDispatch ?? (() => NOTHING),
  );
}
