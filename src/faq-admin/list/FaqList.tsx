import { useCallback, useMemo, useState, type ReactNode } from 'react';
import { appRoutes } from '#/core/routes/appRoutes';
import { isBuilt } from '#/core/routes/builtPages';
import { Link } from '#/core/routes/Link';
import { Redirect } from '#/core/routes/Redirect';
import { useHistory } from '#/core/routes/routerContext';
import { useAppSelector } from '#/core/store/hooks';
import { getCurrentUserId } from '#/core/users/currentUser';
import { useIntl } from '#/i18n/useIntl';
import { PageTools } from '#/lumeno/admin/page/PageTools';
import { RecordList } from '#/lumeno/admin/page/RecordList';
import { Button } from '#/ui/kit/Button';
import { clampPage } from '#/ui/paging/clampPage';
import { PerPagePagination, type PageChoice } from '#/ui/paging/PerPagePagination';
import { getFaqAccessRight, isFaqEditorOnly } from '../faqSelectors';
import { FAQ_NAVIGATION_SECTIONS, type FaqListRequest } from '../records';
import { readChoices, readPaging, writeChoices } from './faqListAddress';
import { FaqFilters } from './FaqFilters';
import { FaqListTable, type ColumnView } from './FaqListTable';
import { FaqOrder, isMetricOrder } from './FaqOrder';
import { useFaqList } from './useFaqList';

/** More than this many lines at once help nobody. */
const MOST_LINES = 1000;

interface FaqListProps {
  readonly departmentID?: number;
  /** Only the questions of this topic. */
  readonly applicationEID?: string;
  /** The query of the address, which holds the choices. */
  readonly search: string;
  /** The page, where the path and not the query has it. */
  readonly pathPage?: string;
  readonly genPath: (page: number) => string;
  /** Stands before the other filters. */
  readonly filters?: ReactNode;
}

/** Questions that the agent answers. The address holds the whole state of the list. */
export function FaqList({
  departmentID,
  applicationEID,
  search,
  pathPage,
  genPath,
  filters,
}: FaqListProps) {
  const { formatMessage } = useIntl();
  const history = useHistory();
  const userID = useAppSelector(getCurrentUserId);
  const isEditorOnly = useAppSelector(isFaqEditorOnly);
  const mayChange = useAppSelector(getFaqAccessRight) === 'WRITE';
  const isTopic = applicationEID !== undefined;
  const family = FAQ_NAVIGATION_SECTIONS[isTopic ? 'TOPICS' : 'LIST'];
  const choices = useMemo(() => readChoices(search, family), [search, family]);
  const { limit, page } = readPaging({ ...choices, ...(!isTopic && { page: pathPage }) });
  const [columnView, setColumnView] = useState<ColumnView>(
    isMetricOrder(choices.orderBy) ? 'METRIC' : 'DEFAULT',
  );

  const ownerID = isEditorOnly && !isTopic && !choices.searchTerm ? userID : undefined;
  const request = useMemo<FaqListRequest>(() => {
    const { searchTerm, page: _page, ...others } = choices;
    const owner = ownerID && { assignee: ownerID };
    return {
      applicationEID: applicationEID ?? null,
      departmentID: isTopic ? null : departmentID,
      isTopic,
      query: { ...others, ...owner, input_text: searchTerm, limit, offset: (page - 1) * limit },
    };
  }, [choices, ownerID, applicationEID, departmentID, isTopic, limit, page]);
  const { state, load, toggle, faqs, count } = useFaqList(request);
  const { display } = choices;
  const handleToggle = useCallback(
    (field: 'active' | 'reviewed', eid: string, isOn: boolean) => toggle(field, eid, isOn, display),
    [toggle, display],
  );

  const genAddress = (next: Readonly<Record<string, string | number | undefined>>, to = 1) =>
    genPath(to) +
    // A list that doesn't say which page it means begins with the first.
    writeChoices(search, family, { page: choices.page && to, ...next });
  const lastPage = clampPage(page, count, limit);
  if (state === 'ready' && lastPage < page) {
    return <Redirect to={genAddress({ page: lastPage }, lastPage)} />;
  }

  const choose = (name: string, value: string) =>
    history.push(genAddress({ [name]: value || undefined }));
  const turnTo = (next: PageChoice) => {
    const to = clampPage(next.page, count, next.limit);
    history.push(genAddress({ limit: next.limit, page: to }, to));
  };
  const { limit: _limit, page: _page, orderBy: _order, ...narrowing } = choices;
  const chosen = Object.keys(narrowing).filter((name) => narrowing[name] !== 'all');
  const reset = () =>
    history.push(genAddress(Object.fromEntries(chosen.map((name) => [name, undefined]))));
  const otherView = columnView === 'METRIC' ? 'DEFAULT' : 'METRIC';
  const place = { departmentID: departmentID ?? 0, applicationEID: applicationEID ?? 0 };
  const newPath = appRoutes.genPath('admin.faqsV2.new', {
    ...place,
    categoryID: 0,
    intentSearch: 0,
  });
  const canAdd = mayChange && departmentID !== undefined;
  return (
    <>
      <PageTools
        search={{
          value: choices.searchTerm ?? '',
          label: formatMessage({ id: 'console.faq_list.search' }),
          onSearch: (term) => choose('searchTerm', term),
        }}
        actions={
          <>
            {!isTopic && (
              <Button
                basic
                onClick={() => {
                  setColumnView(otherView);
                  history.push(genPath(1));
                }}
              >
                {formatMessage({
                  id:
                    otherView === 'METRIC'
                      ? 'console.faq_list.statistics'
                      : 'console.faq_list.manage',
                })}
              </Button>
            )}
            {isBuilt('admin.faqsV2.new') && (
              <Button
                primary
                icon="add"
                disabled={!canAdd}
                render={canAdd ? <Link to={newPath + search} /> : undefined}
              >
                {formatMessage({ id: 'console.faq_list.add' })}
              </Button>
            )}
          </>
        }
      >
        {filters}
        <FaqOrder
          columnView={columnView}
          value={choices.orderBy}
          disabled={Boolean(choices.searchTerm)}
          onChange={(order) => choose('orderBy', order)}
        />
      </PageTools>
      <FaqFilters choices={choices} isAssigneeFixed={isEditorOnly} onChoose={choose} />
      <RecordList
        state={state}
        onRetry={load}
        count={faqs.length}
        onReset={chosen.length > 0 ? reset : undefined}
        empty={formatMessage({ id: 'console.faq_list.none' })}
      >
        <PerPagePagination
          recordCount={count}
          currentPage={page}
          itemsPerPageLimit={limit}
          isAllOptionAvailable={count < MOST_LINES}
          entityNameSingular={formatMessage({ id: 'console.faq_list.one' })}
          entityNamePlural={formatMessage({ id: 'label.admin_faqs_v2' })}
          isLoading={state === 'loading'}
          onPaginationChange={turnTo}
        >
          <FaqListTable
            columnView={columnView}
            faqs={faqs}
            applicationEID={applicationEID}
            departmentID={departmentID}
            search={search}
            disableActions={!mayChange}
            onToggle={handleToggle}
          />
        </PerPagePagination>
      </RecordList>
    </>
  );
}
