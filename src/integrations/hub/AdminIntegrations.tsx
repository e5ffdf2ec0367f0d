import { useAppSelector } from '#/core/store/hooks';
import { getTenantUiConfig } from '#/core/tenant/tenantSelectors';
import { useIntl } from '#/i18n/useIntl';
import { ConsolePage } from '#/lumeno/admin/page/ConsolePage';
import { IntegrationCatalogGrid } from './IntegrationCatalogGrid';

const NO_SWITCHES = {};

/** Where administrators connect the company's other systems. */
export function AdminIntegrations() {
  const { formatMessage } = useIntl();
  const switches = useAppSelector((state) => getTenantUiConfig(state).integrations ?? NO_SWITCHES);
  return (
    <ConsolePage title={formatMessage({ id: 'label.admin_title_integrations' })}>
      <IntegrationCatalogGrid switches={switches} />
    </ConsolePage>
  );
}
