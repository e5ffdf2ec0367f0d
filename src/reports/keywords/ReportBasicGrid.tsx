import { useCallback, useState } from 'react';
import type { UnknownRecord } from '#/core/entities/entityRecords';
import { appRoutes } from '#/core/routes/appRoutes';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { useIntl } from '#/i18n/useIntl';
import { RecordList } from '#/lumeno/admin/page/RecordList';
import { PaginationMenu } from '#/ui/paging/PaginationMenu';
import { useJobLoad } from '../jobs/useJobLoad';
import { ReportFiltersBar } from '../pages/ReportFiltersBar';
import { ReportsBreadcrumb } from '../pages/ReportsBreadcrumb';
import { ReportSummaryCard } from '../pages/ReportSummaryCard';
import type { ReportDefinition } from '../reportRecords';
import { keywordReportThunks } from './keywordCommands';
import { KeywordTable } from './KeywordTable';
import { PhraseTable } from './PhraseTable';
import { nameGroup } from './nameGroup';
import type { KeywordGroup } from './records';
import { sortPhrases } from './sortPhrases';
import { useChosenFilters } from './useChosenFilters';
import { useOpenedGroup } from './useOpenedGroup';

const PAGE_SIZE = 10;

interface ReportBasicGridProps {
  readonly header: ReportDefinition['header'];
  readonly views: NonNullable<ReportDefinition['custom']>;
  /** As the address names it. */
  readonly report: string;
  readonly page: number;
  /** The place of a group among all, to show its phrases. */
  readonly phrase?: string;
  readonly search: string;
  /** Gets the address of the first page, once something else is asked for. */
  readonly onChange: (path: string) => void;
}

/** What employees have said: groups of phrases that have words in common, or the phrases of one group. */
export function ReportBasicGrid(props: ReportBasicGridProps) {
  const { header, report, page, phrase, search, onChange } = props;
  const { groupView, detailView } = props.views;
  const intl = useIntl();
  const { formatMessage } = intl;
  const dispatch = useAppDispatch();
  const groupFilters = useChosenFilters(groupView);
  const phraseFilters = useChosenFilters(detailView);
  /** What the server was asked for last. It searches, too, but in its own way. */
  const [asked, setAsked] = useState(groupFilters.values);
  const { state, answer, reload } = useJobLoad(
    useCallback(
      async (signal) => {
        const groups = await dispatch(keywordReportThunks.loadGroups(asked, signal));
        return groups === 'dropped' ? groups : { groups, term: asked.searchbar };
      },
      [dispatch, asked],
    ),
  );
  // Who comes back finds what was there until the new answer.
  const held = useAppSelector(({ adminReports }) => adminReports.data);
  const groups = answer?.groups ?? (isKeywordReport(held) ? held : undefined);
  const group = useOpenedGroup(groups, phrase);
  const isDetail = Boolean(phrase) && (!groups || group?.phrases !== undefined);

  const { values, filters, choose } = isDetail ? phraseFilters : groupFilters;
  const term = values.searchbar ?? '';
  const holdsTerm = (text = '') => text.includes(term.trim());
  const isSearched = answer?.term === term;
  const foundGroups = groups?.filter(({ keywords }) => isSearched || holdsTerm(keywords)) ?? [];
  const foundPhrases = sortPhrases(
    group?.phrases?.filter(({ text }) => holdsTerm(text)) ?? [],
    values.sort_by,
  );
  const cut = <Row,>(rows: readonly Row[]) => rows.slice((page - 1) * PAGE_SIZE, page * PAGE_SIZE);
  const count = (isDetail ? foundPhrases : foundGroups).length;
  const [shownGroups, shownPhrases] = [cut(foundGroups), cut(foundPhrases)];

  const handleChange = (key: string, value: string) => {
    const next = choose(key, value);
    // Of what the server has found for one word, not all of another can be found.
    const isThere = key === 'searchbar' && value.includes(asked.searchbar ?? '');
    if (!isDetail && !isThere) setAsked(next);
    if (page > 1) {
      onChange(appRoutes.genPath('admin.reports.custom.entity', { page: '1', report, phrase }));
    }
  };
  return (
    <ReportsBreadcrumb title={formatMessage({ id: header.title })}>
      <ReportSummaryCard header={header} subject={isDetail ? nameGroup(group, intl) : undefined} />
      <ReportFiltersBar
        // Each view has a search of its own.
        key={String(isDetail)}
        filters={filters}
        isLoading={state === 'loading'}
        onChange={handleChange}
      />
      <RecordList
        state={state === 'failed' && groups ? 'outdated' : state}
        onRetry={reload}
        count={isDetail ? shownPhrases.length : shownGroups.length}
        heard={formatMessage({ id: 'console.pager.records' }, { count })}
        empty={formatMessage({ id: 'console.reports.no_phrases' })}
        pager={
          <PaginationMenu
            pathname="admin.reports.custom.entity"
            pathOptions={{ report, phrase }}
            query={search}
            currentPage={page}
            numberPages={Math.ceil(count / PAGE_SIZE)}
            loading={state === 'loading'}
          />
        }
      >
        {isDetail ? (
          <PhraseTable
            headers={detailView.headers}
            title={nameGroup(group, intl)}
            phrases={shownPhrases}
          />
        ) : (
          <KeywordTable
            headers={groupView.headers}
            groups={shownGroups}
            genPath={(shown) =>
              appRoutes.genPath('admin.reports.custom.entity', {
                page: '1',
                report,
                phrase: String(groups?.indexOf(shown)),
              })
            }
          />
        )}
      </RecordList>
    </ReportsBreadcrumb>
  );
}

/** The rows of another report may still be there. */
function isKeywordReport(rows: readonly UnknownRecord[] | null): rows is readonly KeywordGroup[] {
  return rows !== null && rows.length > 0 && rows.every((row) => Array.isArray(row.phrases));
}
