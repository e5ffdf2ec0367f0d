import { lazyPage } from '#/core/routes/lazyPage';
import { preloadPages } from '#/core/routes/preloadPages';
// Links anywhere ask these tables what to load ahead.
import './columns/detailPages';
import './columns/listPages';

/** The signed-in frame, for the table of root pages. */
export const AppPage = lazyPage(() => import('./AppLayout'), 'AppLayout');

const pathname = globalThis.location?.pathname ?? '';

/**
 * Whoever asks for a page of the frame is signed in, as a rule: both load while the application starts. Settles when
 * they can be drawn at once.
 */
export const firstPage: Promise<unknown> = pathname.startsWith('/app/')
  ? Promise.all([AppPage.preload(), preloadPages(pathname)])
  : Promise.resolve();
