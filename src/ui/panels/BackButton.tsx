import { useRouter } from '#/core/routes/routerContext';
import { useIntl } from '#/i18n/useIntl';
import { Button } from '#/ui/kit/Button';
import { useGoBack } from './useGoBack';

interface BackButtonProps {
  /** Leads there, wherever the person came from. */
  readonly to?: string;
  /** Leads there when there is nothing to go back to. */
  readonly fallbackUrl?: string;
}

/** Stands before the title of an administration page: `<BackButton fallbackUrl={appRoutes.genPath('admin.users_v2')} />`. */
export function BackButton({ to, fallbackUrl }: BackButtonProps) {
  const { history } = useRouter();
  const { formatMessage } = useIntl();
  const goBack = useGoBack(fallbackUrl);
  return (
    <Button
      basic
      icon="chevron left"
      aria-label={formatMessage({ id: 'label.back' })}
      onClick={() => (to ? history.push(to) : goBack())}
    />
  );
}
