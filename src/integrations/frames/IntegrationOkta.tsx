import type { RouteViewProps } from '#/core/routes/routeView';
import { IntegrationFrame, type IntegrationTab } from './IntegrationFrame';

const TABS: readonly IntegrationTab[] = [
  { text: 'console.integrations.account', route: 'admin.integrations.okta.account' },
];

export function IntegrationOkta({ children }: Pick<RouteViewProps, 'children'>) {
  return (
    <IntegrationFrame title="Okta" tabs={TABS}>
      {children}
    </IntegrationFrame>
  );
}
