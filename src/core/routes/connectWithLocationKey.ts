import type { ComponentType } from 'react';
import { connect } from 'react-redux';
import type { AppDispatch } from '#/core/store/command';
import type { RootState } from '#/core/store/rootState';

/** The bound view asks its caller only for what the store doesn't give it. */
type Bind<Own, Bound> = <Props>(
  View: ComponentType<Props>,
) => ComponentType<Omit<Props, keyof Bound> & Own>;

/**
 * Binds a screen to the store: `connectWithLocationKey(mapState, mapDispatch)(View)`. A screen bound so draws
 * again at every navigation, even when nothing else changed for it. Rows and small parts use selectors.
 */
export function connectWithLocationKey<
  Own extends object,
  Values extends object,
  Commands extends object,
>(
  mapState?: (state: RootState, own: Own) => Values,
  mapDispatch?: (dispatch: AppDispatch, own: Own) => Commands,
): Bind<Own, Values & Commands> {
  const bind = connect(
    (state: RootState, own: Own) => ({
      ...mapState?.(state, own),
      'router-location-key': state.routerLocation.locationKey,
    }),
    mapDispatch ?? (() => ({})),
  );
  return bind as unknown as Bind<Own, Values & Commands>;
}
