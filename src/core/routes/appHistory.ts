import {
  createBrowserHistory,
  createHashHistory,
  createMemoryHistory,
  type History,
} from 'history';
import { hasDesktopBridge, hasMobilePlatform } from '#/backend/shells/shellGlobals';

/** The one history of the page: addresses after "#" inside a shell, the browser's own otherwise. */
export const appHistory: History = createHistory();

function createHistory(): History {
  if (typeof document === 'undefined') return createMemoryHistory();
  return hasMobilePlatform() || hasDesktopBridge() ? createHashHistory() : createBrowserHistory();
}
