import { act, screen } from '@testing-library/react';
import { userEvent } from '@testing-library/user-event';
import { createPath } from 'history';
import { afterEach, expect, it, vi } from 'vitest';
import { renderWithStore } from '#/testing/renderWithStore';
import { BackButton } from './BackButton';
import { BackTitleMenu } from './BackTitleMenu';

afterEach(() => vi.restoreAllMocks());

it.each([
  ['to its target', <BackButton key="" to="/there" />, 3, '/there'],
  ['nowhere from the second page', <BackButton key="" />, 2, '/2'],
  ['to its substitute from the second page', <BackButton key="" fallbackUrl="/list" />, 2, '/list'],
  ['to the page before from the third', <BackButton key="" fallbackUrl="/list" />, 3, '/2'],
  ['home from the second page', <BackTitleMenu key="" title="CS-7" />, 2, '/app/home'],
  ['to the page before from the third', <BackTitleMenu key="" title="CS-7" />, 3, '/2'],
])('leads %s', async (_, view, pages, expected) => {
  const { history } = renderWithStore(view, { path: '/1' });
  act(() => {
    for (let page = 2; page <= pages; page++) history.push(`/${page}`);
  });
  await userEvent.click(screen.getByRole('button', { name: 'Back' }));
  expect(history.location.pathname).toBe(expected);
});

it.each([
  ['/admin/locations/list/1', '/admin/locations/list/3?type=2'],
  ['/admin/users', '/admin/users?page=2'],
  ['/admin/users', '/admin/users/user/7', '/admin/users'],
  ['/admin/users', '/admin/teams?page=2', '/admin/users'],
])('leads a tab of its own back to %s out of %s', async (list, opener, expected = opener) => {
  vi.spyOn(document, 'referrer', 'get').mockReturnValue(window.location.origin + opener);
  const { history } = renderWithStore(<BackButton fallbackUrl={list} />, { path: '/record' });
  await userEvent.click(screen.getByRole('button', { name: 'Back' }));
  expect(createPath(history.location)).toBe(expected);
});

it('draws a title without a way back, or with another one', () => {
  const { rerender } = renderWithStore(<BackTitleMenu title="CS-7" noBack />);
  expect(screen.getByRole('heading', { name: 'CS-7' })).toBeTruthy();
  expect(screen.queryByRole('button')).toBeNull();
  rerender(<BackTitleMenu noBack customBackButton={<button type="button">Close</button>} />);
  expect(screen.getByRole('button', { name: 'Close' })).toBeTruthy();
  expect(screen.queryByRole('heading')).toBeNull();
});
