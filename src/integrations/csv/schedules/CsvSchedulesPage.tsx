import { useCallback, useState } from 'react';
import type { RouteViewProps } from '#/core/routes/routeView';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { useLoad } from '#/core/store/useLoad';
import { useIntl } from '#/i18n/useIntl';
import { RecordList } from '#/lumeno/admin/page/RecordList';
import { Button } from '#/ui/kit/Button';
import { Header } from '#/ui/kit/Header';
import { Segment } from '#/ui/kit/Segment';
import { csvScheduleThunks } from '../csvScheduleCommands';
import type { CsvImportSchedule } from '../records';
import { useBusinessObjects } from '../useBusinessObjects';
import { CsvScheduleForm } from './CsvScheduleForm';
import { CsvScheduleList } from './CsvScheduleList';
import { ScheduleTest } from './ScheduleTest';

/** The lists that the server fetches again and again. */
export function CsvSchedulesPage({ params }: RouteViewProps<'admin.integrations.csv.schedule'>) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const schedules = useAppSelector(({ integration }) => integration.schedules);
  const objects = useBusinessObjects();
  const { state, reload } = useLoad(
    useCallback(() => dispatch(csvScheduleThunks.getCSVSchedule()), [dispatch]),
  );
  const [edited, setEdited] = useState<CsvImportSchedule | 'new'>();
  const [tested, setTested] = useState<CsvImportSchedule>();
  if (params.scheduleID) return <Segment />;
  return (
    <>
      <RecordList
        state={state}
        onRetry={reload}
        count={schedules.length}
        actions={
          <Button primary icon="add" onClick={() => setEdited('new')}>
            {formatMessage({ id: 'console.csv.new_schedule' })}
          </Button>
        }
        empty={
          <Header as="h3" sub={formatMessage({ id: 'console.csv.no_schedules_hint' })}>
            {formatMessage({ id: 'console.csv.no_schedules' })}
          </Header>
        }
      >
        <CsvScheduleList
          schedules={schedules}
          objects={objects.options}
          onEdit={setEdited}
          onTest={setTested}
        />
      </RecordList>
      {edited && (
        <CsvScheduleForm
          schedule={edited === 'new' ? undefined : edited}
          objects={objects}
          onClose={() => setEdited(undefined)}
          onUnsure={reload}
          onTest={setTested}
        />
      )}
      {tested && <ScheduleTest scheduleID={tested.id} onClose={() => setTested(undefined)} />}
    </>
  );
}
