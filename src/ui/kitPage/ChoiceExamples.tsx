/*
 * Shows dropdowns with one choice, with several, with search and inside a sentence. The four that
 * can be changed here are owned by this component: a pick goes through `onChange` into state and
 * comes back as `value`. The others stand for fixed conditions (loading, in error, off) and need
 * no state. One list of 5,000 people serves both the single and the multiple choice, which shows
 * the search on a long list.
 */
import { useState } from 'react';
import { Dropdown } from '#/ui/kit/Dropdown';
import { Field } from '#/ui/kit/Field';
import { Segment } from '#/ui/kit/Segment';
import { Columns } from './Example';
import { SearchChoiceExamples } from './SearchChoiceExamples';

/**
 * The entries differ on purpose: two have a description, one is disabled, one has neither. Their
 * values are what the state holds, so `'hr'` and `'it'` below must stay among them.
 */
const TEAMS = [
  { value: 'hr', text: 'Human Resources', description: '4 open' },
  { value: 'it', text: 'Information Technology', description: '12 open' },
  { value: 'legal', text: 'Legal', disabled: true },
  { value: 'facilities', text: 'Facilities' },
];
/**
 * Values count from 0 and texts from 1: value 0 reads "Employee 1", value 4999 "Employee 5000".
 * Made once, outside the component, so that drawing again doesn't build 5,000 objects anew.
 */
const PEOPLE = Array.from({ length: 5000 }, (_, id) => ({ value: id, text: `Employee ${id + 1}` }));

export function ChoiceExamples() {
  // `null` means nothing is chosen; `onClear` sets it.
  const [team, setTeam] = useState<string | null>('hr');
  const [person, setPerson] = useState<number>();
  // These are values, not the numbers in the texts: 11 and 41 stand for "Employee 12" and
  // "Employee 42".
  const [people, setPeople] = useState([11, 41]);
  const [order, setOrder] = useState('newest');
  return (
    <Columns>
      <Segment>
        <Field label="Team">
          <Dropdown
            options={TEAMS}
            value={team}
            onChange={setTeam}
            onClear={() => setTeam(null)}
            placeholder="Select one"
          />
        </Field>
        <Field label="One of 5,000 people">
          <Dropdown
            search
            options={PEOPLE}
            value={person}
            onChange={setPerson}
            placeholder="Select user"
          />
        </Field>
        <Field label="Several people">
          <Dropdown multiple search options={PEOPLE} value={people} onChange={setPeople} />
        </Field>
      </Segment>
      <Segment>
        <Field label="Loading">
          <Dropdown loading options={[]} placeholder="Pick a Location" />
        </Field>
        <Field label="Department" error="Select a department">
          <Dropdown options={TEAMS} placeholder="Pick a Department" />
        </Field>
        <Field label="Off">
          <Dropdown disabled options={TEAMS} value="it" />
        </Field>
        <div>
          Sorted by{' '}
          <Dropdown
            inline
            aria-label="Order"
            options={[
              { value: 'newest', text: 'newest to oldest' },
              { value: 'oldest', text: 'oldest to newest' },
            ]}
            value={order}
            onChange={setOrder}
          />
        </div>
      </Segment>
      <SearchChoiceExamples />
    </Columns>
  );
}
