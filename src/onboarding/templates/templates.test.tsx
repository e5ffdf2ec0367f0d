import { fireEvent, screen, waitFor } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import type { ReactNode } from 'react';
import { expect, test, vi } from 'vitest';
import { createAppStore } from '#/app/createAppStore';
import type { FormValues } from '#/core/forms/formRecord';
import { renderWithStore } from '#/testing/renderWithStore';
import { TestServer, type TestAnswer } from '#/testing/TestServer';
import type { ActivityTemplate } from '../records';
import { templateThunks } from '../templateCommands';
import { checkOffboardingTemplate, checkOnboardTemplate } from './checkTemplate';
import { OFFBOARDING_DESK } from './offboardingDesk';
import { OffboardingTemplatesPage } from './OffboardingTemplatesPage';
import { OnboardingTemplatesPage } from './OnboardingTemplatesPage';
import { templatePageThunks } from './templatePageCommands';
import { updateNewest } from './updateNewest';

const COMPLETE = { title: 'Read', activity_type: 'STANDARD', activity_recipient: 'MANAGER' };
const LINK = { ...COMPLETE, activity_type: 'WEB_LINK' };

test.each<[FormValues, FormValues]>([
  [COMPLETE, {}],
  [{}, { title: 'This field is required' }],
  [{ ...COMPLETE, title: 'a'.repeat(120) }, {}],
  [
    { ...COMPLETE, title: 'a'.repeat(121) },
    { title: "This field can't be longer than 120 characters" },
  ],
  [{ title: 'Read' }, { activity_type: 'This field is required' }],
  [LINK, { web_link: 'This field is required' }],
  [{ ...LINK, web_link: 'example' }, { web_link: 'Invalid URL' }],
  [{ ...LINK, web_link: 'https://aldermoor.example/rules?b=c' }, {}],
  [
    { ...COMPLETE, activity_type: 'CHAT_REMINDER' },
    { person_to_contact: 'This field is required' },
  ],
  [
    { ...COMPLETE, enable_deadline: true, deadline_hours: -1 },
    { deadline_hours: 'Negative values are not allowed' },
  ],
  [{ ...COMPLETE, enable_deadline: false, deadline_hours: -1 }, {}],
])('a template for new colleagues with %o lacks %o', (values, errors) => {
  expect(checkOnboardTemplate(values)).toEqual(errors);
});

test('a template for people who leave needs what its type is about', () => {
  const missing = 'This field is required';
  expect(checkOffboardingTemplate({ title: 'Read', type: 'CHAT_REMINDER' })).toEqual({});
  expect(checkOffboardingTemplate({ type: 'WEB_LINK' })).toEqual({
    title: missing,
    web_link: missing,
  });
  expect(checkOffboardingTemplate({ title: 'Read', type: 'TELLWYN_CONVERSATION' })).toEqual({
    intent: missing,
  });
});

const createTemplate = (id: number, more: Partial<ActivityTemplate> = {}): ActivityTemplate => ({
  id,
  eid: `eid-${id}`,
  title: `Template ${id}`,
  type: 'STANDARD',
  activity_type: 'offboarding',
  activity_recipient: 'MANAGER',
  status: 'ACTIVE',
  sys_date_created: `2026-01-${10 + id}`,
  ...more,
});

const listOf = (...results: readonly ActivityTemplate[]) => ({
  count: results.length,
  next: null,
  previous: null,
  results,
});

function open(
  Page: (props: { readonly params: { readonly templateID?: string } }) => ReactNode,
  templateID: string,
  answers: Readonly<Record<string, TestAnswer>>,
) {
  const server = new TestServer(answers);
  const drawn = renderWithStore(<Page params={{ templateID }} />, { server });
  return {
    show: (id: string) => drawn.rerender(<Page params={{ templateID: id }} />),
    findSent: (method: string) =>
      server.requests.filter((request) => request.method === method).map(({ data }) => data),
  };
}

test('a changed template is sent whole, without what its type has no use for', async () => {
  const template = createTemplate(1, {
    type: 'WEB_LINK',
    web_link: 'https://a.org',
    enable_deadline: true,
    deadline_days: 3,
  });
  const { findSent } = open(OffboardingTemplatesPage, '1', {
    'GET /todo/v0.1/template/': listOf(template),
    'GET /todo/v0.1/template/1/': template,
    'PUT /todo/v0.1/template/1/': ({ data }) => data as object,
  });
  const save = await screen.findByRole<HTMLButtonElement>('button', { name: 'Save' });
  await waitFor(() => expect(save.disabled).toBe(false));
  await userEvent.clear(screen.getByLabelText('Days'));
  await userEvent.click(screen.getByRole('combobox', { name: 'Activity Type' }));
  await userEvent.click(screen.getByRole('option', { name: 'Standard' }));
  await userEvent.click(save);
  await waitFor(() => expect(findSent('PUT')).toHaveLength(1));
  expect(findSent('PUT')[0]).toMatchObject({
    eid: 'eid-1',
    type: 'STANDARD',
    activity_type: 'offboarding',
    web_link: '',
    enable_deadline: true,
    deadline_days: 0,
  });
});

