import { useCallback, type ComponentProps } from 'react';
import { appRoutes } from '#/core/routes/appRoutes';
import { Link } from '#/core/routes/Link';
import { useIntl } from '#/i18n/useIntl';
import { AddressedList } from '#/lumeno/admin/page/AddressedList';
import { Button } from '#/ui/kit/Button';
import { NoticeMessage } from '#/ui/text/NoticeMessage';
import type { ActivitySchedule } from '../records';
import { ScheduleTable } from './ScheduleTable';

interface ScheduleListFrameProps
  extends
    Pick<
      ComponentProps<typeof AddressedList>,
      'address' | 'state' | 'onRetry' | 'count' | 'filters'
    >,
    Pick<ComponentProps<typeof ScheduleTable>, 'schedules' | 'onDelete'> {
  readonly area: 'onboardingActivities' | 'offboarding';
}

/** A list of schedules with the way to a new one. */
export function ScheduleListFrame({ area, schedules, onDelete, ...list }: ScheduleListFrameProps) {
  const { formatMessage } = useIntl();
  const route = `admin.adminActivities.${area}.schedule` as const;
  const genPath = useCallback(
    ({ id }: ActivitySchedule, action?: 'copy') =>
      appRoutes.genPath(route, { scheduleID: String(id), action }),
    [route],
  );
  return (
    <AddressedList
      {...list}
      search={{ wait: 300 }}
      pager={{
        entityNameSingular: formatMessage({ id: 'console.schedules.one' }),
        entityNamePlural: formatMessage({ id: 'console.schedules.several' }),
      }}
      actions={
        <Button
          primary
          icon="add"
          render={<Link to={appRoutes.genPath(route, { scheduleID: 'new' })} />}
        >
          {formatMessage({ id: 'console.schedules.create' })}
        </Button>
      }
      empty={
        <NoticeMessage
          picture="search"
          header={formatMessage({ id: 'console.schedules.none' })}
          content={formatMessage({ id: 'console.schedules.none_hint' })}
        />
      }
    >
      <ScheduleTable schedules={schedules} genPath={genPath} onDelete={onDelete} />
    </AddressedList>
  );
}
