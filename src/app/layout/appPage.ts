import { lazyPage } from '#/core/routes/lazyPage';
// Menus and links anywhere ask these tables what is built.
import './columns/detailPages';
import './columns/listPages';

/** The signed-in frame, for the table of root pages. */
export const AppPage = lazyPage(() => import('./AppLayout').then((module) => module.AppLayout));
