import { screen, waitFor, within } from '@testing-library/react';
import { userEvent } from '@testing-library/user-event';
import { expect, test } from 'vitest';
import { drawTask } from '#/testing/drawTask';
import type { WorkflowBlock } from '#/workflow/records';
import { findLineFile, writeLine } from './lines/lineValue';
// Else the first test would have to wait for them.
import './teachingBlocks';

const ATTRIBUTE = "attributes['1'].attribute_value";

const block = (template: string, more: object = {}): WorkflowBlock => ({
  id: 1,
  template,
  type: template,
  inputValue: { map: ATTRIBUTE, value: '' },
  ...more,
});

const keep = (attribute_value: unknown) => ({ attributes: { 1: { attribute_value } } });
const press = (name: string) => userEvent.click(screen.getByRole('button', { name }));
const berlin = { locations: [{ id: 3, name: 'Berlin', code: 'BER' }] };

test.each([
  ['Look at https://acme.test/plan.pdf first.', undefined],
  ['[the plan](https://acme.test/plan.pdf)', undefined],
  ['https://acme.test', undefined],
  ['https://acme.test/plan.pdf?v=2', { name: 'plan.pdf', isMissing: false }],
  [
    'https://acme.test/photos/BENCH.PNG?size=a/b',
    {
      name: 'BENCH.PNG',
      isMissing: false,
      picture: 'https://acme.test/photos/BENCH.PNG?size=a/b',
    },
  ],
  [{ name: 'gone.png' }, { name: 'gone.png', isMissing: true }],
])('the line %j shows the file %j', (value, file) => {
  expect(findLineFile(value)).toEqual(file);
});

test('a line keeps all that the server knows of it until it says something else', () => {
  const origin = { eid: 'a', response: 'Floor plan', url: '/plan.pdf', answerEID: 'b' };
  expect(writeLine({ key: '', value: '/plan.pdf', origin })).toBe(origin);
  expect(writeLine({ key: '', value: 'See https://acme.test/vpn first', origin })).toEqual({
    answerEID: 'b',
    eid: null,
    response: 'See https://acme.test/vpn first',
  });
});

test('phrases stand newest on top, and move up when one is taken out', async () => {
  const phrases = { 0: { phrase: 'one' }, 1: { phrase: 'two' }, 2: { phrase: 'three', eid: 'c' } };
  const { readEntries } = await drawTask([block('addEntries01')], keep(phrases));
  const texts = () => screen.getAllByRole<HTMLInputElement>('textbox').map(({ value }) => value);
  expect(texts()).toEqual(['three', 'two', 'one']);
  await press('Remove two');
  await userEvent.type(screen.getByRole('textbox', { name: 'Phrase 2' }), '!');
  await press('Next');
  expect(readEntries()).toEqual([
    { 1: { attribute_value: { 0: { phrase: 'one' }, 1: { phrase: 'three!', eid: 'c' } } } },
  ]);
});

test('an answer for others is asked for with a press, which can be taken back', async () => {
  const lines = { 0: { response: 'For all' }, 1: { response: 'Berlin', locationdeptrole: berlin } };
  const { readEntries, server } = await drawTask(
    [block('addResponses01', { buttonAddResponseText: 'Add another' })],
    keep(lines),
  );
  const remembered = () =>
    server.requests.flatMap(({ data, method }) =>
      method === 'PUT' ? (data as { frontend_scratch: object }).frontend_scratch : [],
    );
  for (const pressed of [true, false, true]) {
    await press('Add another');
    expect(screen.getByRole('button', { name: 'Add another', pressed })).toBeTruthy();
  }
  expect(remembered().at(-1)).toEqual({ createNewResponse: true });
  await press('Remove the answer for All');
  await press('Add another');
  await press('Next');
  const kept = { response: 'Berlin', locationdeptrole: berlin, addNewResponses: 'truly' };
  expect(readEntries()).toEqual([{ 1: { attribute_value: { 0: kept } } }]);
});

test.each([
  ['The last answer is written again', {}, ['For all', 'Here']],
  ['A further one comes after all', { createNewResponse: true }, ['For all', 'Berlin', 'Here']],
])('%s, and those for other people stay', async (_, frontend_scratch, expected) => {
  const lines = { 0: { response: 'For all' }, 1: { response: 'Berlin', locationdeptrole: berlin } };
  const { readEntries } = await drawTask(
    [block('addResponseTextArea01', { charLimit: 4, nonEmptyLineRequired: true })],
    { ...keep(lines), request: { frontend_scratch } },
  );
  const line = await screen.findByRole<HTMLTextAreaElement>('textbox', { name: 'Line 1' });
  // What is too long already only gets shorter, and loses nothing by itself.
  const { value } = line;
  await userEvent.type(line, '!{Backspace}');
  expect(line.value).toBe(value.slice(0, -1));
  await userEvent.clear(line);
  await userEvent.tab();
  await screen.findByText('This field can not be empty');
  expect(screen.getByRole<HTMLButtonElement>('button', { name: 'Next' }).disabled).toBe(true);
  await userEvent.type(line, 'Here and there');
  await press('Next');
  const [saved] = readEntries() as { 1: { attribute_value: Record<string, object> } }[];
  const responses = Object.values(saved![1].attribute_value).map(
    (one) => (one as { response: string }).response,
  );
  expect(responses).toEqual(expected);
});

