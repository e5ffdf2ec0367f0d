import { useCallback, useState } from 'react';
import { forChanges } from '#/backend/http/forChanges';
import { forExtras } from '#/backend/http/forExtras';
import { readChanged } from '#/backend/http/readChanged';
import { DateTools } from '#/core/dates/DateTools';
import type { Command } from '#/core/store/command';
import { useAppDispatch } from '#/core/store/hooks';
import { passOver } from '#/core/store/passOver';
import { useLoad } from '#/core/store/useLoad';
import { readShaped } from '../readShaped';
import type { ContentSyncStatus } from './records';

interface LastSyncAddresses {
  readonly lastSyncURL: string;
  readonly runSyncURL: string;
}

/** What came of the last time that content was fetched from a source. `setSync` fetches it now. */
export function useLastContentSync({ lastSyncURL, runSyncURL }: LastSyncAddresses) {
  const dispatch = useAppDispatch();
  const { state, answer, setAnswer, reload } = useLoad(
    useCallback(() => dispatch(loadLastSync(lastSyncURL)), [dispatch, lastSyncURL]),
  );
  const [isRunning, setRunning] = useState(false);

  const setSync = async () => {
    setRunning(true);
    try {
      setAnswer(await dispatch(runSync(runSyncURL, lastSyncURL)));
    } catch (error) {
      // People hear of it from the client, and can press again.
      passOver(error);
    } finally {
      setRunning(false);
    }
  };
  const { datetime: date, results } = answer ?? {};
  return {
    state,
    reload,
    lastSync: {
      ...results,
      date: date ? DateTools.getDateFromUTCToLocal({ date, toLocaleDateString: true }) : '',
    },
    isRunning,
    setSync,
  };
}

const STATUS = { datetime: 'text', results: {} } as const;

function loadLastSync(url: string): Command<Promise<ContentSyncStatus>> {
  return async (_dispatch, _getState, { APIcall }) => {
    const call = { url, token: true, preventShowError: true };
    return readShaped(await forExtras(APIcall).get<ContentSyncStatus>(call), STATUS);
  };
}

function runSync(url: string, lastSyncURL: string): Command<Promise<ContentSyncStatus>> {
  return async (_dispatch, _getState, { APIcall }) => {
    const call = { url, data: {}, token: true };
    const answer = await forChanges(APIcall).post<ContentSyncStatus>(call);
    const place = { url: lastSyncURL, key: 'datetime' } as const;
    return readShaped({ body: await readChanged(APIcall, answer, place) }, STATUS);
  };
}