test('a copy takes what was typed, but waits for a number where there is none', async () => {
  const template = createTemplate(1, { enable_deadline: true, deadline_days: 3 });
  const { findSent } = open(OffboardingTemplatesPage, '1', {
    'GET /todo/v0.1/template/': listOf(template),
    'GET /todo/v0.1/template/1/': template,
    'POST /todo/v0.1/template/': ({ data }) => ({ ...(data as object), id: 2 }),
  });
  const copy = await screen.findByRole<HTMLButtonElement>('button', { name: 'DUPLICATE' });
  await waitFor(() => expect(copy.disabled).toBe(false));
  const days = screen.getByLabelText<HTMLInputElement>('Days');
  // As a browser reports "1-2".
  const badInput = vi.spyOn(days.validity, 'badInput', 'get').mockReturnValue(true);
  fireEvent.input(days, { target: { value: '' } });
  await userEvent.click(copy);
  await waitFor(() => expect(document.activeElement).toBe(days));
  expect(findSent('POST')).toEqual([]);
  badInput.mockRestore();
  await userEvent.type(days, '12');
  await userEvent.click(copy);
  await waitFor(() => expect(findSent('POST')).toMatchObject([{ deadline_days: 12 }]));
});

test('each template has its own status, and keeps what colleagues have changed since it was opened', async () => {
  const [a, b] = [createTemplate(1), createTemplate(2)];
  let stored = b;
  const { show, findSent } = open(OffboardingTemplatesPage, '1', {
    'GET /todo/v0.1/template/': listOf(b, a),
    'GET /todo/v0.1/template/1/': a,
    'GET /todo/v0.1/template/2/': () => stored,
    'POST /todo/v0.1/template/1/change_status/': { status: 'ARCHIVED' },
    'POST /todo/v0.1/template/2/change_status/': { status: 'ARCHIVED' },
    'PUT /todo/v0.1/template/2/': ({ data }) => data as object,
  });
  const pressArchive = async () => {
    const archive = await screen.findByRole<HTMLButtonElement>('button', { name: 'ARCHIVE' });
    await waitFor(() => expect(archive.disabled).toBe(false));
    await userEvent.click(archive);
    await screen.findByRole('button', { name: 'REACTIVATE' });
  };
  await pressArchive();
  show('2');
  await pressArchive();
  stored = { ...b, status: 'ARCHIVED', title: 'Renamed by a colleague' };
  await userEvent.type(screen.getByLabelText('Activity Private Notes'), 'Mine');
  await userEvent.click(screen.getByRole('button', { name: 'Save' }));
  await waitFor(() => expect(findSent('PUT')).toHaveLength(1));
  expect(findSent('PUT')[0]).toMatchObject({ ...stored, private_notes: 'Mine' });
});

test('a template keeps what the agent talks about though that can not be looked up while it is saved', async () => {
  const opened = createTemplate(1, { type: 'TELLWYN_CONVERSATION', intent: 'goodbye' });
  const server = new TestServer({
    'GET /todo/v0.1/template/1/': opened,
    'GET /tellwyn/v0.1/intents/': 500,
    'PUT /todo/v0.1/template/1/': ({ data }) => data as object,
  });
  const { dispatch } = createAppStore({ APIcall: server });
  const values = { ...OFFBOARDING_DESK.readValues(opened), title: 'Say goodbye' };
  await expect(dispatch(updateNewest(OFFBOARDING_DESK, opened, values))).resolves.toMatchObject({
    intent: 'goodbye',
    title: 'Say goodbye',
  });
});

test('a template that could not be loaded anew can be read, but not written over', async () => {
  open(OnboardingTemplatesPage, '1', {
    'GET /todo/v0.1/template/': listOf(createTemplate(1, { activity_type: null })),
    'GET /todo/v0.1/template/1/': 500,
  });
  await userEvent.type(await screen.findByLabelText('Activity Title'), '!');
  await screen.findByText('Loading again failed: this may be out of date.');
  const isOff = (name: string) => screen.getByRole<HTMLButtonElement>('button', { name }).disabled;
  expect(['Save', 'ARCHIVE', 'DUPLICATE'].filter(isOff)).toHaveLength(3);
});

test('an old template that was opened by its address hides no other from the list', async () => {
  const [old, newer, newest] = [createTemplate(1), createTemplate(2), createTemplate(3)];
  const all = [newest, newer, old];
  const server = new TestServer({
    'GET /todo/v0.1/template/': ({ query }) => {
      const offset = typeof query === 'object' ? Number(query['offset']) : 0;
      return { ...listOf(...all.slice(offset, offset + 1)), next: 'https://a.org/' };
    },
    'GET /todo/v0.1/template/1/': old,
  });
  const store = createAppStore({ APIcall: server });
  await store.dispatch(templatePageThunks.loadFirstPage());
  await store.dispatch(templateThunks.loadTemplate(1));
  await store.dispatch(templatePageThunks.loadNextPage());
  expect(store.getState().onboardActivity.template.items).toEqual([newest, newer]);
});
