import { preloadPages } from '#/core/routes/builtPages';
import { lazyPage } from '#/core/routes/lazyPage';
// Menus and links anywhere ask these tables what is built.
import './columns/detailPages';
import './columns/listPages';

/** The signed-in frame, for the table of root pages. */
export const AppPage = lazyPage(() => import('./AppLayout').then((module) => module.AppLayout));

// Whoever asks for one of its pages is signed in, as a rule: frame and page load while the application starts.
const pathname = globalThis.location?.pathname;
if (pathname?.startsWith('/app/')) {
  AppPage.preload();
  preloadPages(pathname);
}
