import { useEffect, useEffectEvent, useState } from 'react';
import { appRoutes } from '#/core/routes/appRoutes';
import { Link } from '#/core/routes/Link';
import { usePageTitle } from '#/core/routes/pageTitles';
import type { RouteViewProps } from '#/core/routes/routeView';
import { useAppDispatch } from '#/core/store/hooks';
import { useIntl } from '#/i18n/useIntl';
import { Button } from '#/ui/kit/Button';
import { Loader } from '#/ui/kit/Loader';
import { SignInFrame } from '../SignInFrame';
import { logoutSession } from './logoutSession';

/** Opening it signs out. With "isLocalOnly" in the address the server's side of the session has ended already. */
export function LogoutPage({ location: { query } }: Pick<RouteViewProps<'logout'>, 'location'>) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const [isDone, setDone] = useState(false);
  usePageTitle(formatMessage({ id: 'label.Logout' }));

  // Once: a session that ends meanwhile brings this page another address.
  const signOut = useEffectEvent(() => dispatch(logoutSession('isLocalOnly' in query)));
  useEffect(() => {
    const finish = () => setDone(true);
    signOut().then(finish, finish);
  }, []);

  return (
    <SignInFrame title={isDone ? formatMessage({ id: 'ui.logout.done' }) : undefined}>
      {isDone ? (
        <>
          <p>{formatMessage({ id: 'ui.logout.hint' })}</p>
          <Button primary fluid size="large" render={<Link to={appRoutes.genPath('login')} />}>
            {formatMessage({ id: 'label.Login' })}
          </Button>
        </>
      ) : (
        <Loader>{formatMessage({ id: 'ui.logout.running' })}</Loader>
      )}
    </SignInFrame>
  );
}
