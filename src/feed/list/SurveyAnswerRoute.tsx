import { useEffect } from 'react';
import { appUIActions } from '#/core/appUI/appUIActions';
import { appRoutes } from '#/core/routes/appRoutes';
import { Redirect } from '#/core/routes/Redirect';
import type { RouteViewProps } from '#/core/routes/routeView';
import { useAppDispatch } from '#/core/store/hooks';
import { passOver } from '#/core/store/passOver';
import { cardThunks } from '../cardCommands';

/** Each visit answers once, however often React mounts its view. */
const answered = new WeakSet<object>();

/** Where a link in an e-mail leads: its address is the answer to a survey. */
export function SurveyAnswerRoute({ location }: RouteViewProps<'app.feedback'>) {
  const dispatch = useAppDispatch();
  useEffect(() => {
    if (answered.has(location)) return;
    answered.add(location);
    // People hear of a failure from the client, and are thanked for the intention.
    dispatch(cardThunks.answerSurvey(location.query)).catch(passOver);
    dispatch(appUIActions.openFeedbackModal());
  }, [dispatch, location]);
  return <Redirect to={appRoutes.genPath('app.toDo')} />;
}
