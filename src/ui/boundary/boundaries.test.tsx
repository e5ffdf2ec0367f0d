import { screen } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { expect, test, vi } from 'vitest';
import { errorReporter } from '#/backend/errorReporter';
import { renderWithStore } from '#/testing/renderWithStore';
import { Boundaries } from './Boundaries';

test('a failure stays inside its region and is reported, until another try or page draws it anew', async () => {
  const silence = vi.spyOn(console, 'error').mockImplementation(() => undefined);
  const report = vi.spyOn(errorReporter, 'report');
  const error = new Error('Broken');
  let hasFailed = true;
  const Fragile = () => {
    if (hasFailed) throw error;
    return 'Recovered';
  };
  const createPage = (address: string) => (
    <>
      <p>Beside it</p>
      <Boundaries resetKey={address}>
        <Fragile />
      </Boundaries>
    </>
  );
  const { rerender } = renderWithStore(createPage('/teams'));
  expect(screen.getByRole('alert').textContent).toContain('Something went wrong:');
  expect(screen.getByText('Beside it')).toBeDefined();
  expect(report.mock.calls).toEqual([[expect.any(String), { error }]]);
  await userEvent.click(screen.getByRole('button', { name: 'Try again' }));
  expect(screen.getByRole('alert')).toBeDefined();
  hasFailed = false;
  await userEvent.click(screen.getByRole('button', { name: 'Try again' }));
  expect(screen.getByText('Recovered')).toBeDefined();

  hasFailed = true;
  rerender(createPage('/roles'));
  expect(screen.getByRole('alert')).toBeDefined();
  hasFailed = false;
  rerender(createPage('/roles'));
  expect(screen.getByRole('alert')).toBeDefined();
  rerender(createPage('/people'));
  expect(screen.getByText('Recovered')).toBeDefined();
  silence.mockRestore();
  report.mockRestore();
});
