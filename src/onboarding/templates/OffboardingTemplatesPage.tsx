import { usePageTitle } from '#/core/routes/pageTitles';
import type { RouteViewProps } from '#/core/routes/routeView';
import { useIntl } from '#/i18n/useIntl';
import { OFFBOARDING_DESK } from './offboardingDesk';
import { TemplatesPage } from './TemplatesPage';
import { useOffboardingTemplates } from './useOffboardingTemplates';

/** What people who leave can be asked to do, and others for them. */
export function OffboardingTemplatesPage({
  params: { templateID },
}: Pick<RouteViewProps<'admin.adminActivities.offboarding.templates'>, 'params'>) {
  const { formatMessage } = useIntl();
  usePageTitle(formatMessage({ id: 'label.admin_title_onboarding_activities_templates' }));
  return (
    <TemplatesPage {...useOffboardingTemplates()} desk={OFFBOARDING_DESK} templateID={templateID} />
  );
}
