import { screen } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { expect, test, vi } from 'vitest';
import { pageTitles } from '#/core/routes/pageTitles';
import { renderWithStore } from '#/testing/renderWithStore';
import { PageTitle } from './PageTitle';
import { ActionStack } from './standAlone/ActionStack';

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
