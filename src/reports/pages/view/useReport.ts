import { useCallback, useEffect, useRef, useState } from 'react';
import { useAppDispatch } from '#/core/store/hooks';
import { useLoad } from '#/core/store/useLoad';
import type { ReportQuery } from '../../records';
import type { ReportDefinition } from '../../reportRecords';
import { buildReportQuery } from './buildReportQuery';
import { createReportLoad } from './loadReport';

/** Keeps `adminReports.data` at what the page shows, and says how that stands. */
export function useReport(definition: ReportDefinition, time: string, freq: ReportQuery['freq']) {
  const dispatch = useAppDispatch();
  const [load] = useState(() => createReportLoad(definition));
  const running = useRef<AbortController>(undefined);
  useEffect(() => () => running.current?.abort(), []);
  return useLoad(
    useCallback(() => {
      running.current?.abort();
      running.current = new AbortController();
      return dispatch(load(buildReportQuery(time, freq), running.current.signal));
    }, [dispatch, load, time, freq]),
  );
}
