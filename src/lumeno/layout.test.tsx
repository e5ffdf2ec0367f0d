import { screen } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { expect, test, vi } from 'vitest';
import { pageTitles } from '#/core/routes/pageTitles';
import { renderWithStore } from '#/testing/renderWithStore';
import { ActionStack } from './actions/ActionStack';
import { Boundaries } from '#/ui/boundary/Boundaries';
import { PageTitle } from './PageTitle';

test('a failure stays inside its region, and another try draws it anew', async () => {
  const silence = vi.spyOn(console, 'error').mockImplementation(() => undefined);
  let hasFailed = true;
  const Fragile = () => {
    if (hasFailed) throw new Error('Broken');
    return 'Recovered';
  };
  renderWithStore(
    <>
      <p>Beside it</p>
      <Boundaries>
        <Fragile />
      </Boundaries>
    </>,
  );
  expect(screen.getByRole('alert').textContent).toContain('Something went wrong:');
  expect(screen.getByText('Beside it')).toBeDefined();
  await userEvent.click(screen.getByRole('button', { name: 'Try again' }));
  expect(screen.getByRole('alert')).toBeDefined();
  hasFailed = false;
  await userEvent.click(screen.getByRole('button', { name: 'Try again' }));
  expect(screen.getByText('Recovered')).toBeDefined();
  silence.mockRestore();
});

test.each([
  [undefined, 'New Actions', 'Import Export'],
  [-1, 'New Import Actions', 'Export'],
  [3, 'New Import Export', ''],
])('with %s as its limit a page shows the actions "%s"', async (dropdownIndex, buttons, items) => {
  const handler = vi.fn<() => void>();
  const actions = ['New', 'Import', 'Export'].map((label) => ({ label, handler }));
  renderWithStore(
    <PageTitle
      title="Teams"
      sub="IT"
      post={<ActionStack actions={actions} dropdownIndex={dropdownIndex} />}
    />,
  );
  expect(pageTitles.getCurrent()).toBe('Teams - IT');
  const shown = screen.getAllByRole('button');
  expect(shown.map((button) => button.ariaLabel ?? button.textContent).join(' ')).toBe(buttons);

  await userEvent.click(shown.at(-1)!);
  const offered = screen.queryAllByRole('menuitem', { hidden: true });
  expect(offered.map((item) => item.textContent).join(' ')).toBe(items);
  await userEvent.click(offered[0] ?? shown[0]!);
  expect(handler).toHaveBeenCalled();
});
