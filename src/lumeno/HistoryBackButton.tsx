/*
 * Draws an icon button that goes one step back in the router's history, with a translated label in
 * place of visible text.
 */
import { useRouter } from '#/core/routes/routerContext';
import { useIntl } from '#/i18n/useIntl';
import { Button } from '#/ui/kit/Button';

/** Leads back to where the person came from. */
export function HistoryBackButton() {
  const { history } = useRouter();
  const { formatMessage } = useIntl();
  return (
    <Button
      basic
      icon="chevron left"
      aria-label={formatMessage({ id: 'label.back' })}
      onClick={() => history.back()}
    />
  );
}
