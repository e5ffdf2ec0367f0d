import { expect, test } from 'vitest';
import { createAppStore } from '#/app/createAppStore';
import { TestServer } from '#/testing/TestServer';
import { savedViewThunks } from '../savedViewCommands';
import type { DashboardView } from '../savedViews';
import {
  hideTile,
  hideWidget,
  isLastTile,
  showTile,
  showWidget,
  splitColumns,
  swapWidgets,
} from './arrangeWidgets';

const show = (widget: string) => ({ widget, active: true });
const hide = (widget: string) => ({ widget, active: false });
const find = (view: DashboardView, name: string) => {
  const entry = view.find(({ widget }) => widget === name);
  if (!entry) throw new Error(`No ${name}`);
  return entry;
};
/** "a b* -c": what is shown, what is a group, what is hidden. */
const write = (view: DashboardView) =>
  view.map(({ widget, active }) => `${active ? '' : '-'}${widget}`).join(' ');

test('figures are shown in two columns, and change places in them', () => {
  const view = ['a', 'b', 'c', 'd', 'e'].map(show);
  expect(splitColumns(view).map(write)).toEqual(['a b', 'c d e', '']);
  const moved = swapWidgets(view, find(view, 'b'), find(view, 'c'));
  expect(write(moved)).toBe('a c b d e');
  const hidden = [...hideWidget(view, find(view, 'a')), hide('f')];
  expect(splitColumns(hidden).map(write)).toEqual(['b c', 'd e', '-a -f']);
  expect(write(showWidget(hidden, find(hidden, 'f')))).toBe('b c d e f -a');
});

test('a group goes with its last tile and comes back with the first', () => {
  const group = { ...show('group'), children: [show('one'), hide('two')] };
  const view: DashboardView = [group, show('a'), hide('b')];
  const hidden = hideTile(view, group, find(group.children, 'one'));
  expect(write(hidden)).toBe('a -b -group');
  const gone = find(hidden, 'group');
  const shown = showTile(hidden, gone, find(gone.children ?? [], 'one'));
  expect(write(shown)).toBe('a -b group');
  expect(write(find(shown, 'group').children ?? [])).toBe('one -two');
  expect(isLastTile([group, hide('a')], group, find(group.children, 'one'))).toBe(true);
  expect(isLastTile(view, group, find(group.children, 'one'))).toBe(false);
});

test('a saved view leaves what colleagues have saved meanwhile, and takes no name of theirs', async () => {
  const url = '/config/v0.1/configuration/dashboard.ui_config/';
  const theirs = { default: [show('a')], Theirs: [show('b')], odd: 'kept' };
  const server = new TestServer({
    [`GET ${url}`]: { value: theirs },
    [`PATCH ${url}`]: ({ data }) => ({ value: (data as { value: object }).value }),
  });
  const store = createAppStore({ APIcall: server });
  const change = (...args: Parameters<typeof savedViewThunks.change>) =>
    store.dispatch(savedViewThunks.change(...args));
  const view = [show('c')];
  expect(await change(url, 'Mine', view, true)).toEqual({
    default: theirs.default,
    Theirs: theirs.Theirs,
    Mine: view,
  });
  expect(server.requests.at(-1)?.data).toEqual({ type: 'json', value: { ...theirs, Mine: view } });
  expect(await change(url, 'Theirs')).toEqual({ default: theirs.default });
  const count = server.requests.length;
  await expect(change(url, ' theirs', view, true)).rejects.toThrow('heard of this');
  expect(server.requests.length).toBe(count + 1);
  // Saved already: only the answer was lost.
  await expect(change(url, 'Theirs', theirs.Theirs, true)).resolves.toHaveProperty('Theirs');

  // Without an answer nobody knows what would be deleted.
  const silent = new TestServer({ [`GET ${url}`]: {} });
  const saving = createAppStore({ APIcall: silent }).dispatch(
    savedViewThunks.change(url, 'Mine', view),
  );
  await expect(saving).rejects.toThrow('heard of this');
  expect(silent.requests).toHaveLength(1);
});
