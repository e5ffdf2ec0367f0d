import { useMemo } from 'react';
import { appRoutes } from '#/core/routes/appRoutes';
import { NavLink } from '#/core/routes/NavLink';
import type { RouteKey } from '#/core/routes/routeTable';
import { useAppSelector } from '#/core/store/hooks';
import { useIntl } from '#/i18n/useIntl';
import { AdminStructure } from '#/lumeno/admin/AdminStructure';
import type { AdminNavLink } from './adminNavigation';
import { selectAdminNavigation } from './selectAdminNavigation';

export function AdminMenu() {
  const { formatMessage } = useIntl();
  const entries = useAppSelector(selectAdminNavigation);
  const links = useMemo(() => {
    const toLink = ({ text, icon, route, params }: AdminNavLink) => ({
      label: formatMessage({ id: text }),
      icon,
      linkComponent: NavLink,
      linkComponentProps: {
        to: appRoutes.genPath(route, params as never),
        // The first page of a list leads to the others, and to its records.
        area:
          params && appRoutes.genPath(route.replace(/\.list$/, '') as RouteKey, params as never),
      },
    });
    return entries.map((entry) =>
      'links' in entry
        ? {
            label: formatMessage({ id: entry.text }),
            icon: entry.icon,
            links: entry.links.map(toLink),
          }
        : toLink(entry),
    );
  }, [entries, formatMessage]);
  return (
    <AdminStructure.Nav
      links={links}
      aria-label={formatMessage({ id: 'console.frame.navigation' })}
    />
  );
}
