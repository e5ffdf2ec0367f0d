import { screen, waitFor, within } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { expect, test } from 'vitest';
import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import { renderWithStore } from '#/testing/renderWithStore';
import { TestServer, type TestAnswer, type TestRequest } from '#/testing/TestServer';
import type { EditedTask } from '../records';
import { IntlAppPage } from './IntlAppPage';
import { wfIntlActions as actions } from './wfIntlActions';
import { wfIntlThunks } from './wfIntlCommands';
import { wfIntlReducer, type WfIntlState } from './wfIntlState';

const TASK: EditedTask = {
  id: 12,
  eid: 'E',
  name: 'Arrival',
  url: apiEndpoints.genPath('workflow.tasks.instance', { taskID: 12 }),
  frontend_intl: { keys: ['old'] },
  frontend_blob: {
    nav: { footer: { hide: false, next: 'Next' } },
    blocks: [
      {
        id: 'a',
        type: 'text',
        template: 'text_1',
        text: 'Hello, world!',
        greeting: '[[old]]',
        rows: 2,
        options: [{ id: 'x', label: 'Terms & conditions', checked: true }],
        inputValue: { map: 'no text' },
      },
    ],
  },
};

const TEXT = { id: 1, application: 'workflow', key: 'old', language: 'en-us', text: 'Welcome' };
const LIST = '/common/v0.1/localization/';
const list = (...results: readonly object[]) => ({ count: results.length, next: null, results });

/** Keeps what is changed, as the real one does. */
function openPage(answers: Readonly<Record<string, TestAnswer>> = {}) {
  let task = TASK;
  const saveText = ({ data }: TestRequest) => ({ id: 9, ...(data as object) });
  const server = new TestServer({
    'GET /common/v0.1/supported_languages/': list(
      { id: 1, code: 'en-us', language: 'English' },
      { id: 2, code: 'de', language: 'Deutsch' },
      { id: 3, code: 'fr', language: 'Français' },
    ),
    'GET /workflow/v0.1/workflowtask/12/': () => task,
    'PATCH /workflow/v0.1/workflowtask/12/': ({ data }) =>
      (task = { ...task, ...(data as object) }),
    [`GET ${LIST}`]: ({ query }) =>
      list(
        ...(JSON.stringify(query).includes('=old') ? [TEXT] : []),
        // Labels of the company may have any text for a key.
        { ...TEXT, id: 7, application: 'label' },
      ),
    [`POST ${LIST}`]: saveText,
    [`PATCH ${LIST}1/`]: saveText,
    ...answers,
  });
  const view = renderWithStore(<IntlAppPage />, { server });
  return {
    ...view,
    server,
    changeBlob: (changes: EditedTask['frontend_blob']) => {
      task = { ...task, frontend_blob: { ...task.frontend_blob, ...changes } };
    },
    listSent: () => server.requests.filter(({ method }) => method !== 'GET'),
  };
}

async function openTask(id = ' 12 ') {
  const user = userEvent.setup();
  await user.type(screen.getByLabelText('Task ID'), `${id}{Enter}`);
  await screen.findByText('Type: text');
  return user;
}

test('a task lists what people read, and offers to translate texts alone', async () => {
  openPage();
  await openTask();
  expect(screen.getAllByRole('textbox').map((input) => (input as HTMLInputElement).value)).toEqual([
    ' 12 ',
    'Next',
    'Hello, world!',
    '[[old]]',
    'Terms & conditions',
    'true',
  ]);
  expect(screen.getByText('Not supported type in blocks,0,rows')).toBeTruthy();
  const globe = screen.getByRole<HTMLButtonElement>('button', { name: 'Translate checked' });
  expect(globe.disabled).toBe(true);
});

test('a text gets a key with its English text, in the task as a colleague has left it', async () => {
  const { changeBlob, listSent } = openPage();
  const user = await openTask();
  changeBlob({ nav: { progress: true } });

  await user.click(screen.getByRole('button', { name: 'Translate text' }));
  const dialog = await screen.findByRole('dialog');
  expect((await within(dialog).findByLabelText<HTMLInputElement>('en-us')).value).toBe(
    'Hello, world!',
  );
  await user.click(within(dialog).getByRole('button', { name: 'Save' }));
  await waitFor(() => expect(listSent()).toHaveLength(2));
  const [text, task] = listSent().map(({ data }) => data as Record<string, unknown>);
  expect(text).toMatchObject({ application: 'workflow', language: 'en-us', text: 'Hello, world!' });
  expect(text?.key).toMatch(/^E\.Hello_world\.[\da-f]{4}$/);
  expect(task).toMatchObject({
    frontend_blob: { nav: { progress: true }, blocks: [{ text: `[[${text?.key as string}]]` }] },
    frontend_intl: { keys: ['old', text?.key] },
  });
});

