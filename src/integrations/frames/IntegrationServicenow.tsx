import type { RouteViewProps } from '#/core/routes/routeView';
import { useAppSelector } from '#/core/store/hooks';
import { getTenantUiConfig } from '#/core/tenant/tenantSelectors';
import { IntegrationFrame, type IntegrationTab } from './IntegrationFrame';

const TABS: readonly IntegrationTab[] = [
  { text: 'console.integrations.connection', route: 'admin.integrations.service_now.connection' },
  { text: 'console.integrations.products', route: 'admin.integrations.service_now.products' },
  {
    text: 'console.integrations.incidents',
    route: 'admin.integrations.service_now.incidents',
    web_menu: 'incidentCategorySettings',
  },
  { text: 'console.integrations.updates', route: 'admin.integrations.service_now.updates' },
];

const CONTENT_SYNC: IntegrationTab = {
  text: 'console.integrations.content_sync',
  route: 'admin.integrations.service_now.contentSync',
};

/** The service desk that fulfils what people order. */
export function IntegrationServicenow({ children }: Pick<RouteViewProps, 'children'>) {
  const hasContentSync = useAppSelector(
    (state) => getTenantUiConfig(state).newFeature?.servicenowContentSyncTab === true,
  );
  return (
    <IntegrationFrame title="Service Now" tabs={hasContentSync ? [...TABS, CONTENT_SYNC] : TABS}>
      {children}
    </IntegrationFrame>
  );
}
