import { usePageTitle } from '#/core/routes/pageTitles';
import type { RouteViewProps } from '#/core/routes/routeView';
import { USER_GROUP_NAMES } from '#/core/users/records';
import { useIntl } from '#/i18n/useIntl';
import { NEW_HIRE } from '../records';
import { OnboardingPerformanceDetail } from './OnboardingPerformanceDetail';
import { OnboardingPerformanceList } from './OnboardingPerformanceList';
import { readRole } from './readRole';
import { UnknownRole } from './UnknownRole';

const ROLES = [NEW_HIRE, ...Object.keys(USER_GROUP_NAMES)];

/** How far everybody is with onboarding, or one person, where the address names one. */
export function OnboardingPerformancePage({
  params: { userID },
  location,
}: RouteViewProps<'admin.adminActivities.onboardingActivities.performance'>) {
  const { formatMessage } = useIntl();
  usePageTitle(formatMessage({ id: 'label.admin_title_onboarding_activities_performance' }));
  if (!userID) return <OnboardingPerformanceList location={location} />;
  const type = readRole(location);
  if (!type || !ROLES.includes(type)) return <UnknownRole type={type} />;
  return (
    <OnboardingPerformanceDetail key={`${userID} ${type}`} userID={Number(userID)} type={type} />
  );
}
