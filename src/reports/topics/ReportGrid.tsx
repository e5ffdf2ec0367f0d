/*
 * Shows the most frequent topics as a paged table below a weekly summary and four filters. The
 * summary and the table load separately through useJobLoad, and only the table's load depends on
 * the filters. All topics arrive at once and are cut into pages here, while the page number itself
 * comes from the address. A changed filter therefore starts a new load and, from a later page,
 * also asks the parent for the first page's address.
 */
import { useCallback, useState } from 'react';
import { appRoutes } from '#/core/routes/appRoutes';
import { useAppDispatch } from '#/core/store/hooks';
import type { UnknownRecord } from '#/core/entities/entityRecords';
import { useIntl } from '#/i18n/useIntl';
import { RecordList } from '#/lumeno/admin/page/RecordList';
import { PaginationMenu } from '#/ui/paging/PaginationMenu';
import { PERIOD_SIDES, periodLabel, type PeriodSide } from '../jobs/periodLabel';
import { useJobLoad } from '../jobs/useJobLoad';
import { periodStatCell } from '../pages/periodStatCell';
import { ReportFiltersBar } from '../pages/ReportFiltersBar';
import { ReportsBreadcrumb } from '../pages/ReportsBreadcrumb';
import { ReportSummaryCard } from '../pages/ReportSummaryCard';
import { REPORT_OPTION_KEYS, REPORT_OPTIONS } from '../reportOptions';
import type { ReportDefinition, ReportFilter } from '../reportRecords';
import type { FixedOption } from '../translateOptions';
import type { TopicFilters } from './buildTopIntentsQuery';
import { TopicTable } from './TopicTable';
import { reportGridThunks } from './topicCommands';

const PAGE_SIZE = 10;

const { daily, weekly, monthly } = REPORT_OPTIONS.COMPARISON_OPTIONS;

/** What can be compared within a time. */
const COMPARISONS: Readonly<Record<string, readonly FixedOption[]>> = {
  LAST_30_DAYS: [daily, weekly],
  LAST_60_DAYS: [weekly, monthly],
};

/**
 * The comparison has to be one that COMPARISONS offers for the period, here daily for 30 days, or
 * the first query would ask for something the menu doesn't list.
 */
const FIRST: TopicFilters = {
  num_top_intents: REPORT_OPTION_KEYS.VALUE_25,
  interaction_type: REPORT_OPTION_KEYS.ALL,
  timePeriod: REPORT_OPTION_KEYS.LAST_30_DAYS,
  freq: REPORT_OPTION_KEYS.DAILY,
};

interface ReportGridProps {
  readonly header: ReportDefinition['header'];
  /** As the address names it. */
  readonly report: string;
  /**
   * Counted from 1.
   */
  readonly page: number;
  readonly search: string;
  /** Gets the address of the first page, once something else is asked for. */
  readonly onChange: (path: string) => void;
}

