/*
 * Exercises the searching drop-down against a simulated server in three settings: a single choice,
 * a multiple choice and a form field. Typed words go to a search that answers late and can fail.
 * Where a value is already set, a second function turns the stored ids into options, since the ids
 * alone have no text to show.
 */
import { useState } from 'react';
import { ErrorForm } from '#/ui/fields/ErrorForm';
import { FormField } from '#/ui/fields/FormField';
import { SearchDropdownField } from '#/ui/fields/SearchDropdownField';
import { Field } from '#/ui/kit/Field';
import { SearchDropdown } from '#/ui/kit/SearchDropdown';
import { searchOptions } from '#/ui/kit/searchOptions';
import { Segment } from '#/ui/kit/Segment';

/**
 * The value is the position counted from 1, and the preset ids below depend on it, so new rows
 * belong at the end. The empty default only satisfies the type, as every row has a name.
 */
const PEOPLE = [
  ['Ada Okafor', 'Workshop'],
  ['Anna Lindqvist', 'Finance'],
  ['Anton Weber', 'Workshop'],
  ['Hannah Moreau', 'Legal'],
  ['Jonas Lindqvist', 'Sales'],
  ['Susanne Okafor', 'Human Resources'],
  ['Théo Marchand', 'Sales'],
  ['Wanda Wójcik', 'Facilities'],
].map(([text = '', description], index) => ({ value: index + 1, text, description }));

/** Answers like a server, and fails at the word "fail". */
async function searchPeople(words: string) {
  await new Promise((answer) => setTimeout(answer, 600));
  // Checked after the delay, so the failure arrives as late as an answer would. Only the exact
  // lower-case word counts; "failed" is searched for like any other.
  if (words === 'fail') throw new Error('The server is gone');
  return searchOptions(PEOPLE, words);
}

async function loadPeople(ids: readonly number[]) {
  await new Promise((answer) => setTimeout(answer, 600));
  // Answers in the order of PEOPLE, not of the ids, and leaves out an id that nobody has.
  return PEOPLE.filter(({ value }) => ids.includes(value));
}

/**
 * The fifth row of PEOPLE, from Sales.
 */
const VALUES = { lead: 5 };

/** Drop-downs whose options a server finds. */
export function SearchChoiceExamples() {
  // Null means nobody is assigned. Starting empty, this drop-down has no id to look up.
  const [agent, setAgent] = useState<number | null>(null);
  const [members, setMembers] = useState([1, 8]);
  return (
    <Segment>
      <Field label="Assigned to" hint='The word "fail" gets no answer.'>
        <SearchDropdown
          wait={300}
          onSearch={searchPeople}
          value={agent}
          onChange={setAgent}
          onClear={() => setAgent(null)}
          placeholder="Unassigned"
        />
      </Field>
      <Field label="Members">
        <SearchDropdown
          multiple
          hasFirstOptions
          wait={300}
          onSearch={searchPeople}
          onLookUp={loadPeople}
          value={members}
          onChange={setMembers}
        />
      </Field>
      <ErrorForm form="KitSearchForm" initialValues={VALUES}>
        <FormField
          name="lead"
          component={SearchDropdownField}
          label="Team lead"
          wait={300}
          onSearch={searchPeople}
          onLookUp={loadPeople}
        />
      </ErrorForm>
    </Segment>
  );
}
