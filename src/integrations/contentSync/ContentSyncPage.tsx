import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import { tellSuccess } from '#/backend/toasts/tellSuccess';
import { usePageTitle } from '#/core/routes/pageTitles';
import { useAppDispatch } from '#/core/store/hooks';
import { useIntl } from '#/i18n/useIntl';
import { LoadFailure } from '#/ui/text/LoadFailure';
import { LastSyncResults } from './LastSyncResults';
import type { SyncCount } from './records';
import { ScheduleSyncForm } from './ScheduleSyncForm';
import { useContentSyncSchedule } from './useContentSyncSchedule';
import { useLastContentSync } from './useLastContentSync';

interface ContentSyncPageProps {
  /** As the endpoints call it. */
  readonly source: 'confluence' | 'sharepoint' | 'servicenowKB';
  /** Its name. */
  readonly title: string;
  /** What is told of the last sync. */
  readonly counts: readonly SyncCount[];
  /** What is fetched, where that can be chosen. */
  readonly spaces?: {
    readonly fieldName: string;
    readonly label: string;
    readonly description: string;
    /** How the server wants it. */
    readonly write?: (spaces: string) => string;
  };
  /** Where a schedule is taken away; not every source can do that. */
  readonly resetSyncURL?: string;
}

const COUNTS = {
  found: 'console.sync.found',
  added: 'console.sync.added',
  updated: 'console.sync.updated',
  archived: 'console.sync.archived',
  deleted: 'console.sync.deleted',
} as const;

/** Fetches a source's articles for the agent, at once and on some days of the week. */
export function ContentSyncPage({
  source,
  title,
  counts,
  spaces,
  resetSyncURL,
}: ContentSyncPageProps) {
  const { formatMessage } = useIntl();
  const area = formatMessage({ id: 'console.integrations.title' });
  const page = formatMessage({ id: 'console.integrations.content_sync' });
  usePageTitle(`${title} - ${area} - ${page}`);
  const dispatch = useAppDispatch();
  const last = useLastContentSync({
    lastSyncURL: apiEndpoints.genPath(`qvrIntegration.${source}.lastSync`),
    runSyncURL: apiEndpoints.genPath(`qvrIntegration.${source}.runSync`),
  });
  const schedule = useContentSyncSchedule({
    scheduleSyncURL: apiEndpoints.genPath(`qvrIntegration.${source}.set`),
    spaceFieldName: spaces?.fieldName,
    writeSpaces: spaces?.write,
  });
  const { date, ...results } = last.lastSync;
  const facts = date
    ? [
        { label: formatMessage({ id: 'console.sync.last' }), value: date },
        ...counts.map((count) => ({
          label: formatMessage({ id: COUNTS[count] }),
          value: String(results[count] ?? 0),
        })),
      ]
    : [];
  return (
    <>
      {schedule.state === 'failed' && (
        <LoadFailure
          header={formatMessage({ id: 'console.sync.schedule_failed' })}
          onTry={schedule.reload}
        />
      )}
      <ScheduleSyncForm
        lastSync={
          <LastSyncResults
            facts={facts}
            state={last.state}
            onRetry={last.reload}
            isSyncLoading={last.isRunning}
            disabled={schedule.isChanging}
            setSync={() => void last.setSync()}
          />
        }
        isAlwaysEnabled
        // What nobody knows can't be changed.
        isLoading={!schedule.scheduleSync || last.isRunning}
        selectedDays={schedule.scheduleSync?.selectedDays}
        timeOfDay={schedule.scheduleSync?.timeOfDay}
        shouldDisplaySpaces={spaces !== undefined}
        spaces={spaces && { ...spaces, value: schedule.scheduleSync?.spaces }}
        updateSchedule={schedule.setSchedule}
        onSaved={() => dispatch(tellSuccess('console.sync.schedule_saved'))}
        resetScheduleSync={
          resetSyncURL === undefined
            ? undefined
            : async () => {
                await schedule.resetSchedule(resetSyncURL);
                dispatch(tellSuccess('console.sync.schedule_removed'));
              }
        }
      />
    </>
  );
}
