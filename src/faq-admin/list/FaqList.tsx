import { useCallback, useMemo, useState, type ReactNode } from 'react';
import { appRoutes } from '#/core/routes/appRoutes';
import { Link } from '#/core/routes/Link';
import { useHistory } from '#/core/routes/routerContext';
import { useLocation } from '#/core/routes/useLocation';
import { useAppSelector } from '#/core/store/hooks';
import { getCurrentUserId } from '#/core/users/currentUser';
import { useIntl } from '#/i18n/useIntl';
import { AddressedList } from '#/lumeno/admin/page/AddressedList';
import { PageTools } from '#/lumeno/admin/page/PageTools';
import { useListAddress } from '#/lumeno/admin/page/useListAddress';
import { Button } from '#/ui/kit/Button';
import { getFaqAccessRight, isFaqEditorOnly } from '../faqSelectors';
import { FAQ_NAVIGATION_SECTIONS, type FaqListRequest } from '../records';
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
  const location = useLocation();
  const { search } = location;
  const address = useListAddress(location, {
    perPage: 10,
    afterResize: 'same page',
    family: FAQ_NAVIGATION_SECTIONS[isTopic ? 'TOPICS' : 'LIST'],
    steps: 'push',
    pathPage,
    genPath,
  });
  const { choices, paging } = address;
  const [columnView, setColumnView] = useState<ColumnView>(
    isMetricOrder(choices.orderBy) ? 'METRIC' : 'DEFAULT',
  );

  const ownerID = isEditorOnly && !isTopic && !choices.searchTerm ? userID : undefined;
  const request = useMemo<FaqListRequest>(() => {
    const { searchTerm, ...others } = choices;
    const { limit, offset } = paging;
    const owner = ownerID && { assignee: ownerID };
    return {
      applicationEID: applicationEID ?? null,
      departmentID: isTopic ? null : departmentID,
      isTopic,
      query: { ...others, ...owner, input_text: searchTerm, limit, offset },
    };
  }, [choices, ownerID, applicationEID, departmentID, isTopic, paging]);
  const { state, load, toggle, faqs, count } = useFaqList(request);
  const { display } = choices;
  const handleToggle = useCallback(
    (field: 'active' | 'reviewed', eid: string, isOn: boolean) => toggle(field, eid, isOn, display),
    [toggle, display],
  );

  const choose = (name: string, value: string) => address.change({ [name]: value || undefined });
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
            <Button
              primary
              icon="add"
              disabled={!canAdd}
              render={canAdd ? <Link to={newPath + search} /> : undefined}
            >
              {formatMessage({ id: 'console.faq_list.add' })}
            </Button>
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
      <AddressedList
        address={address}
        state={state}
        onRetry={load}
        count={count}
        empty={formatMessage({ id: 'console.faq_list.none' })}
        pager={{
          isAllOptionAvailable: count < MOST_LINES,
          entityNameSingular: formatMessage({ id: 'console.faq_list.one' }),
          entityNamePlural: formatMessage({ id: 'label.admin_faqs_v2' }),
        }}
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
      </AddressedList>
    </>
  );
}
