import { usePageTitle } from '#/core/routes/pageTitles';
import type { RouteViewProps } from '#/core/routes/routeView';
import { USER_GROUP_NAMES } from '#/core/users/records';
import { useIntl } from '#/i18n/useIntl';
import { OffboardingPerformanceDetail } from './OffboardingPerformanceDetail';
import { OffboardingPerformanceList } from './OffboardingPerformanceList';
import { readRole } from './readRole';
import { UnknownRole } from './UnknownRole';

/** How far everybody is with offboarding, or one person, where the address names one. */
export function OffboardingPerformancePage({
  params: { userID },
  location,
}: RouteViewProps<'admin.adminActivities.offboarding.performance'>) {
  const { formatMessage } = useIntl();
  const area = formatMessage({ id: 'console.activities.offboarding' });
  usePageTitle(`${area} - ${formatMessage({ id: 'console.activities.performance' })}`);
  if (!userID) return <OffboardingPerformanceList location={location} />;
  const type = readRole(location);
  if (!type || !Object.hasOwn(USER_GROUP_NAMES, type)) return <UnknownRole type={type} />;
  return (
    <OffboardingPerformanceDetail key={`${userID} ${type}`} userID={Number(userID)} type={type} />
  );
}
