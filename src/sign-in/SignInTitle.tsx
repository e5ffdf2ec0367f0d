import { useAppSelector } from '#/core/store/hooks';
import { getTenantRecord } from '#/core/tenant/tenantSelectors';
import { useIntl } from '#/i18n/useIntl';
import { Header } from '#/ui/kit/Header';

/** "Log in to Aldermoor". */
export function SignInTitle() {
  const { formatMessage } = useIntl();
  const company = useAppSelector((state) => getTenantRecord(state)?.name);
  return (
    <Header as="h1" size="large">
      {company
        ? formatMessage({ id: 'ui.login.title' }, { company })
        : formatMessage({ id: 'label.Login' })}
    </Header>
  );
}
