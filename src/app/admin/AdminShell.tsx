import { useMemo } from 'react';
import { HelloBoundary } from '#/app/hello/HelloBoundary';
import { helloActions } from '#/app/hello/helloCommands';
import { PageSwitch } from '#/core/routes/PageSwitch';
import { useLocation } from '#/core/routes/useLocation';
import { useAppSelector } from '#/core/store/hooks';
import { getTenantBrandColors } from '#/core/tenant/tenantSelectors';
import { getCurrentUser } from '#/core/users/currentUser';
import { AdminStructure } from '#/lumeno/admin/AdminStructure';
import { Boundaries } from '#/ui/boundary/Boundaries';
import { Loader } from '#/ui/kit/Loader';
import { WorkflowGate } from '#/workflow/modal/WorkflowGate';
import { AdminHeader } from './AdminHeader';
import { AdminMenu } from './AdminMenu';
import { ADMIN_PAGES } from './adminPages';
import { usePageFocus } from './usePageFocus';

/** The administration console: its bar, its menu, and the page that the address names. */
export function AdminShell() {
  const isKnown = useAppSelector((state) => getCurrentUser(state) !== undefined);
  return (
    <HelloBoundary hello={helloActions.adminHello}>
      {isKnown ? <Console /> : <Loader />}
    </HelloBoundary>
  );
}

function Console() {
  const { tenantPrimaryColor, tenantHeaderColor } = useAppSelector(getTenantBrandColors);
  const theme = useMemo(
    () => ({
      color: {
        primary: tenantPrimaryColor ?? '#2db59e',
        secondary: tenantHeaderColor ?? '#e59925',
      },
    }),
    [tenantPrimaryColor, tenantHeaderColor],
  );
  return (
    <AdminStructure theme={theme} header={<AdminHeader />} nav={<AdminMenu />}>
      <AdminStructure.Main>
        <ConsolePage />
        <WorkflowGate />
      </AdminStructure.Main>
    </AdminStructure>
  );
}

function ConsolePage() {
  const { key, pathname } = useLocation();
  usePageFocus(pathname);
  return (
    <Boundaries resetKey={key}>
      <PageSwitch pages={ADMIN_PAGES} />
    </Boundaries>
  );
}
