import type { ReactNode } from 'react';
import { appRoutes } from '#/core/routes/appRoutes';
import type { RouteKey } from '#/core/routes/routeTable';
import { useAppSelector } from '#/core/store/hooks';
import { getTenantFeatureFlags } from '#/core/tenant/tenantSelectors';
import { getCurrentUser } from '#/core/users/currentUser';
import { hasMenuPermission, type MenuPermissionEntry } from '#/core/users/hasMenuPermission';
import type { MessageId } from '#/i18n/messageIds';
import { useIntl } from '#/i18n/useIntl';
import { ConsolePage } from '#/lumeno/admin/page/ConsolePage';

export interface IntegrationTab extends MenuPermissionEntry {
  readonly text: MessageId;
  readonly route: RouteKey;
  /** Needs a connection first. */
  readonly isOff?: boolean;
}

interface IntegrationFrameProps {
  readonly title: string;
  readonly tabs: readonly IntegrationTab[];
  readonly children?: ReactNode;
}

/** Everything that is set up for one outside system, a tab for each subject. The way back leads to the hub. */
export function IntegrationFrame({ title, tabs, children }: IntegrationFrameProps) {
  const { formatMessage } = useIntl();
  const user = useAppSelector(getCurrentUser);
  const flags = useAppSelector(getTenantFeatureFlags);
  return (
    <ConsolePage
      title={title}
      sub={formatMessage({ id: 'console.integrations.title' })}
      alwaysBackTo={appRoutes.genPath('admin.integrations')}
      tabs={tabs
        .filter((tab) => hasMenuPermission(tab, user, flags))
        .map(({ text, route, isOff }) => ({
          label: formatMessage({ id: text }),
          to: appRoutes.genPath(route),
          isOff,
        }))}
    >
      {children}
    </ConsolePage>
  );
}
