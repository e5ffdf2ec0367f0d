import { useCallback } from 'react';
import { useAppDispatch } from '#/core/store/hooks';
import { useLoad } from '#/core/store/useLoad';
import { useIntl } from '#/i18n/useIntl';
import { Button } from '#/ui/kit/Button';
import { ConnectionTestDialog } from '../../connection/ConnectionTestDialog';
import { csvScheduleThunks } from '../csvScheduleCommands';

interface ScheduleTestProps {
  readonly scheduleID: number;
  readonly onClose: () => void;
}

const RESULTS = {
  loading: 'running',
  ready: 'passed',
  failed: 'failed',
  outdated: 'failed',
} as const;

const WORDS = {
  running: 'console.csv.testing',
  passed: 'console.csv.test_passed',
  failed: 'console.csv.test_failed',
} as const;

/** Finds out whether the server gets to the list, each time that it is opened. */
export function ScheduleTest({ scheduleID, onClose }: ScheduleTestProps) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const { state } = useLoad(
    useCallback(
      () => dispatch(csvScheduleThunks.newTestCSVSchedule(scheduleID)),
      [dispatch, scheduleID],
    ),
  );
  const result = RESULTS[state];
  return (
    <ConnectionTestDialog
      open
      closeOnDimmerClick={false}
      title={formatMessage({ id: 'console.common.test' })}
      result={result}
      onClose={onClose}
      actions={
        <Button primary disabled={result === 'running'} onClick={onClose}>
          {formatMessage({ id: 'label.ok' })}
        </Button>
      }
    >
      {formatMessage({ id: WORDS[result] })}
    </ConnectionTestDialog>
  );
}
