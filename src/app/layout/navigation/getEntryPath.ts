import { appRoutes } from '#/core/routes/appRoutes';
import type { User } from '#/core/users/records';
import type { NavigationEntry } from './navigationEntries';

/** Where an entry leads. Only the way to one's own profile needs to know whose it is. */
export function getEntryPath({ route }: NavigationEntry, { id }: User): string {
  return appRoutes.genPath(route, { userID: id } as never);
}
