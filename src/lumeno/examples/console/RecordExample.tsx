import { useState } from 'react';
import { useLocalForm } from '#/core/forms/useLocalForm';
import { useLocation } from '#/core/routes/useLocation';
import { Button } from '#/ui/kit/Button';
import { Checkbox } from '#/ui/kit/Checkbox';
import { Field } from '#/ui/kit/Field';
import { Fields } from '#/ui/kit/Fields';
import { Input } from '#/ui/kit/Input';
import { TextArea } from '#/ui/kit/TextArea';
import { ConsolePage } from '../../admin/page/ConsolePage';
import { RecordList } from '../../admin/page/RecordList';
import { SaveForm } from '../../admin/page/SaveForm';
import { Form } from '../../form/Form';
import { Section } from '../../Section';
import { Table } from '../../table/Table';
import { wait } from './locations';
import { useWords } from './words';

/** A record with tabs: fields that are saved together, a list, and a record that is edited in its place. */
export function RecordExample() {
  const words = useWords();
  const { pathname } = useLocation();
  return (
    <ConsolePage
      title="Hafenstraße"
      sub={words.location}
      backTo="/locations"
      actions={<Button basic>{words.archive}</Button>}
      tabs={[
        { label: words.details, to: '/locations/1/details' },
        { label: words.people, to: '/locations/1/people' },
        { label: words.delivery, to: '/locations/1/delivery' },
      ]}
    >
      {pathname.endsWith('details') && <Details />}
      {pathname.endsWith('people') && <People />}
      {pathname.endsWith('delivery') && <Delivery />}
    </ConsolePage>
  );
}

const SAVED = {
  name: 'Hafenstraße',
  phone: '+49 30 5550 112',
  email: 'hafen@aldermoor.example',
  street: 'Hafenstraße 14',
  zip: '10317',
  city: 'Berlin',
  notes: 'Please ring at the green door. Safety shoes are on the shelf to the left.',
  hasVisitors: true,
};

function Details() {
  const words = useWords();
  const [saved, setSaved] = useState(SAVED);
  const form = useLocalForm({
    initialValues: saved,
    enableReinitialize: true,
    onSubmit: async (values) => {
      await wait();
      setSaved(values);
    },
  });
  const bind = (name: keyof typeof SAVED) => ({
    value: String(form.values[name]),
    onChange: (event: { target: { value: string } }) =>
      form.setFieldValue(name, event.target.value),
  });
  return (
    <SaveForm
      isDirty={form.dirty}
      canSave={form.values.name !== ''}
      isSaving={form.isSubmitting}
      onSave={form.handleSubmit}
      onReset={form.handleReset}
    >
      <Section title={words.location}>
        <Fields layout="equal">
          <Field label={words.name} required>
            <Input {...bind('name')} />
          </Field>
          <Field label={words.phone}>
            <Input type="tel" {...bind('phone')} />
          </Field>
          <Field label={words.email}>
            <Input type="email" {...bind('email')} />
          </Field>
        </Fields>
      </Section>
      <Section title={words.address} titleSub={words.addressHint}>
        <Field label={words.street}>
          <Input {...bind('street')} />
        </Field>
        <Fields layout="equal">
          <Field label={words.zip}>
            <Input {...bind('zip')} />
          </Field>
          <Field label={words.city}>
            <Input {...bind('city')} />
          </Field>
        </Fields>
      </Section>
      <Section title={words.visitors}>
        <Field>
          <Checkbox
            label={words.active}
            checked={form.values.hasVisitors}
            onChange={(event) => form.setFieldValue('hasVisitors', event.target.checked)}
          />
        </Field>
        <Field label={words.notes}>
          <TextArea rows={3} {...bind('notes')} />
        </Field>
      </Section>
    </SaveForm>
  );
}

const PEOPLE = [
  { id: 1, name: 'Marta Lindqvist', role: 'Workshop lead', since: 2014 },
  { id: 2, name: 'Jonas Weidner', role: 'Carpenter', since: 2019 },
  { id: 3, name: 'Amara Osei', role: 'Finisher', since: 2022 },
];

function People() {
  const words = useWords();
  const [term, setTerm] = useState('');
  const found = PEOPLE.filter(({ name }) => name.toLowerCase().includes(term.toLowerCase()));
  return (
    <RecordList
      state="ready"
      count={found.length}
      search={{ value: term, onSearch: setTerm }}
      onReset={term ? () => setTerm('') : undefined}
      actions={
        <Button primary icon="add">
          {words.add}
        </Button>
      }
    >
      <Table
        aria-label={words.people}
        data={found}
        dataDisplay={[
          { module: 'text', attribute: 'name', label: words.name },
          { module: 'text', attribute: 'role', label: words.role },
          { module: 'number', attribute: 'since', label: words.since },
        ]}
        actions={{ modules: [{ module: 'edit' }] }}
      />
    </RecordList>
  );
}

function Delivery() {
  const words = useWords();
  const [record, setRecord] = useState({ opening: '07:00', truck: '12 t', remark: '' });
  return (
    <Section title={words.delivery}>
      <Form
        data={record}
        dataDisplay={[
          {
            module: 'row',
            fields: [
              { module: 'time', attribute: 'opening', label: words.opening },
              { module: 'text', attribute: 'truck', label: words.truck },
            ],
          },
          { module: 'textarea', attribute: 'remark', label: words.remark },
        ]}
        actions={{ modules: [{ module: 'edit' }] }}
        onAction={(event, changed) => event.name === 'edit.save' && setRecord(changed)}
      />
    </Section>
  );
}
