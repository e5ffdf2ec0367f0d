import { useState } from 'react';
import type { DataDisplayEntry, FieldRowEntry } from '../records';
import { Section } from '../Section';
import { Form } from '../standAlone/form/Form';
import styles from './ExamplePage.module.css';

const DEPARTMENTS = ['HR', 'IT', 'Sales'].map((text, index) => ({ value: index + 1, text }));

/** A field of each kind. */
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
      { module: 'datetime', attribute: 'updated', label: 'Updated' },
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
      { module: 'text', attribute: 'owner', label: 'Owner', isEditable: false },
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

const RECORD: object = {
  name: 'Laptops',
  count: 12,
  department: 2,
  isActive: true,
  start: '2027-03-01',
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
  owner: 'IT',
  level: 'High',
  note: 'Handed out on the first day.',
  tags: ['hardware', 'new hires'],
};

export function FormExample() {
  const [record, setRecord] = useState(RECORD);
  const [said, setSaid] = useState('');
  return (
    <Section title="A record">
      <Form
        data={record}
        dataDisplay={FIELDS}
        actions={{
          modules: [{ module: 'edit' }, { module: 'button', name: 'copy', content: 'Copy' }],
        }}
        onAction={(event, changed) => {
          setSaid(JSON.stringify([event, changed]));
          if (event.name === 'edit.save') setRecord(changed);
        }}
      />
      <output className={styles.said}>{said}</output>
    </Section>
  );
}
