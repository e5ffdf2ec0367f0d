import { useState } from 'react';
import { Button } from '#/ui/kit/Button';
import { useViewConfigState } from '../columns/useViewConfigState';
import { ViewConfig } from '../columns/ViewConfig';
import { Flex } from '../Flex';
import { Pagination } from '../Pagination';
import type { DataDisplayEntry } from '../records';
import { Table } from '../table/Table';
import { useTableSortState } from '../table/useTableSortState';
import { usePaginationState } from '../usePaginationState';
import styles from './ExamplePage.module.css';

const PHRASES = ['My laptop is slow', 'Where is my badge?', 'How many days of leave are left?'];

const INTERACTIONS = Array.from({ length: 1000 }, (_, index) => ({
  eid: `i${index}`,
  created: `2027-01-${String(1 + (index % 28)).padStart(2, '0')}`,
  phrase: PHRASES[index % 3],
  requester: ['Ada', 'Björn', 'chloé'][index % 3],
  count: index % 7,
  isDeflected: index % 2 === 0,
}));

const COLUMNS: readonly DataDisplayEntry[] = [
  { module: 'date', attribute: 'created', label: 'Created', isEditable: false },
  { module: 'text', attribute: 'phrase', label: 'Phrase' },
  { module: 'text', attribute: 'requester', label: 'Requester' },
  { module: 'number', attribute: 'count', label: 'Count' },
  { module: 'checkbox', attribute: 'isDeflected', label: 'Deflected' },
];

const ROW_ACTIONS = {
  actionButtonMenuIndex: 1,
  modules: [
    { module: 'edit' },
    { module: 'button', name: 'view', content: 'View', size: 'small' },
    { module: 'button', name: 'conversation', content: 'View conversation' },
  ],
} as const;

export function TableExample() {
  const [records, setRecords] = useState(INTERACTIONS);
  const [isWhole, setWhole] = useState(false);
  const [said, setSaid] = useState('');
  const paging = usePaginationState();
  const columns = useViewConfigState({ initialSelection: COLUMNS });
  const sortState = useTableSortState();

  const start = (paging.currentPage - 1) * paging.perPage;
  return (
    <>
      <Flex vAlign="center">
        <Flex.Item grow>
          <Pagination state={paging} totalRecordCount={records.length} />
        </Flex.Item>
        <ViewConfig options={COLUMNS} state={columns} />
      </Flex>
      <Table
        aria-label="Interactions"
        data={isWhole ? records : records.slice(start, start + paging.perPage)}
        dataDisplay={columns.currentSelection}
        actions={ROW_ACTIONS}
        selections
        sortable
        sortState={sortState}
        truncateColumns={30}
        onAction={(event, record) => {
          setSaid(JSON.stringify([event, record]));
          if (event.name !== 'edit.save' || !record) return;
          setRecords((old) => old.map((other) => (other.eid === record.eid ? record : other)));
        }}
      />
      <output className={styles.said}>{said}</output>
      <Button text onClick={() => setWhole(true)}>
        Show all at once
      </Button>
    </>
  );
}
