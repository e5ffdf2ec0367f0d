import type { RouteViewProps } from '#/core/routes/routeView';
import { ONBOARDING_DESK } from './onboardingDesk';
import { TemplatesPage } from './TemplatesPage';
import { useOnboardingTemplates } from './useOnboardingTemplates';

/** What new colleagues can be asked to do, and others for them. */
export function OnboardingTemplatesPage({
  params: { templateID },
}: Pick<RouteViewProps<'admin.adminActivities.onboardingActivities.templates'>, 'params'>) {
  return (
    <TemplatesPage {...useOnboardingTemplates()} desk={ONBOARDING_DESK} templateID={templateID} />
  );
}
