import { useCallback, useState } from 'react';
import { Link } from '#/core/routes/Link';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { useLoad } from '#/core/store/useLoad';
import { getCurrentUserId } from '#/core/users/currentUser';
import { useIntl } from '#/i18n/useIntl';
import { AddressedList } from '#/lumeno/admin/page/AddressedList';
import { FilterDropdown } from '#/lumeno/admin/page/FilterDropdown';
import type { ListAddress } from '#/lumeno/admin/page/useListAddress';
import type { DataDisplayEntry } from '#/lumeno/records';
import { Table } from '#/lumeno/table/Table';
import { getTellwynApplications } from '../faqSelectors';
import { AssigneeFilter } from '../list/AssigneeFilter';
import { findTopicAssignees } from '../list/findAssignees';
import { writeAssignee } from '../list/writeAssignee';
import type { TellwynApplication } from '../records';
import { tellwynApplicationThunks } from '../tellwynApplicationCommands';
import styles from './topics.module.css';

interface TopicListProps {
  readonly address: ListAddress;
  /** The address of a topic that somebody opens from this page of the list. */
  readonly genTopicPath: (eid: string) => string;
}

/** The topics that the agent's questions belong to. */
export function TopicList({ address, genTopicPath }: TopicListProps) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const userID = useAppSelector(getCurrentUserId);
  const { change, choices, page, paging } = address;
  const { limit } = paging;
  const { state, reload } = useLoad(
    useCallback(
      () => dispatch(tellwynApplicationThunks.loadTellwynApps(choices, page, limit)),
      [dispatch, choices, page, limit],
    ),
  );
  const { topics, count } = useListedTopics(state === 'ready');

  const drawFilter = (name: string, id: 'console.topics.override' | 'label.active') => (
    <FilterDropdown
      label={formatMessage({ id })}
      options={[
        { value: 'all', text: formatMessage({ id: 'label.all' }) },
        { value: 'yes', text: formatMessage({ id: 'message.yes' }) },
        { value: 'no', text: formatMessage({ id: 'message.no' }) },
      ]}
      value={choices[name] ?? 'all'}
      onChange={(value) => change({ [name]: value })}
    />
  );
  return (
    <AddressedList
      address={address}
      state={state}
      onRetry={reload}
      count={count}
      search={{ choice: 'name', label: formatMessage({ id: 'console.topics.search' }) }}
      filters={
        <div className={styles.filters}>
          {drawFilter('active', 'label.active')}
          {drawFilter('override_faq', 'console.topics.override')}
          <AssigneeFilter
            value={choices.assignee}
            userID={userID}
            findAssignees={findTopicAssignees}
            nobody="console.faq_list.nobody"
            onChange={(value) => change({ assignee: value || undefined })}
          />
        </div>
      }
      empty={formatMessage({ id: 'console.topics.none' })}
      pager={{
        entityNameSingular: formatMessage({ id: 'console.topics.one' }),
        entityNamePlural: formatMessage({ id: 'console.faqs.topics' }),
      }}
    >
      <TopicTable topics={topics} genTopicPath={genTopicPath} />
    </AddressedList>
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
