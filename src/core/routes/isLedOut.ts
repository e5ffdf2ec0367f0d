import type { Location } from 'history';
import { appRoutes } from './appRoutes';

/** Whether this is where an ended session leads. A press on "Logout" leads to the same page without a search. */
export function isLedOut({ pathname, search }: Location): boolean {
  return pathname === appRoutes.genPath('logout') && search !== '';
}
