import type { RouteViewProps } from '#/core/routes/routeView';
import { useIntl } from '#/i18n/useIntl';
import { ActivitiesFrame } from './ActivitiesFrame';

/** What new colleagues do in their first weeks. */
export function OnboardingActivitiesFrame({ children }: Pick<RouteViewProps, 'children'>) {
  const { formatMessage } = useIntl();
  return (
    <ActivitiesFrame
      area="onboardingActivities"
      title={formatMessage({ id: 'label.admin_title_onboarding_activities' })}
    >
      {children}
    </ActivitiesFrame>
  );
}
