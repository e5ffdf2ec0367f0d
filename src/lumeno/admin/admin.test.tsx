import { act, screen } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { expect, test } from 'vitest';
import { renderWithStore } from '#/testing/renderWithStore';
import { AdminStructure } from './AdminStructure';
import { createBrandProperties } from './brandProperties';
import { LeaveQuestion } from './LeaveQuestion';

test.each([
  ['#a00', '#0aa', ['#a00', '#FFF', '#0aa', '#FFF']],
  ['gold', 'rgb(0, 0, 128)', ['gold', '#000', 'rgb(0, 0, 128)', '#FFF']],
  ['#2db59e', 'none of them', ['#2db59e', '#000', '#2db59e', '#000']],
  ['red; } body { display: none', '#fff', ['#fff', '#000']],
])('the page gets %s and %s, with words that can be read on them', (primary, secondary, values) => {
  expect(Object.values(createBrandProperties({ primary, secondary }))).toEqual(values);
});

test('the frame marks the page while it stands, opens its groups, and makes room for the last drawer', async () => {
  const root = document.documentElement;
  const findColors = () => document.querySelectorAll('#theme-custom-properties').length;
  const draw = (drawers: readonly string[]) => (
    <AdminStructure
      nav={<AdminStructure.Nav links={[{ label: 'Users', links: [{ label: 'Groups' }] }]} />}
    >
      {drawers.map((name) => (
        <AdminStructure.Drawer key={name} header={name}>
          about {name}
        </AdminStructure.Drawer>
      ))}
    </AdminStructure>
  );
  const { rerender, unmount } = renderWithStore(draw([]));
  expect([root.dataset['structure'], findColors()]).toEqual(['Admin', 1]);
  expect(screen.queryByText('Groups')?.closest('[hidden]')).toBeTruthy();
  await userEvent.click(screen.getByRole('button', { name: 'Users' }));
  expect(screen.getByText('Groups').closest('[hidden]')).toBeNull();

  rerender(draw(['filters', 'help']));
  expect(screen.getByRole('heading', { name: 'help' }).closest('main')).toBeNull();
  expect(screen.queryByText('about filters')).toBeNull();
  rerender(draw([]));
  expect(screen.queryByText('about help')).toBeNull();
  unmount();
  expect([root.dataset['structure'], findColors()]).toEqual([undefined, 0]);
});

test('whoever leaves with unsaved changes is asked once for all forms, but not on the same page', async () => {
  const forms = [<LeaveQuestion key="one" isDirty />, <LeaveQuestion key="two" isDirty />];
  const { history } = renderWithStore(forms, { path: '/admin/a' });
  const visited: string[] = [];
  history.listen(({ location }) => void visited.push(location.search));
  act(() => history.push('/admin/a?tab=2'));
  expect(visited).toEqual(['?tab=2']);

  act(() => history.push('/app/home'));
  await userEvent.click(await screen.findByRole('button', { name: 'Keep editing' }));
  expect(history.location.pathname).toBe('/admin/a');
  // As "Logout" does.
  act(() => history.push('/logout'));
  await userEvent.click(await screen.findByRole('button', { name: 'Discard' }));
  expect(history.location.pathname).toBe('/logout');
});

test('whoever is led out because their session has ended is asked nothing', () => {
  const { history } = renderWithStore(<LeaveQuestion isDirty />, { path: '/admin/a' });
  act(() => history.push('/logout?isLocalOnly='));
  expect(history.location.pathname).toBe('/logout');
});
