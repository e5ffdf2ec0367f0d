import { registerFrameHandler } from '#/backend/socket/frameHandlers';
import { lazyPage } from '#/core/routes/lazyPage';
import { followTenantUpdate } from '#/tenant/branding/refreshBranding';
// Menus and links anywhere ask this table what is built.
import './adminPages';

/** The administration console, for the table of root pages. */
export const AdminPage = lazyPage(() => import('./AdminShell').then((module) => module.AdminShell));

// What somebody saves in the console is seen at once on the pages that others have open.
registerFrameHandler('tenant.update', followTenantUpdate);
