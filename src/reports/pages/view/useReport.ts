import { useCallback, useState } from 'react';
import { useAppDispatch } from '#/core/store/hooks';
import { useJobLoad } from '../../jobs/useJobLoad';
import type { ReportQuery } from '../../records';
import type { ReportDefinition } from '../../reportRecords';
import { buildReportQuery } from './buildReportQuery';
import { createReportLoad } from './loadReport';

/**
 * Keeps `adminReports.data` at what the page shows, and says how that stands. Until there is an `answer`, the store may
 * still hold another report.
 */
export function useReport(definition: ReportDefinition, time: string, freq: ReportQuery['freq']) {
  const dispatch = useAppDispatch();
  const [load] = useState(() => createReportLoad(definition));
  return useJobLoad(
    useCallback(
      async (signal) => (await dispatch(load(buildReportQuery(time, freq), signal))) ?? freq,
      [dispatch, load, time, freq],
    ),
  );
}
