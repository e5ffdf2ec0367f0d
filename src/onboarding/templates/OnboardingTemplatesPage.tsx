import { usePageTitle } from '#/core/routes/pageTitles';
import type { RouteViewProps } from '#/core/routes/routeView';
import { useIntl } from '#/i18n/useIntl';
import { ONBOARDING_DESK } from './onboardingDesk';
import { TemplatesPage } from './TemplatesPage';
import { useOnboardingTemplates } from './useOnboardingTemplates';

/** What new colleagues can be asked to do, and others for them. */
export function OnboardingTemplatesPage({
  params: { templateID },
}: Pick<RouteViewProps<'admin.adminActivities.onboardingActivities.templates'>, 'params'>) {
  const { formatMessage } = useIntl();
  usePageTitle(formatMessage({ id: 'label.admin_title_onboarding_activities_templates' }));
  return (
    <TemplatesPage {...useOnboardingTemplates()} desk={ONBOARDING_DESK} templateID={templateID} />
  );
}
