import type { History, Location } from 'history';
import { routerLocationActions } from '#/core/routes/routerLocationState';
import type { AppDispatch } from '#/core/store/command';

const KEY_SIGNS = '0123456789abcdefghijklmnopqrstuvwxyz';

/** Tells the store of every navigation, so that screens bound to it draw again. Gives back how to stop that. */
export function startRouterSync(
  history: History,
  store: { readonly dispatch: AppDispatch },
): () => void {
  let last = history.location;
  const sync = ({ key }: Location) =>
    store.dispatch(routerLocationActions.syncRouterLocation(isOwnKey(key) ? key : createKey()));
  sync(last);
  return history.listen(({ location }) => {
    if (location === last) return;
    last = location;
    sync(location);
  });
}

/** An address that was typed into the bar has the same key as every other one of its kind. */
function isOwnKey(key: string): boolean {
  return Boolean(key) && key !== 'default';
}

function createKey(): string {
  return Array.from({ length: 6 }, () => KEY_SIGNS[Math.floor(Math.random() * 36)]).join('');
}
