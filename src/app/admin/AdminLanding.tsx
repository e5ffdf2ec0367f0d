import { Redirect } from '#/core/routes/Redirect';
import { getAdminLandingPath } from '#/core/routes/routePermissions';
import { useAppSelector } from '#/core/store/hooks';

/** Leads to the first page of the console that somebody may open, and home whoever may open none. */
export function AdminLanding() {
  return <Redirect to={useAppSelector(getAdminLandingPath)} />;
}
