import { fireEvent, screen } from '@testing-library/react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
// The substates of a team stand in the store.
import { createAppStore } from '#/app/createAppStore';
import { caseMgmtActions } from '#/service-desk/caseMgmtActions';
import { renderWithStore } from '#/testing/renderWithStore';
import { TestServer } from '#/testing/TestServer';
import type { CasesFilterState } from '../casesFilterState';
import { CaseFilters } from './CaseFilters';

beforeEach(() => void vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] }));
afterEach(() => void vi.useRealTimers());

async function open() {
  const server = new TestServer();
  const store = createAppStore({ APIcall: server });
  const list = ['Waiting', 'With the maker'].map((label, index) => ({
    id: index,
    eid: label,
    label,
    parent_name: 'open',
  }));
  store.dispatch(caseMgmtActions.loadSubstatesSuccess({ count: 2, dictionary: {}, list }));
  const onChange = vi.fn<(selections: CasesFilterState) => void>();
  const draw = (teamId: number) => (
    <CaseFilters
      teamId={teamId}
      count={1}
      isNewCaseDisabled
      onChange={onChange}
      onNewCase={() => {}}
    />
  );
  const { rerender, unmount } = renderWithStore(draw(3), { server, store });
  fireEvent.click(screen.getByRole('button', { name: 'Case Filters (1 Case)' }));
  await vi.waitFor(() => screen.getByRole('checkbox', { name: 'Open' }), 5000);
  // What it begins with has been told, too.
  vi.advanceTimersByTime(400);
  onChange.mockClear();
  return { onChange, changeTeam: (teamId: number) => rerender(draw(teamId)), unmount };
}

const tick = (name: string | RegExp, place = 0) =>
  fireEvent.click(screen.getAllByLabelText(name)[place]!);

test('several choices are one report, and another team keeps those that mean something there', async () => {
  const { onChange, changeTeam, unmount } = await open();
  tick('Resolved');
  tick('Include specific substates');
  tick('Unassigned');
  expect(onChange).not.toHaveBeenCalled();
  vi.advanceTimersByTime(400);
  expect(onChange).toHaveBeenCalledTimes(1);
  expect(onChange).toHaveBeenLastCalledWith(
    expect.objectContaining({
      assignedTo: 'unassigned',
      sortBy: '',
      state: {
        open: expect.objectContaining({ value: true, substateRadio: 'specific_substate' }),
        resolved: expect.objectContaining({ value: true, substates: ['all_substates'] }),
        cancelled_by_agent: expect.objectContaining({ value: false }),
        discarded: expect.objectContaining({ value: false }),
      },
    }),
  );

  changeTeam(4);
  vi.advanceTimersByTime(0);
  expect(onChange).toHaveBeenCalledTimes(2);
  expect(onChange).toHaveBeenLastCalledWith(
    expect.objectContaining({
      assignedTo: 'all',
      state: expect.objectContaining({
        open: expect.objectContaining({ substateRadio: 'all' }),
        resolved: expect.objectContaining({ value: true }),
      }),
    }),
  );

  // What is still waiting doesn't reach the next visit.
  tick('Discarded');
  unmount();
  vi.advanceTimersByTime(1000);
  expect(onChange).toHaveBeenCalledTimes(2);
});

test('the ways to sort begin with the usual one', async () => {
  const { onChange } = await open();
  fireEvent.click(screen.getByRole('tab', { name: 'Sort by' }));
  const sort = (name: string) => {
    tick(name);
    vi.advanceTimersByTime(400);
    return onChange.mock.lastCall?.[0].sortBy;
  };
  expect([
    sort('Alphabetical'),
    sort('Requested by (Last name)'),
    sort('Time'),
    sort('Created Date'),
  ]).toEqual([
    { type: 'owner__last_name', order: '+' },
    { type: 'author__last_name', order: '+' },
    { type: 'sys_date_updated', order: '-' },
    { type: 'sys_date_created', order: '-' },
  ]);
});
