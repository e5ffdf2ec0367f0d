import { appRoutes } from '#/core/routes/appRoutes';
import { Redirect } from '#/core/routes/Redirect';

/** The bare addresses lead home. Leaving the signed-in frame on the way is what starts it anew for another person. */
export function HomeRedirect() {
  return <Redirect to={appRoutes.genPath('app.toDo')} />;
}
