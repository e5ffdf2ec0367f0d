import { useCallback } from 'react';
import { tellFailure } from '#/backend/toasts/tellFailure';
import { tellSuccess } from '#/backend/toasts/tellSuccess';
import { appRoutes } from '#/core/routes/appRoutes';
import type { RouteViewProps } from '#/core/routes/routeView';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { useLoad } from '#/core/store/useLoad';
import { useIntl } from '#/i18n/useIntl';
import { AddressedList } from '#/lumeno/admin/page/AddressedList';
import { useListAddress } from '#/lumeno/admin/page/useListAddress';
import { Button } from '#/ui/kit/Button';
import { csvHistoryThunks } from '../csvHistoryCommands';
import { CsvImportHistoryRows } from './CsvImportHistoryRows';

const PER_PAGE = 24;

/** The lists that came so far, whoever or whatever brought them, the newest first. */
export function CsvImportHistory({
  params,
  location,
}: RouteViewProps<'admin.integrations.csv.history'>) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const { importHistoryResults, importHistoryResultsCount, isSendingInvites } = useAppSelector(
    ({ integration }) => integration,
  );
  const address = useListAddress(location, {
    perPage: PER_PAGE,
    pathPage: params.page ?? '1',
    genPath: (page) => appRoutes.genPath('admin.integrations.csv.history', { page }),
  });
  const { paging } = address;
  const { state, reload } = useLoad(
    useCallback(() => dispatch(csvHistoryThunks.loadHistory(paging)), [dispatch, paging]),
  );

  const sendInvites = async () => {
    try {
      await dispatch(csvHistoryThunks.sendInvites());
      dispatch(
        tellSuccess('console.csv.invites_sent', { title: 'console.csv.invites_sent_title' }),
      );
    } catch (error) {
      dispatch(tellFailure('console.csv.invites_failed', error));
    }
  };
  return (
    <AddressedList
      address={address}
      state={state}
      onRetry={reload}
      count={importHistoryResultsCount}
      empty={formatMessage({ id: 'console.csv.no_history' })}
      actions={
        <Button basic icon="send" loading={isSendingInvites} onClick={() => void sendInvites()}>
          {formatMessage({ id: 'console.csv.send_invites' })}
        </Button>
      }
    >
      <CsvImportHistoryRows imports={importHistoryResults} onCancelled={reload} />
    </AddressedList>
  );
}
