import { useCallback, useMemo, useState } from 'react';
import { Link } from '#/core/routes/Link';
import { Redirect } from '#/core/routes/Redirect';
import { useHistory } from '#/core/routes/routerContext';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { useLoad } from '#/core/store/useLoad';
import { getCurrentUserId } from '#/core/users/currentUser';
import { useIntl } from '#/i18n/useIntl';
import { RecordList } from '#/lumeno/admin/page/RecordList';
import type { DataDisplayEntry } from '#/lumeno/records';
import { Table } from '#/lumeno/table/Table';
import { clampPage } from '#/ui/paging/clampPage';
import { PerPagePagination } from '#/ui/paging/PerPagePagination';
import { getTellwynApplications } from '../faqSelectors';
import { AssigneeFilter } from '../list/AssigneeFilter';
import { readChoices, readPaging, writeChoices } from '../list/faqListAddress';
import { FilterDropdown } from '#/lumeno/admin/page/FilterDropdown';
import { findTopicAssignees } from '../list/findAssignees';
import { writeAssignee } from '../list/writeAssignee';
import type { TellwynApplication } from '../records';
import { tellwynApplicationThunks } from '../tellwynApplicationCommands';
import styles from './topics.module.css';

interface TopicListProps {
  readonly search: string;
  /** The address of a topic, "0" for none, that somebody opens from this page of the list. */
  readonly genPath: (applicationEID: string, page?: number) => string;
}

/** The topics that the agent's questions belong to. */
export function TopicList({ search, genPath }: TopicListProps) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const history = useHistory();
  const userID = useAppSelector(getCurrentUserId);
  const choices = useMemo(() => readChoices(search, 'app'), [search]);
  const { limit, page } = readPaging(choices);
  const { state, reload } = useLoad(
    useCallback(
      () => dispatch(tellwynApplicationThunks.loadTellwynApps(choices, page, limit)),
      [dispatch, choices, page, limit],
    ),
  );
  const { topics, count } = useListedTopics(state === 'ready');

  const genAddress = (next: Readonly<Record<string, string | number | undefined>>) =>
    genPath('0') + writeChoices(search, 'app', { page: 1, ...next });
  const lastPage = clampPage(page, count, limit);
  if (state === 'ready' && lastPage < page) return <Redirect to={genAddress({ page: lastPage })} />;

  const choose = (name: string, value: string) =>
    history.push(genAddress({ [name]: value || undefined }));
  const drawFilter = (name: string, id: 'console.topics.override' | 'label.active') => (
    <FilterDropdown
      label={formatMessage({ id })}
      options={[
        { value: 'all', text: formatMessage({ id: 'label.all' }) },
        { value: 'yes', text: formatMessage({ id: 'message.yes' }) },
        { value: 'no', text: formatMessage({ id: 'message.no' }) },
      ]}
      value={choices[name] ?? 'all'}
      onChange={(value) => choose(name, value)}
    />
  );
  const { limit: _limit, page: _page, ...narrowing } = choices;
  const chosen = Object.keys(narrowing).filter((name) => narrowing[name] !== 'all');
  return (
    <RecordList
      state={state}
      onRetry={reload}
      count={topics.length}
      search={{
        value: choices.name ?? '',
        label: formatMessage({ id: 'console.topics.search' }),
        onSearch: (name) => choose('name', name),
      }}
      filters={
        <div className={styles.filters}>
          {drawFilter('active', 'label.active')}
          {drawFilter('override_faq', 'console.topics.override')}
          <AssigneeFilter
            value={choices.assignee}
            userID={userID}
            findAssignees={findTopicAssignees}
            nobody="console.faq_list.nobody"
            onChange={(value) => choose('assignee', value)}
          />
        </div>
      }
      onReset={
        chosen.length > 0
          ? () =>
              history.push(genAddress(Object.fromEntries(chosen.map((name) => [name, undefined]))))
          : undefined
      }
      empty={formatMessage({ id: 'console.topics.none' })}
    >
      <PerPagePagination
        recordCount={count}
        currentPage={page}
        itemsPerPageLimit={limit}
        entityNameSingular={formatMessage({ id: 'console.topics.one' })}
        entityNamePlural={formatMessage({ id: 'console.faqs.topics' })}
        isLoading={state === 'loading'}
        onPaginationChange={(next) =>
          history.push(
            genAddress({ limit: next.limit, page: clampPage(next.page, count, next.limit) }),
          )
        }
      >
        <TopicTable topics={topics} genTopicPath={(eid) => genPath(eid, page) + search} />
      </PerPagePagination>
    </RecordList>
  );
}

/** The store is empty while a page is on its way. */
function useListedTopics(isLoaded: boolean) {
  const stored = useAppSelector(getTellwynApplications);
  const [listed, setListed] = useState<typeof stored>();
  if (isLoaded && stored.list !== listed?.list) setListed(stored);
  return { topics: listed?.list ?? [], count: listed?.count ?? 0 };
}

interface TopicTableProps {
  readonly topics: readonly TellwynApplication[];
  readonly genTopicPath: (eid: string) => string;
}

function TopicTable({ topics, genTopicPath }: TopicTableProps) {
  const { formatMessage } = useIntl();
  const column = (
    attribute: keyof TellwynApplication,
    id: Parameters<typeof formatMessage>[0]['id'],
  ): DataDisplayEntry => ({ module: 'text', attribute, label: formatMessage({ id }) });
  const sayYesOrNo = (isTrue: boolean | undefined) =>
    formatMessage({ id: isTrue ? 'message.yes' : 'message.no' });
  return (
    <Table
      aria-label={formatMessage({ id: 'console.faqs.topics' })}
      data={topics}
      dataDisplay={[
        column('name', 'console.topics.topic'),
        column('active', 'label.active'),
        column('override_faq', 'console.topics.override'),
        column('assignee', 'console.topics.default_assignee'),
      ]}
      cells={{
        name: ({ eid, name }) => <Link to={genTopicPath(eid)}>{name}</Link>,
        active: ({ active }) => sayYesOrNo(active),
        override_faq: ({ override_faq: isOn }) => sayYesOrNo(isOn),
        assignee: (topic) =>
          writeAssignee(topic) || formatMessage({ id: 'console.faq_list.nobody' }),
      }}
      uniqueIdAttribute="eid"
    />
  );
}