test("the platform's own answer can only be switched off, or copied to be changed", async () => {
  const own = {
    answerEID: 'a',
    eid: 'b',
    response: 'Ours',
    is_protected: true,
    main_answer_is_protected: true,
  };
  const { readEntries } = await drawTask(
    [block('addResponses01', { isEditable: true, addNewWithModal: true })],
    keep({ 0: own }),
  );
  await press('Copy the answer for All');
  await userEvent.click(screen.getByRole('switch', { name: 'Answer for All' }));
  const [theirs, copy] = screen.getAllByRole('region', { name: 'All' });
  expect(within(theirs!).queryByRole('button', { name: /Edit/ })).toBeNull();
  expect(within(copy!).getByRole('button', { name: /Edit/ })).toBeTruthy();
  await press('Next');
  const [entry] = readEntries() as { 1: { attribute_value: object } }[];
  expect(entry![1].attribute_value).toMatchObject({
    0: { eid: 'b', main_answer_active: false },
    1: { eid: null, answerEID: '', response: 'Ours', main_answer_active: true },
  });
});

test('an audience is kept in the last of the entries', async () => {
  const entries = { 0: { locationdeptrole: berlin }, 1: { locationdeptrole: berlin } };
  const { readEntries } = await drawTask(
    [block('locationDeptRolePicker01', { pickLocation: true })],
    keep(entries),
  );
  await press('Remove Berlin');
  await userEvent.click(screen.getByRole('checkbox', { name: /remote workers/ }));
  await press('Next');
  const changed = { locations: [], include_remote: true };
  expect(readEntries()).toEqual([
    { 1: { attribute_value: { ...entries, 1: { locationdeptrole: changed } } } },
  ]);
});

test('a stored question is saved with the words of the case, and its answers stay untouched', async () => {
  const path = '/tellwyn/v0.1/faqs/general/f/';
  const faq = {
    eid: 'f',
    triggers: [{ eid: 't', phrase: 'boats' }],
    answers: [{ eid: 'a', condition: '#user.x__EQ=1', lines: [{ eid: 'l', phrase: 'Row.' }] }],
  };
  const saved: unknown[] = [];
  const { readEntries } = await drawTask([block('EditFAQTeachTellwyn01')], {
    ...keep(''),
    path: '/?taskId=5',
    request: { backend_scratch: { 'scratch.temp_data': { faq_edited: 'f' } } },
    answers: {
      'GET /task/v0.1/tasks/5/': { id: 5, title: 'May I row?' },
      [`GET ${path}`]: faq,
      [`PUT ${path}`]: ({ data }) => {
        saved.push(data);
        return faq;
      },
    },
  });
  await press('Skip');
  await press('Next');
  expect(readEntries()).toEqual([{ 1: { attribute_value: 'edit' } }]);
  expect(saved).toEqual([
    expect.objectContaining({
      answers: [{ eid: 'a' }],
      triggers: [{ eid: 't', phrase: 'boats' }, { phrase: 'May I row?' }],
    }),
  ]);
});

test('the keyword that was chosen keeps its words, whatever was searched for since', async () => {
  const chisel = { eid: 'c', label: 'Chisel' };
  const values = '/tellwyn/v0.1/entities/tools/values/';
  const { server } = await drawTask([block('searchArchetypeEntity01')], {
    ...keep({ template: 't' }),
    answers: {
      'GET /tellwyn/v0.1/archetypes/t/primary_entity/': { entity: [{ eid: 'tools' }] },
      [`GET ${values}`]: ({ query }) => ({ results: query ? [] : [chisel] }),
    },
  });
  const word = screen.getByRole('combobox', { name: 'Word' });
  await userEvent.click(word);
  await userEvent.click(await screen.findByRole('option', { name: 'Chisel' }));
  await userEvent.click(word);
  await userEvent.type(word, 'saw');
  await waitFor(() => expect(server.requests.at(-1)?.query).toBeTruthy());
  await userEvent.keyboard('{Escape}');
  await press('Next');
  const kept = server.requests.find(({ method }) => method === 'PUT')?.data;
  expect(kept).toMatchObject({
    backend_scratch: { 'scratch.temp_data': { entityLabel: 'Chisel' } },
  });
});

test('an answer that was found before can be taken as it is, with the new synonyms', async () => {
  const synonyms = '/tellwyn/v0.1/entities/t/values/w/instances/';
  const scratch = {
    selected_template: { template: 't', word: 'w' },
    faqFromArchetypeSelected: 'f',
    synonym: 'Burin',
  };
  const { readEntries, server } = await drawTask([block('selectFAQ01', { label: 'Answer' })], {
    ...keep(''),
    request: { backend_scratch: { 'scratch.temp_data': scratch } },
    answers: {
      'POST /tellwyn/v0.1/faqs/general/filter_by_archetype_and_entity/': {
        results: [{ eid: 'f', name: 'Sharpen a chisel' }],
      },
      [`POST ${synonyms}`]: {},
    },
  });
  await press('Next');
  expect(readEntries()).toEqual([{ 1: { attribute_value: { faqEID: 'f', skip: 'noskip' } } }]);
  expect(server.requests.some(({ path }) => path === synonyms)).toBe(true);
});

test('whether a search is skipped is all that its step says', async () => {
  const { readEntries } = await drawTask([block('SkipTeachTellwyn01')]);
  await press('Skip');
  await press('Next');
  expect(readEntries()).toEqual([{ 1: { attribute_value: { skip: 'skip' } } }]);
});

test('without a question there is no way on, and whoever may not teach hears so', async () => {
  const { unmount } = await drawTask([block('BuildAndSearchFAQTeachTellwyn01')]);
  await screen.findByText(/No taskId or Title and ID/);
  expect(screen.getByRole<HTMLButtonElement>('button', { name: 'Next' }).disabled).toBe(true);
  unmount();

  await drawTask([block('BuildAndSearchFAQTeachTellwyn01')], { path: '/?title=Boats' });
  await screen.findByText(/you need additional permissions/);
});
