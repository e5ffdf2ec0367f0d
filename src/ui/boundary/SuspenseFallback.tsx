import { useIntl } from '#/i18n/useIntl';
import { Loader } from '../kit/Loader';

/** Shows that a region's code is on its way. */
export function SuspenseFallback() {
  const { formatMessage } = useIntl();
  return <Loader aria-label={formatMessage({ id: 'ui.page.loading' })} />;
}
