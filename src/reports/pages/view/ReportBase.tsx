import { useMemo, useState } from 'react';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { useIntl } from '#/i18n/useIntl';
import { FigureFrame } from '#/lumeno/admin/page/FigureFrame';
import { Button } from '#/ui/kit/Button';
import { Lightbox } from '#/ui/modals/Lightbox';
import { LoadFailure } from '#/ui/text/LoadFailure';
import { PERIOD_SIDES, periodLabel, type PeriodSide } from '../../jobs/periodLabel';
import type { PeriodStat, ReportQuery } from '../../records';
import { reportThunks } from '../../reportCommands';
import { REPORT_OPTIONS } from '../../reportOptions';
import type { ReportDefinition } from '../../reportRecords';
import { translateOptions, type FixedOption } from '../../translateOptions';
import { ReportChart, type RowDates } from '../chart/ReportChart';
import { periodStatCell } from '../periodStatCell';
import { ReportColumns } from '../ReportColumns';
import { ReportsBreadcrumb } from '../ReportsBreadcrumb';
import { ReportSummaryCard } from '../ReportSummaryCard';
import { describeReportFailure, tellReportFailure } from '../tellReportFailure';
import { translatePeriods } from '../translatePeriods';
import { buildPeriodQuery, buildReportQuery } from './buildReportQuery';
import styles from './ReportBase.module.css';
import { ReportOptionsPanel } from './ReportOptionsPanel';
import { useChartSeries } from './useChartSeries';
import { useReport } from './useReport';

type Display = ReportQuery['freq'];

const { daily, weekly, monthly } = REPORT_OPTIONS.DISPLAY_OPTIONS_BY_PERIOD;

const CHART_HEIGHT = 360;

/** How finely a time can be shown. */
const DISPLAYS = {
  LAST_30_DAYS: [daily, weekly],
  LAST_60_DAYS: [weekly, monthly],
} as const;

type Time = keyof typeof DISPLAYS;

/** A chart of the last weeks, with a choice of what it shows. */
export function ReportBase({ definition }: { readonly definition: ReportDefinition }) {
  const intl = useIntl();
  const { formatMessage, locale } = intl;
  const dispatch = useAppDispatch();
  const { data, summary, callCost } = useAppSelector(({ adminReports }) => adminReports);
  const [time, setTime] = useState<Time>('LAST_30_DAYS');
  const [display, setDisplay] = useState<Display>('WEEKLY');
  const [shown, setShown] = useState(() => findShownSeries(definition));
  const [exportCount, setExportCount] = useState(0);
  const { state, answer, failure, reload } = useReport(definition, time, display);
  const series = useChartSeries(definition, shown);
  const rows = useMemo(() => translatePeriods(data ?? [], locale), [data, locale]);
  const { header, checkboxes, xAxis, yAxis, export_url: isExported } = definition;
  const title = formatMessage({ id: header.title });

  const handleTimeChange = (value: string) => {
    const next = value as Time;
    const displays = DISPLAYS[next];
    setTime(next);
    if (!displays.some((option) => option.value === display)) setDisplay(displays[0].value);
  };
  const handleCheckboxChange = (name: string) => {
    const next = new Set(shown);
    if (!next.delete(name)) next.add(name);
    setShown(next);
  };
  const exportRows = async (query: ReportQuery) => {
    setExportCount((count) => count + 1);
    try {
      await dispatch(reportThunks.exportData(query, definition));
    } catch (error) {
      // The chart stays: nothing is wrong with it.
      dispatch(tellReportFailure(error));
    } finally {
      setExportCount((count) => count - 1);
    }
  };
  // Rows stay until others have come.
  const rowDisplay = (data?.[0]?.frequency ?? display) as Display;
  const handleDrillDown = (dates: RowDates) => void exportRows(buildPeriodQuery(dates, rowDisplay));

  const isLoading = state === 'loading';
  const nameOption = (options: readonly FixedOption[], value: string) =>
    translateOptions(options, intl).find((option) => option.value === value)?.text;
  const tell = (side: PeriodSide, stat?: PeriodStat) =>
    stat && answer
      ? periodStatCell(stat, intl, { isMoney: header.format === 'currency' })
      : {
          label: formatMessage({ id: periodLabel(side, display) ?? header.title }),
          value: failure ? '–' : undefined,
        };
  const chart = {
    ...series,
    title,
    nameKey: 'start_date',
    data: rows,
    xAxis,
    yAxis,
    gridDashes: '4 4',
    // Every seventh day.
    interval: rowDisplay === 'DAILY' ? 6 : 0,
    hasLegend: true,
    isDrillDown: isExported !== undefined,
    onDrillDownClick: isExported && handleDrillDown,
  };
  return (
    <ReportsBreadcrumb title={title}>
      <ReportSummaryCard
        header={header}
        coefficient={header.labelCoefficient && (callCost ?? (answer && 1))}
        figures={[
          tell(PERIOD_SIDES.LAST, summary?.lastWeek as PeriodStat | undefined),
          tell(PERIOD_SIDES.THIS, summary?.thisWeek as PeriodStat | undefined),
        ]}
      />
      <ReportColumns>
        {failure ? (
          <LoadFailure
            header={describeReportFailure(failure, 'console.reports.failed')}
            onTry={reload}
          />
        ) : (
          <FigureFrame
            title={nameOption(REPORT_OPTIONS.TIME_RANGE_OPTIONS, time)}
            sub={nameOption(DISPLAYS[time], display)}
            height={CHART_HEIGHT}
            state={state}
            isEmpty={!data?.length}
            actions={
              <div className={styles.actions}>
                {isExported && (
                  <Button
                    basic
                    loading={isLoading || exportCount > 0}
                    onClick={() => void exportRows(buildReportQuery(time, display))}
                  >
                    {formatMessage({ id: 'console.reports.export' })}
                  </Button>
                )}
                <Lightbox
                  aria-label={title}
                  trigger={
                    <Button
                      basic
                      icon="expand"
                      aria-label={formatMessage({ id: 'console.reports.enlarge' })}
                    />
                  }
                >
                  <div className={styles.enlarged}>
                    <ReportChart {...chart} height="100%" />
                  </div>
                </Lightbox>
              </div>
            }
          >
            <ReportChart {...chart} height="100%" />
          </FigureFrame>
        )}
        <ReportOptionsPanel
          checkboxes={checkboxes}
          shown={shown}
          timeOptions={REPORT_OPTIONS.TIME_RANGE_OPTIONS}
          selectedTime={time}
          displayOptions={DISPLAYS[time]}
          selectedDisplay={display}
          onCheckboxChange={handleCheckboxChange}
          onTimePeriodChange={handleTimeChange}
          onDisplayChange={(value) => setDisplay(value as Display)}
        />
      </ReportColumns>
    </ReportsBreadcrumb>
  );
}

function findShownSeries({ checkboxes = [] }: ReportDefinition): ReadonlySet<string> {
  return new Set(checkboxes.filter((box) => box.defaultChecked).map(({ name }) => name));
}
