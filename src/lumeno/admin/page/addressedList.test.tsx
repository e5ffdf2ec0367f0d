import { screen } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { useCallback } from 'react';
import { expect, test } from 'vitest';
import { useLocation } from '#/core/routes/useLocation';
import { useLoad } from '#/core/store/useLoad';
import { renderWithStore } from '#/testing/renderWithStore';
import { AddressedList } from './AddressedList';
import { ConsolePage } from './ConsolePage';
import { useListAddress, type ListAddressOptions } from './useListAddress';

const TEAMS = Array.from({ length: 23 }, (_, index) => `Team ${index + 1}`);

function List(options: Partial<ListAddressOptions>) {
  const address = useListAddress(useLocation(), { perPage: 10, ...options });
  const { paging, search } = address;
  const { state, answer, reload } = useLoad(
    useCallback(async () => {
      const found = TEAMS.filter((name) => name.includes(search));
      return {
        count: found.length,
        rows: found.slice(paging.offset, paging.offset + paging.limit),
      };
    }, [paging, search]),
  );
  return (
    <AddressedList
      address={address}
      state={state}
      onRetry={reload}
      count={answer?.count}
      search={{ wait: 0 }}
    >
      <p>{answer?.rows.join()}</p>
    </AddressedList>
  );
}

test('a list follows its address: a page that is gone, another page, a search, nothing found', async () => {
  const user = userEvent.setup();
  const { history } = renderWithStore(<List />, { path: '/teams?page=9&from=mail' });
  await screen.findByText('Team 21,Team 22,Team 23');
  expect(history.location.search).toBe('?from=mail&page=3');
  const heard = screen.getByText('Displaying 21 - 23 of 23');

  await user.click(screen.getByRole('link', { name: '2' }));
  await screen.findByText(/^Team 11,/);
  expect(heard.textContent).toBe('Displaying 11 - 20 of 23');

  await user.type(screen.getByRole('searchbox'), 'Team 9 ');
  await screen.findByText('Team 9');
  expect(history.location.search).toBe('?from=mail&page=1&search=Team%209%20');
  expect(screen.getByRole<HTMLInputElement>('searchbox').value).toBe('Team 9 ');
  await user.type(screen.getByRole('searchbox'), 'x');
  const nothing = await screen.findByText('Nothing matches your search.');
  expect(nothing.closest('[role=status]')).not.toBeNull();
  await user.click(screen.getByRole('button', { name: 'Reset search' }));
  await screen.findByText(/^Team 1,/);
});

test.each([
  ['first page', /^Team 1,.*Team 10$/, 1],
  ['same page', /^Team 11,.*Team 20$/, 2],
] as const)('another page size leads to the %s', async (afterResize, rows, page) => {
  const user = userEvent.setup();
  const { history } = renderWithStore(<List perPage={5} afterResize={afterResize} family="app" />, {
    path: '/topics?app_page=2&list_page=4',
  });
  await screen.findByText(/^Team 6,/);
  const [size] = screen.getAllByRole('combobox', { name: 'Total per page:' });
  if (size) await user.click(size);
  await user.click(screen.getByRole('option', { name: '10', hidden: true }));
  await screen.findByText(rows);
  // The list that shares the address stays where it is.
  expect(history.location.search).toBe(`?app_limit=10&app_page=${page}&list_page=4`);
});

test('a record has a way back past its tabs and the pages of their lists, or always to the same page, and tabs that are off', async () => {
  const user = userEvent.setup();
  const tabs = [
    { label: 'Connect', to: '/teams/1/connect' },
    { label: 'Members', to: '/teams/1/members' },
    { label: 'Home Tab', to: '/teams/1/home', isOff: true },
  ];
  const { history, rerender } = renderWithStore(
    <ConsolePage title="HR" backTo="/teams" tabs={tabs}>
      <List steps="replace" />
    </ConsolePage>,
    { path: '/start' },
  );
  const open = async (name: string) => user.click(screen.getByRole('link', { name }));
  history.push('/teams?page=2');
  history.push('/teams/1/connect');
  await open('Members');
  await open('Home Tab');
  await open('3');
  await screen.findByText(/^Team 21,/);
  expect(history.location.pathname).toBe('/teams/1/members');
  await user.click(screen.getByRole('button', { name: 'Back' }));
  expect(history.location.search).toBe('?page=2');

  rerender(<ConsolePage title="HR" alwaysBackTo="/integrations" />);
  await user.click(screen.getByRole('button', { name: 'Back' }));
  expect(history.location.pathname).toBe('/integrations');
});
