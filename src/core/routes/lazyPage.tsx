import { use } from 'react';
import { loadPage } from './loadPage';
import type { RouteView } from './routeView';

/** A page whose code is loaded when it is first drawn, or earlier with `preload`. */
export interface LazyPage {
  (props: object): React.ReactNode;
  readonly preload: () => void;
}

/**
 * `lazyPage(() => import('./UserPage').then((module) => module.UserPage))`. It wants a loading and an error
 * boundary around it. After a failure the next drawing loads again, so that a boundary's "Try again" helps.
 */
export function lazyPage(load: () => Promise<RouteView>): LazyPage {
  let view: React.ComponentType<object> | undefined;
  let loading: Promise<React.ComponentType<object>> | undefined;
  let failure: { readonly error: unknown } | undefined;

  function start() {
    loading ??= loadPage(load).then(
      (loaded) => (view = loaded as React.ComponentType<object>),
      (error: unknown) => {
        failure = { error };
        throw error;
      },
    );
    return loading;
  }

  function forget() {
    failure = undefined;
    loading = undefined;
  }

  function Page(props: object) {
    if (failure) {
      // React draws a failed view twice before it turns to the boundary.
      setTimeout(forget);
      throw failure.error;
    }
    const View = view ?? use(start());
    return <View {...props} />;
  }

  // A mere look ahead: whoever only points at a link shall not be told of a failure.
  const preload = () => void load().catch(() => undefined);
  return Object.assign(Page, { preload });
}

export function isLazyPage(view: RouteView): view is LazyPage {
  return 'preload' in view;
}
