import { useEffect } from 'react';
import { appBootstrapThunks } from '#/backend/session/bootstrapCommands';
import { readSessionToken } from '#/backend/session/readSessionToken';
import { appRoutes } from '#/core/routes/appRoutes';
import { Link } from '#/core/routes/Link';
import { usePageTitle } from '#/core/routes/pageTitles';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { passOver } from '#/core/store/passOver';
import { getCurrentUser } from '#/core/users/currentUser';
import { useIntl } from '#/i18n/useIntl';
import { Button } from '#/ui/kit/Button';
import { AgentPicture } from '#/ui/pictures/AgentPicture';
import styles from './NotFoundPage.module.css';

export function NotFoundPage() {
  const { formatMessage } = useIntl();
  useOwnLanguage();
  usePageTitle(formatMessage({ id: 'ui.not_found.window' }));
  return (
    <main className={styles.page}>
      <h1>{formatMessage({ id: 'ui.not_found.title' })}</h1>
      <div className={styles.agent}>
        <AgentPicture mood="sorry" className={styles.picture} />
        <div className={styles.speech}>
          <p>{formatMessage({ id: 'ui.not_found.hello' })}</p>
          <p>{formatMessage({ id: 'ui.not_found.gone' })}</p>
          <p>{formatMessage({ id: 'ui.not_found.check' })}</p>
        </div>
      </div>
      <Button primary render={<Link to={appRoutes.genPath('app.toDo')} />}>
        {formatMessage({ id: 'label.navigation_home' })}
      </Button>
    </main>
  );
}

/** Elsewhere the frame asks who is signed in, and with that for their language. */
function useOwnLanguage() {
  const dispatch = useAppDispatch();
  const isUnknown = useAppSelector(
    (state) => readSessionToken(state) !== '' && getCurrentUser(state) === undefined,
  );
  useEffect(() => {
    if (isUnknown) dispatch(appBootstrapThunks.appBootstrap()).catch(passOver);
  }, [dispatch, isUnknown]);
}
