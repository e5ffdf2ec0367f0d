import { useMemo } from 'react';
import { appRoutes } from '#/core/routes/appRoutes';
import type { RouteViewProps } from '#/core/routes/routeView';
import { useAppSelector } from '#/core/store/hooks';
import { getTenantFeatureFlags } from '#/core/tenant/tenantSelectors';
import { getCurrentUser } from '#/core/users/currentUser';
import { hasMenuPermission } from '#/core/users/hasMenuPermission';
import { useIntl } from '#/i18n/useIntl';
import { ConsolePage } from '#/lumeno/admin/page/ConsolePage';
import { GLOBAL_SETTINGS_TABS } from './globalSettingsTabs';

/** Everything that is set for the whole company, one tab for each subject. */
export function GlobalSettingsFrame({ children }: Pick<RouteViewProps, 'children'>) {
  const { formatMessage } = useIntl();
  const user = useAppSelector(getCurrentUser);
  const flags = useAppSelector(getTenantFeatureFlags);
  const tabs = useMemo(
    () =>
      GLOBAL_SETTINGS_TABS.filter((tab) => hasMenuPermission(tab, user, flags)).map(
        ({ text, route }) => ({
          label: formatMessage({ id: text }),
          to: appRoutes.genPath(route),
        }),
      ),
    [formatMessage, user, flags],
  );
  return (
    <ConsolePage title={formatMessage({ id: 'console.common.settings' })} tabs={tabs}>
      {children}
    </ConsolePage>
  );
}
