import { PathsTree } from '#/core/paths/PathsTree';
import { ROUTE_TABLE } from './routeTable';

/** The application's own addresses: `appRoutes.genPath('app.directory.detail', { userID: 12 })`. */
export const appRoutes = new PathsTree(ROUTE_TABLE);
