import { appRoutes } from '#/core/routes/appRoutes';
import { genLandingPath } from '#/core/routes/genLandingPath';
import type { RootState } from '#/core/store/rootState';

/** Where a person goes after the sign-in: to the page they first asked for, or to the landing page. */
export function genReturnPath(state: RootState, previousUrl = state.session.previousUrl): string {
  if (!previousUrl) return genLandingPath(state);
  // The home screen is remembered by its query alone.
  return previousUrl.startsWith('?') ? appRoutes.genPath('app.toDo') + previousUrl : previousUrl;
}
