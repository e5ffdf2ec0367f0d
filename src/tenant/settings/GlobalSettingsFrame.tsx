import { useMemo } from 'react';
import { appRoutes } from '#/core/routes/appRoutes';
import { isBuilt } from '#/core/routes/builtPages';
import { NavLink } from '#/core/routes/NavLink';
import type { RouteViewProps } from '#/core/routes/routeView';
import { useAppSelector } from '#/core/store/hooks';
import { getTenantFeatureFlags } from '#/core/tenant/tenantSelectors';
import { getCurrentUser } from '#/core/users/currentUser';
import { hasMenuPermission } from '#/core/users/hasMenuPermission';
import { useIntl } from '#/i18n/useIntl';
import { SectionTabs } from '#/lumeno/admin/SectionTabs';
import { PageTitle } from '#/lumeno/PageTitle';
import styles from './GlobalSettingsFrame.module.css';
import { GLOBAL_SETTINGS_TABS } from './globalSettingsTabs';

/** Everything that is set for the whole company, one tab for each subject. */
export function GlobalSettingsFrame({ children }: Pick<RouteViewProps, 'children'>) {
  const { formatMessage } = useIntl();
  const user = useAppSelector(getCurrentUser);
  const flags = useAppSelector(getTenantFeatureFlags);
  const links = useMemo(
    () =>
      GLOBAL_SETTINGS_TABS.filter(
        (tab) => isBuilt(tab.route) && hasMenuPermission(tab, user, flags),
      ).map(({ text, route }) => ({
        label: formatMessage({ id: text }),
        linkComponent: NavLink,
        linkComponentProps: { to: appRoutes.genPath(route) },
      })),
    [formatMessage, user, flags],
  );
  return (
    <>
      <PageTitle title={formatMessage({ id: 'console.settings.title' })} />
      <SectionTabs links={links} />
      <div className={styles.page}>{children}</div>
    </>
  );
}