test('a key that the task refuses is none: the next try begins with the text, and what was typed is still there', async () => {
  let refusals = 1;
  const { listSent } = openPage({
    'PATCH /workflow/v0.1/workflowtask/12/': ({ data }) =>
      refusals-- > 0 ? 500 : { ...TASK, ...(data as object) },
  });
  const user = await openTask();
  await user.click(screen.getByRole('button', { name: 'Translate text' }));
  const dialog = await screen.findByRole('dialog');
  await user.type(await within(dialog).findByLabelText('en-us'), '!');
  for (const count of [2, 4]) {
    await within(dialog).findByText(/hasn't been translated yet/);
    await user.click(within(dialog).getByRole('button', { name: 'Save' }));
    await waitFor(() => expect(listSent()).toHaveLength(count));
  }
  const [first, , second] = listSent().map(({ data }) => data);
  for (const text of [first, second]) expect(text).toMatchObject({ text: 'Hello, world!!' });
});

test.each([
  ['a text', '長い文'.repeat(50), true],
  ['a long text', '長い文'.repeat(100), false],
  ['a long key', 'long.key_'.repeat(300), true],
  ['a text with "&"', 'Terms & conditions', false],
])('what nobody can have saved as a key is not looked up: %s', async (_, text, isAsked) => {
  const { server, store } = openPage();
  await store.dispatch(wfIntlThunks.loadLocalizationsForKey(text));
  expect(server.requests.some(({ path }) => path === LIST)).toBe(isAsked);
});

test('no key takes the place of another text, where a colleague has moved the blocks', async () => {
  const { changeBlob, listSent, store } = openPage();
  const user = await openTask();
  await user.click(screen.getByRole('button', { name: 'Translate text' }));
  const dialog = await screen.findByRole('dialog');
  await within(dialog).findByLabelText('en-us');
  changeBlob({ blocks: [{ id: 'b', type: 'text', template: 'text_1', text: 'Before it' }] });
  const save = within(dialog).getByRole('button', { name: 'Save' });
  for (const attempt of [1, 2]) {
    await user.click(save);
    await waitFor(() => expect(store.getState().toastNotifications).toHaveLength(attempt + 1));
  }
  expect(listSent()).toEqual([]);
});

test.each([
  ['all is saved', {}, true],
  ['one is refused', { [`POST ${LIST}`]: 500 }, false],
])(
  'translations: what was typed is sent, and people hear the truth when %s',
  async (_, answers, isSaved) => {
    const { store, listSent } = openPage(answers);
    const user = await openTask();
    await user.click(screen.getByRole('button', { name: 'Translate greeting' }));
    const dialog = await screen.findByRole('dialog');
    await user.type(await within(dialog).findByLabelText('de'), 'Willkommen');
    await user.type(within(dialog).getByLabelText('en-us'), '!');
    const button = within(dialog).getByRole('button', { name: 'Save' });
    await user.click(button);
    await waitFor(() => expect(button.ariaBusy).not.toBe('true'));
    expect(listSent().map(({ method, data }) => [method, data])).toEqual([
      ['PATCH', { key: 'old', text: 'Welcome!' }],
      ['POST', { application: 'workflow', key: 'old', language: 'de', text: 'Willkommen' }],
    ]);
    const messages = store.getState().toastNotifications.map(({ message }) => message);
    expect(messages.includes('Translations saved!')).toBe(isSaved);
    expect(within(dialog).getByLabelText<HTMLInputElement>('de').value).toBe('Willkommen');
  },
);

test('late answers for a text that was open before change nothing of the next one', () => {
  const texts = [
    actions.launchIntlKeyEditor('old', ['blocks', 0, 'text']),
    actions.launchIntlKeyEditor('new', ['blocks', 1, 'text']),
    actions.loadLocalizationsForKeyStart('new'),
    actions.loadLocalizationsForKeySuccess('old', [TEXT]),
    actions.saveTranslationSuccess('old', TEXT),
  ].reduce<WfIntlState | undefined>(wfIntlReducer, undefined);
  expect(texts).toMatchObject({ editorActiveKeyIntlResults: [], editorIntlKeyIsLoading: true });
});
