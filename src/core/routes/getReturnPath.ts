import type { Location } from 'history';
import { appRoutes } from './appRoutes';

/** Where to come back to after the sign-in. The home screen is the empty text: people land there anyway. */
export function getReturnPath({ pathname, search }: Pick<Location, 'pathname' | 'search'>): string {
  const path = cutLogin(pathname);
  return (path === appRoutes.genPath('app.toDo') ? '' : path) + search;
}

/** Several slashes in front become one: browsers take what follows two of them for another host. */
export function cutLogin(pathname: string): string {
  return (pathname.split('/login', 1)[0] ?? '').replace(/^\/+/, '/');
}
