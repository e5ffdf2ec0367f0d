import { lazyPage } from '#/core/routes/lazyPage';
// Menus and links anywhere ask these tables what is built.
import './columns/detailPages';
import './columns/listPages';

/** The signed-in frame, for the table of root pages. */
export const AppPage = lazyPage(() => import('./AppLayout').then((module) => module.AppLayout));

// Whoever asks for one of its pages is signed in, as a rule: it loads while the application starts.
if (globalThis.location?.pathname.startsWith('/app/')) AppPage.preload();
