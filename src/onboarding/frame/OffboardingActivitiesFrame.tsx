import type { RouteViewProps } from '#/core/routes/routeView';
import { useIntl } from '#/i18n/useIntl';
import { ActivitiesFrame } from './ActivitiesFrame';

/** What people do in their last weeks, and others for them. */
export function OffboardingActivitiesFrame({ children }: Pick<RouteViewProps, 'children'>) {
  const { formatMessage } = useIntl();
  return (
    <ActivitiesFrame
      area="offboarding"
      title={formatMessage({ id: 'console.activities.offboarding' })}
    >
      {children}
    </ActivitiesFrame>
  );
}
