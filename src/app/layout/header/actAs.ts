import type { History } from 'history';
import { helloActions } from '#/app/hello/helloCommands';
import { impersonateUser } from '#/backend/session/impersonateUser';
import { selectIsImpersonating } from '#/backend/session/sessionSelectors';
import { appRoutes } from '#/core/routes/appRoutes';
import type { Command } from '#/core/store/command';
import { passOver } from '#/core/store/passOver';

/** Puts somebody into a colleague's place, or back into their own; then the application starts anew. */
export function actAs(userId: number, history: History): Command<Promise<void>> {
  return async (dispatch, getState) => {
    const { originalUser } = getState().session.impersonation;
    const isChangingPlaces = selectIsImpersonating(getState()) && userId !== originalUser;
    const start = () => history.push(appRoutes.genPath('app'));
    try {
      // For somebody who already acts as a colleague, any choice leads back to themselves first.
      if (isChangingPlaces) await dispatch(impersonateUser(userId));
      await dispatch(impersonateUser(userId));
      start();
      await dispatch(forgetTeams()).catch(passOver);
    } catch {
      // The people behind the session have told why. The page stays, with the records that the attempt dropped.
      await dispatch(helloActions.homeHello()).catch(start);
    }
  };
}

/** A list that was open was drawn once more, and has chosen the team of its address for somebody else. */
function forgetTeams(): Command<Promise<void>> {
  return async (dispatch) => {
    const { caseMgmtActions } = await import('#/service-desk/caseMgmtActions');
    dispatch(caseMgmtActions.setLocationQuery({}));
    dispatch(caseMgmtActions.selectServiceTeam());
    dispatch(caseMgmtActions.selectApprovalServiceTeam(null));
  };
}
