import { useAppSelector } from '#/core/store/hooks';
import { useIntl } from '#/i18n/useIntl';
import { Message } from '#/ui/kit/Message';

/** Why the last sign-in failed, and what to do now. */
export function LoginRefusal() {
  const { formatMessage } = useIntl();
  const error = useAppSelector(({ session }) => session.error);
  if (!error) return null;
  const { header, hint } = describe(getStatus(error));
  return (
    <Message kind="error" header={formatMessage({ id: header })}>
      {formatMessage({ id: hint })}
    </Message>
  );
}

const TOO_MANY_REQUESTS = 429;

/** Without an answer, or with one from a server in trouble, nobody has looked at the password. */
function describe(status: number) {
  if (status >= 500 || status === TOO_MANY_REQUESTS) {
    const hint = navigator.onLine ? 'ui.start.failed_hint' : 'ui.failure.offline';
    return { header: 'ui.login.failed', hint } as const;
  }
  const hint = status === 401 ? 'message.login_error_blocked_password' : 'message.login_error_help';
  return { header: 'message.login_error', hint } as const;
}

function getStatus(error: unknown): number {
  const status = (error as { readonly status?: unknown }).status;
  return typeof status === 'number' ? status : 503;
}
