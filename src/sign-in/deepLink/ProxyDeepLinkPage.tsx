import { useEffect, useState } from 'react';
import { usePageTitle } from '#/core/routes/pageTitles';
import type { RouteViewProps } from '#/core/routes/routeView';
import { useAppDispatch } from '#/core/store/hooks';
import { useIntl } from '#/i18n/useIntl';
import { Loader } from '#/ui/kit/Loader';
import { Message } from '#/ui/kit/Message';
import { SignInFrame } from '../SignInFrame';
import { executeDeepLink } from './executeDeepLink';

/** Has the server do what one of the agent's links asks for, and goes where that leads. */
export function ProxyDeepLinkPage({
  location: { query },
}: Pick<RouteViewProps<'proxy.tquery'>, 'location'>) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const [error, setError] = useState<string>();
  usePageTitle('Tellwyn Proxy');

  useEffect(() => {
    dispatch(executeDeepLink(query)).then(
      (address) => window.location.replace(address),
      (failure: unknown) => {
        console.warn('[proxy]', failure);
        setError((failure as Error).message);
      },
    );
  }, [dispatch, query]);

  return (
    <SignInFrame>
      {error ? (
        <Message kind="error">{error}</Message>
      ) : (
        <Loader aria-label={formatMessage({ id: 'ui.page.loading' })} />
      )}
    </SignInFrame>
  );
}
