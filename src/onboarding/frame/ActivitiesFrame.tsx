import { useMemo, type ReactNode } from 'react';
import { appRoutes } from '#/core/routes/appRoutes';
import { useIntl } from '#/i18n/useIntl';
import { ConsolePage } from '#/lumeno/admin/page/ConsolePage';

const TABS = {
  templates: 'console.activities.templates',
  schedule: 'console.activities.schedule',
  performance: 'console.activities.performance',
} as const;

interface ActivitiesFrameProps {
  readonly area: 'onboardingActivities' | 'offboarding';
  readonly title: string;
  readonly children?: ReactNode;
}

/** The templates of activities, the schedules made of them, and how far people are: a tab each. */
export function ActivitiesFrame({ area, title, children }: ActivitiesFrameProps) {
  const { formatMessage } = useIntl();
  const tabs = useMemo(
    () =>
      (['templates', 'schedule', 'performance'] as const).map((tab) => ({
        label: formatMessage({ id: TABS[tab] }),
        to: appRoutes.genPath(`admin.adminActivities.${area}.${tab}`),
      })),
    [area, formatMessage],
  );
  return (
    <ConsolePage title={title} tabs={tabs}>
      {children}
    </ConsolePage>
  );
}
