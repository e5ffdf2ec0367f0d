/*
 * Demonstrates the Lumeno components with live state: an error boundary, a record form, an
 * editable table and a pager. Form and table are driven by data, as arrays of field descriptions
 * name the attribute of the record that each field shows. Edits come back through onAction as an
 * event and a record; the examples store the record only when a save is reported, and print what
 * they received as JSON below.
 */
import { useState } from 'react';
import { Boundaries } from '#/lumeno/Boundaries';
import { Flex } from '#/lumeno/Flex';
import { Form } from '#/lumeno/form/Form';
import { Pagination } from '#/lumeno/Pagination';
import type { DataDisplayEntry, FieldRowEntry } from '#/lumeno/records';
import { Section } from '#/lumeno/Section';
import { Table } from '#/lumeno/table/Table';
import { useTableSortState } from '#/lumeno/table/useTableSortState';
import { usePaginationState } from '#/lumeno/usePaginationState';
import { Button } from '#/ui/kit/Button';
import { Example } from './Example';

export function LumenoExamples() {
  // Both pagers share this state, so paging in one moves the other as well. They differ only in
  // that the second is given no total, which shows the pager when the number of records is
  // unknown.
  const paging = usePaginationState();
  return (
    <>
      <Example title="A region that fails, in a section with buttons">
        <Section title="Members" titleSub="12 people" titlePost={<Button basic>Add</Button>}>
          <Flex space="start">
            <Boundaries>
              <Fragile />
            </Boundaries>
            <Flex.Item push>The rest stays</Flex.Item>
          </Flex>
        </Section>
      </Example>
      <Example title="A record with a field of each kind">
        <RecordExample />
      </Example>
      <Example title="Records that are sorted, selected and edited">
        <RecordsExample />
      </Example>
      <Example title="A pager">
        <Pagination state={paging} totalRecordCount={1030} />
        <Pagination state={paging} />
      </Example>
    </>
  );
}

function Fragile() {
  const [hasFailed, setFailed] = useState(false);
  // The click only sets the flag, and the error is thrown in the render that follows. React error
  // boundaries catch errors from rendering but not from event handlers, so a throw inside onClick
  // would never reach the surrounding Boundaries.
  if (hasFailed) throw new Error('An example of a failure');
  return (
    <Button basic onClick={() => setFailed(true)}>
      Fail
    </Button>
  );
}

/**
 * Values count from 1 in the order of the texts: HR is 1, IT 2 and Sales 3. The sample record
 * stores department 2 and so means IT; a new text put in front would shift that.
 */
const DEPARTMENTS = ['HR', 'IT', 'Sales'].map((text, index) => ({ value: index + 1, text }));
/**
 * Each attribute must match a key of the record in RecordExample, since that name is the link
 * between a field and its value. In the first row, ratio has one number for each of the three
 * fields, so the two lists have to grow together.
 */
const FIELDS: readonly (DataDisplayEntry | FieldRowEntry)[] = [
  {
    module: 'row',
    ratio: [2, 1, 1],
    fields: [
      { module: 'text', attribute: 'name', label: 'Name' },
      { module: 'number', attribute: 'count', label: 'No. of items' },
      { module: 'select', attribute: 'department', label: 'Department', options: DEPARTMENTS },
    ],
  },
  {
    module: 'row',
    fields: [
      { module: 'checkbox', attribute: 'isActive', label: 'Active' },
      { module: 'date', attribute: 'start', label: 'Start' },
      { module: 'datetime', attribute: 'updated', label: 'Updated', isEditable: false },
      { module: 'time', attribute: 'time', label: 'Time' },
      { module: 'month', attribute: 'month', label: 'Month' },
      { module: 'week', attribute: 'week', label: 'Week' },
      { module: 'email', attribute: 'email', label: 'Email' },
      { module: 'tel', attribute: 'phone', label: 'Phone' },
      { module: 'url', attribute: 'page', label: 'Page' },
      { module: 'password', attribute: 'key', label: 'Key' },
      { module: 'color', attribute: 'colour', label: 'Colour' },
      { module: 'range', attribute: 'share', label: 'Share' },
      { module: 'file', attribute: 'file', label: 'File' },
    ],
  },
  {
    module: 'radio',
    attribute: 'level',
    label: 'Level',
    options: [{ label: 'Low' }, { label: 'High' }],
  },
  { module: 'textarea', attribute: 'note', label: 'Note' },
  { module: 'json', attribute: 'tags', label: 'Tags' },
];

