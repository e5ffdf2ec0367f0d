/*
 * Builds the title of the sign-in screens from the tenant record in the store, or a plain label
 * while no name is known.
 */
import { useAppSelector } from '#/core/store/hooks';
import { getTenantRecord } from '#/core/tenant/tenantSelectors';
import { useIntl } from '#/i18n/useIntl';

/** "Log in to Aldermoor". */
export function useSignInTitle(): string {
  const { formatMessage } = useIntl();
  const company = useAppSelector((state) => getTenantRecord(state)?.name);
  return company
    ? formatMessage({ id: 'ui.login.title' }, { company })
    : formatMessage({ id: 'label.Login' });
}
