import { use, useLayoutEffect, type ComponentType, type ReactNode } from 'react';
import { loadPage } from './loadPage';
import type { RouteView } from './routeView';

/** A page whose code is loaded when it is first drawn, or earlier with `preload`. */
export interface LazyPage {
  (props: object): ReactNode;
  /** Settles when the page can be drawn at once, or can't be had. */
  readonly preload: () => Promise<void>;
}

type Outcome = { readonly View: ComponentType<object> } | { readonly error: unknown };

/**
 * `lazyPage(() => import('./UserPage'), 'UserPage')`. It wants a loading and an error boundary around it. After a
 * failure the next drawing loads again, so that a boundary's "Try again" helps.
 */
export function lazyPage<Name extends string>(
  load: () => Promise<Readonly<Record<Name, RouteView>>>,
  name: Name,
): LazyPage {
  let loading: Promise<Outcome> | undefined;
  /** Once it is here, the page is drawn at once: after a loader, React would hold it back for a third of a second. */
  let Ready: ComponentType<object> | undefined;

  function start(): Promise<Outcome> {
    loading ??= loadPage(load).then(
      (part) => ({ View: keep(part) }),
      (error: unknown) => ({ error }),
    );
    return loading;
  }

  function keep(part: Readonly<Record<Name, RouteView>>) {
    Ready = part[name] as ComponentType<object>;
    return Ready;
  }

  function forget() {
    loading = undefined;
  }

  function Page(props: object) {
    // React complains of a view that has waited with `use` and then goes on without it.
    if (Ready && !loading) return <Ready {...props} />;
    const loaded = use(start());
    if ('error' in loaded) {
      // A link that somebody has pointed at since may have brought it.
      return Ready ? <Ready {...props} /> : <Failure error={loaded.error} onGone={forget} />;
    }
    return <loaded.View {...props} />;
  }

  // A mere look ahead: whoever only points at a link shall not be told of a failure.
  const preload = async () => {
    // Whoever passes over a long list points at many links.
    if (!Ready) await load().then(keep).then(ignore, ignore);
  };
  return Object.assign(Page, { preload });
}

function ignore(): void {}

/**
 * Fails only once it stands on the page, and is forgotten when the boundary has taken it away. React draws a
 * failing view several times first: forgotten any earlier, the page would load again and again.
 */
function Failure({ error, onGone }: { readonly error: unknown; readonly onGone: () => void }) {
  useLayoutEffect(() => onGone, [onGone]);
  useLayoutEffect(() => {
    throw error;
  }, [error]);
  return null;
}

export function isLazyPage(view: RouteView): view is LazyPage {
  return 'preload' in view;
}