function RecordExample() {
  // Typed as a plain object so that the changed record from onAction can be stored as it comes.
  // Dates, times and the share are held as text, while count and department are numbers and tags
  // is an array for the json field.
  const [record, setRecord] = useState<object>({
    name: 'Laptops',
    count: 12,
    department: 2,
    isActive: true,
    start: '2027-03-01T00:00:00.000Z',
    updated: '2027-02-11T09:30:00Z',
    time: '09:30',
    month: '2027-03',
    week: '2027-W09',
    email: 'it@example.com',
    phone: '+49 30 1234',
    page: 'https://example.com',
    key: 'secret',
    colour: '#2f5bd7',
    share: '40',
    file: 'laptops.csv',
    level: 'High',
    note: 'Handed out on the first day.',
    tags: ['hardware', 'new hires'],
  });
  const [lastSaved, setLastSaved] = useState('');
  return (
    <>
      <Form
        data={record}
        dataDisplay={FIELDS}
        actions={{
          modules: [{ module: 'edit' }, { module: 'button', name: 'copy', content: 'Copy' }],
        }}
        onAction={(event, changed) => {
          // Other events, such as a press on the copy button, arrive here too. Without this return
          // they would overwrite the record and show up as the last save.
          if (event.name !== 'edit.save') return;
          setRecord(changed);
          setLastSaved(JSON.stringify(changed));
        }}
      />
      <output>{lastSaved}</output>
    </>
  );
}

const PHRASES = [
  'My laptop is slow',
  'Where is my badge?',
  'How many days of leave do I have left?',
];
/**
 * The remainder keeps the day between 1 and 28, which exists in every month: index 27 gives
 * 2027-01-28 and index 28 starts again at 2027-01-01. Only eid is unique; the other values repeat,
 * so equal dates occur once more than 28 records are shown.
 */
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
/**
 * The constant assertion keeps module names such as "edit" as literal types instead of widening
 * them to string.
 */
const ROW_ACTIONS = {
  actionButtonMenuIndex: 1,
  modules: [
    { module: 'edit' },
    { module: 'button', name: 'view', content: 'View', size: 'small' },
    { module: 'button', name: 'conversation', content: 'View conversation' },
  ],
} as const;

export function RecordsExample({ count = 5 }) {
  // The initializer runs on the first render only, so a later change of count does not add or
  // remove rows. The slice is a new array, and the shared thousand records stay as they are.
  const [records, setRecords] = useState(() => INTERACTIONS.slice(0, count));
  const [lastEvent, setLastEvent] = useState('');
  const sortState = useTableSortState({ sortAttribute: 'created' });
  return (
    <>
      <Table
        aria-label="Interactions"
        data={records}
        dataDisplay={COLUMNS}
        actions={ROW_ACTIONS}
        selections
        sortable
        sortState={sortState}
        truncateColumns={30}
        onAction={(event, record) => {
          // Recorded before the check below, so that every event appears in the output and not
          // just saves. JSON turns an undefined record into null, so such an event still prints as
          // a pair.
          setLastEvent(JSON.stringify([event, record]));
          if (event.name !== 'edit.save' || !record) return;
          // Matches by eid, which must not change during an edit, or the saved row would find no
          // partner and the edit would be lost. The other rows keep their object identity, and the
          // updater form works on the latest rows even if several saves are queued.
          setRecords((old) => old.map((other) => (other.eid === record.eid ? record : other)));
        }}
      />
      <output>{lastEvent}</output>
    </>
  );
}
