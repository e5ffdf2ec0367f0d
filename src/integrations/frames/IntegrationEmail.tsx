import type { RouteViewProps } from '#/core/routes/routeView';
import { useIntl } from '#/i18n/useIntl';
import { IntegrationFrame, type IntegrationTab } from './IntegrationFrame';

const TABS: readonly IntegrationTab[] = [
  { text: 'console.integrations.primary_inbox', route: 'admin.integrations.email.primary' },
  {
    text: 'console.integrations.agent_inboxes',
    route: 'admin.integrations.email.case',
    web_menu: 'emailIntegrationCase',
  },
];

/** The mailboxes that the agent reads and writes from. */
export function IntegrationEmail({ children }: Pick<RouteViewProps, 'children'>) {
  const { formatMessage } = useIntl();
  return (
    <IntegrationFrame title={formatMessage({ id: 'console.integrations.email' })} tabs={TABS}>
      {children}
    </IntegrationFrame>
  );
}
