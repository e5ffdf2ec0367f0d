import { Link } from '#/core/routes/Link';
import { useIntl } from '#/i18n/useIntl';
import { Button } from '#/ui/kit/Button';
import { findWayBack, WAY_BACK } from '../movement/findWayBack';

/** Leads from a record in a tab to its list, as it was left: `<BackLink to={appRoutes.genPath(ROUTE)} />`. */
export function BackLink({ to }: { readonly to: string }) {
  const { formatMessage } = useIntl();
  return (
    <Button basic icon="chevron left" render={<Link to={findWayBack(to)} state={WAY_BACK} />}>
      {formatMessage({ id: 'label.back' })}
    </Button>
  );
}
