import { lazyPage } from '#/core/routes/lazyPage';
// Menus and links anywhere ask this table what is built.
import './adminPages';

/** The administration console, for the table of root pages. */
export const AdminPage = lazyPage(() => import('./AdminShell').then((module) => module.AdminShell));
