import { SIGN_IN_REFUSED } from '#/backend/session/records';
import { platformDetect } from '#/backend/shells/platformDetect';
import { appRoutes } from '#/core/routes/appRoutes';
import { Link } from '#/core/routes/Link';
import { useIntl } from '#/i18n/useIntl';
import { Button } from '#/ui/kit/Button';
import { Message } from '#/ui/kit/Message';

/** Says why nobody is signed in, and leads back. A page that was loaded anew no longer knows the reason. */
export function SignOnFailure({ error }: { readonly error: string }) {
  const { formatMessage } = useIntl();
  const isShell = platformDetect.isMobileShell() || platformDetect.isDesktopShell();
  const isRefused = !error || error === SIGN_IN_REFUSED;
  return (
    <>
      <Message kind="error" header={formatMessage({ id: 'ui.login.failed' })}>
        {isRefused ? formatMessage({ id: 'ui.login.refused' }) : error}
      </Message>
      <Button primary fluid size="large" render={<Link to={appRoutes.genPath('login')} />}>
        {formatMessage({ id: 'label.Login' })}
      </Button>
      {isShell && (
        <Button fluid render={<Link to={appRoutes.genPath('noTenant')} />}>
          {formatMessage({ id: 'ui.login.change_tenant' })}
        </Button>
      )}
    </>
  );
}
