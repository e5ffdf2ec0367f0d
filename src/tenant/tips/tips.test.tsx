import { screen, waitFor, within } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { expect, test } from 'vitest';
import { AppSettingsProvider } from '#/core/appSettings/AppSettingsContext';
import { renderWithStore } from '#/testing/renderWithStore';
import { TestServer, type TestAnswer } from '#/testing/TestServer';
import { HelpTipsSettings } from './HelpTipsSettings';

const TENANT = '/tenants/v0.1/tenant/';
const TIPS = '/common/v0.1/localization/';
const writeTip = (isActive: boolean, text: string) =>
  JSON.stringify({ isActive, texts: [{ id: text, text }] });

/** A company that has switched on only one of our tips for special occasions, and has three of its own. */
async function openTips(trouble: Record<string, TestAnswer> = {}) {
  const company = {
    records: [
      { id: 1, key: 'a', text: writeTip(false, 'Ask the porter') },
      { id: 2, key: 'b', text: 'no JSON' },
      { id: 3, key: 'c', text: writeTip(true, 'Lunch is at noon') },
    ],
    tenant: {
      id: 4,
      name: 'Acme',
      branding_obj: { color_primary: '#123456' },
      ui_config: { helpSettings: { chat: true, unknown: true }, locale: 'en' },
    } as object,
  };
  const server = new TestServer({
    [`GET ${TENANT}`]: () => ({ results: [company.tenant] }),
    [`PATCH ${TENANT}4/`]: ({ data }) => (company.tenant = data ?? {}),
    [`GET ${TIPS}`]: () => ({ results: company.records }),
    [`PATCH ${TIPS}1/`]: ({ data }) => Object.assign({}, company.records[0], data),
    [`PATCH ${TIPS}3/`]: ({ data }) => Object.assign({}, company.records[2], data),
    ...trouble,
  });
  const { store } = renderWithStore(
    <AppSettingsProvider>
      <HelpTipsSettings />
    </AppSettingsProvider>,
    { server },
  );
  await screen.findByRole('table');
  const user = userEvent.setup();
  const readRows = () =>
    screen
      .getAllByRole('switch')
      .map((one) => [one.getAttribute('aria-label'), (one as HTMLInputElement).checked]);
  return {
    company,
    store,
    readRows,
    toggle: (words: RegExp) =>
      user.click(within(screen.getByRole('row', { name: words })).getByRole('switch')),
    save: async () => {
      const before = server.requests.length;
      await user.click(screen.getByRole('button', { name: 'Save' }));
      await waitFor(() => expect(screen.getByText('Save').closest('[aria-busy]')).toBeNull());
      return server.requests.slice(before).filter(({ method }) => method === 'PATCH');
    },
  };
}

test('tips that are on come first, and a save is laid over what a colleague has changed meanwhile', async () => {
  const { company, store, readRows, toggle, save } = await openTips();
  expect(readRows()).toEqual([
    ['Show: Lunch is at noon', true],
    [expect.stringContaining('Need a hand?'), true],
    [expect.stringContaining('always here to help'), true],
    [expect.stringContaining('active conversations'), true],
    ['Show: Ask the porter', false],
  ]);
  company.tenant = { ...company.tenant, name: 'Acme & Sons' };
  company.records = company.records.with(2, {
    id: 3,
    key: 'c',
    text: writeTip(true, 'Lunch is at one'),
  });
  await toggle(/always here/);
  await toggle(/Ask the porter/);
  expect(readRows()[0]).toEqual(['Show: Ask the porter', true]);
  const [record, ...tips] = await save();
  expect(record?.data).toEqual({
    id: 4,
    name: 'Acme & Sons',
    branding_obj: { color_primary: '#123456', help_message_color: '#d3f4ef' },
    ui_config: { helpSettings: { default: true, default2: false, chat: true }, locale: 'en' },
  });
  expect(tips.map(({ path, data }) => [path, data])).toEqual([
    [`${TIPS}1/`, { text: writeTip(true, 'Ask the porter') }],
    [`${TIPS}3/`, { text: writeTip(true, 'Lunch is at one') }],
  ]);
  expect(store.getState().tenant.entity.value?.name).toBe('Acme & Sons');
  expect(screen.getByRole<HTMLButtonElement>('button', { name: 'Save' }).disabled).toBe(true);
});

test('what the server refuses can be saved again; without the tips of the company there are still ours', async () => {
  const { readRows, toggle, save } = await openTips({
    [`PATCH ${TENANT}4/`]: 500,
    [`GET ${TIPS}`]: 500,
  });
  screen.getByText('This could not be loaded.');
  expect(readRows()).toHaveLength(3);
  await toggle(/always here/);
  expect(await save()).toHaveLength(1);
  expect(readRows()[2]).toEqual([expect.stringContaining('always here'), false]);
  expect(await save()).toHaveLength(1);
});
