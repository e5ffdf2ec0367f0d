import type { RouteViewProps } from '#/core/routes/routeView';
import { useIntl } from '#/i18n/useIntl';
import { IntegrationFrame, type IntegrationTab } from './IntegrationFrame';

const TABS: readonly IntegrationTab[] = [
  { text: 'console.integrations.history', route: 'admin.integrations.csv.history' },
  { text: 'console.integrations.schedule', route: 'admin.integrations.csv.schedule' },
  { text: 'console.integrations.upload', route: 'admin.integrations.csv.upload' },
];

/** Lists from other systems. */
export function IntegrationCSV({ children }: Pick<RouteViewProps, 'children'>) {
  const { formatMessage } = useIntl();
  return (
    <IntegrationFrame
      title={formatMessage({ id: 'label.admin_title_csv_integration' })}
      tabs={TABS}
    >
      {children}
    </IntegrationFrame>
  );
}