/** Which topics come up most in a month or two, and how that changes. */
export function ReportGrid({ header, report, page, search, onChange }: ReportGridProps) {
  const intl = useIntl();
  const { formatMessage } = intl;
  const dispatch = useAppDispatch();
  const [filters, setFilters] = useState(FIRST);
  // The callback stays the same when filters change, so the summary isn't loaded again with the
  // table.
  const summary = useJobLoad(
    useCallback((signal) => dispatch(reportGridThunks.loadSummaryData(signal)), [dispatch]),
  );
  // A change of the filters makes a new callback, which is what starts the next load.
  const table = useJobLoad(
    useCallback(
      async (signal) => {
        const topics = await dispatch(reportGridThunks.aggregateGridData(filters, signal));
        // The filters travel with the topics they were counted for. The table's headings follow
        // these and not the menus, so rows that are still shown from an earlier load keep the
        // right headings.
        return topics === 'dropped' ? topics : { topics, filters };
      },
      [dispatch, filters],
    ),
  );
  // Before the first answer there are no topics, and the chosen filters stand in for the counted
  // ones.
  const { topics = [], filters: counted = filters } = table.answer ?? {};
  // With 11 topics page 2 takes slice(10, 20), which is one row. A page past the end is empty.
  const shown = topics.slice((page - 1) * PAGE_SIZE, page * PAGE_SIZE);

  // Keeps the comparison valid for the period. Going from 30 days, daily, to 60 days leaves
  // "daily" unoffered, so the first offer, weekly, takes its place. Both are set in one step, so
  // no load starts with a pair that doesn't fit.
  const handleChange = (key: string, value: string) => {
    const next = { ...filters, [key]: value };
    const comparisons = COMPARISONS[next.timePeriod] ?? [];
    const isOffered = comparisons.some((option) => option.value === next.freq);
    setFilters(isOffered ? next : { ...next, freq: comparisons[0]?.value ?? next.freq });
    // The new list may have fewer pages than the one being looked at. On the first page the
    // address can stay as it is.
    if (page > 1) onChange(appRoutes.genPath('admin.reports.grid', { page: '1', report }));
  };
  // The key serves twice: it picks the value shown in the menu and comes back to handleChange as
  // the name of the filter to set.
  const choose = (
    key: keyof TopicFilters,
    label: ReportFilter['label'],
    options: ReportFilter['options'],
  ): ReportFilter => ({ key, type: 'DROPDOWN', label, options, value: filters[key] });

  // One figure of the summary. The label is always weekly, whatever comparison is chosen below,
  // because the summary's query is.
  const tellTopic = (side: PeriodSide, topic?: UnknownRecord | null) => {
    const label = periodLabel(side, 'WEEKLY');
    if (!summary.answer) {
      // A dash stands for a failed load; an undefined value means that the answer is still to
      // come.
      const value = summary.state === 'failed' ? '–' : undefined;
      return { label: label ? formatMessage({ id: label }) : '', value };
    }
    // The record's values are of unknown type, hence the cast. A week without a topic gives
    // undefined for both.
    const [topicName, count] = [topic?.['Topic Name'], topic?.Count] as [string?, number?];
    return periodStatCell({ label, topicName, count }, intl, { withTopic: true });
  };
  return (
    <ReportsBreadcrumb title={formatMessage({ id: header.title })}>
      <ReportSummaryCard
        header={header}
        figures={[
          tellTopic(PERIOD_SIDES.LAST, summary.answer?.lastWeek as UnknownRecord | null),
          tellTopic(PERIOD_SIDES.THIS, summary.answer?.thisWeek as UnknownRecord | null),
        ]}
      />
      <ReportFiltersBar
        filters={[
          choose(
            'num_top_intents',
            'console.reports.show_label',
            REPORT_OPTIONS.TOP_TOPICS_OPTIONS,
          ),
          choose(
            'interaction_type',
            'console.reports.type_label',
            REPORT_OPTIONS.INTERACTION_TYPE_OPTIONS,
          ),
          choose(
            'timePeriod',
            'console.reports.time_period_label',
            REPORT_OPTIONS.TIME_RANGE_OPTIONS,
          ),
          choose('freq', 'console.reports.compare_label', COMPARISONS[filters.timePeriod]),
        ]}
        onChange={handleChange}
      />
      <RecordList
        // After a failure the rows stay, below a note: each column says what it counts.
        state={table.state === 'failed' && shown.length > 0 ? 'outdated' : table.state}
        onRetry={table.reload}
        count={shown.length}
        heard={formatMessage({ id: 'console.pager.records' }, { count: topics.length })}
        empty={formatMessage({ id: 'console.reports.no_intents' })}
        pager={
          <PaginationMenu
            pathname="admin.reports.grid"
            pathOptions={{ report }}
            query={search}
            currentPage={page}
            numberPages={Math.ceil(topics.length / PAGE_SIZE)}
            loading={table.state === 'loading'}
          />
        }
      >
        <TopicTable topics={shown} filters={counted} />
      </RecordList>
    </ReportsBreadcrumb>
  );
}
