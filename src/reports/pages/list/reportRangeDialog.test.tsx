import { act, screen } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { expect, test } from 'vitest';
import { renderWithStore } from '#/testing/renderWithStore';
import { SlowServer } from '#/testing/SlowServer';
import { ReportsListPage } from './ReportsListPage';

test('a file is of the dates that can be read, and its failure closes no dialog that was opened since', async () => {
  const server = new SlowServer({
    'GET /config/v0.1/configuration/dashboard.first_deployment_time/': { value: '2021-03-01' },
    'GET /tellwyn/v0.1/reports/report11/': 500,
  });
  const { store } = renderWithStore(<ReportsListPage />, { server });
  const open = () => userEvent.click(screen.getByRole('button', { name: /Download/ }));
  const type = async (text: string) => {
    const field = await screen.findByRole('combobox', { name: 'Start Date' });
    await userEvent.clear(field);
    await userEvent.type(field, `${text}{Tab}`);
  };
  const generate = () => userEvent.click(screen.getByRole('button', { name: 'Generate' }));

  await open();
  await type('2021-06-10');
  await type('2021-13-45');
  await generate();
  expect(server.requests).toHaveLength(1);

  await type('2021-06-11');
  server.isSlow = true;
  await generate();
  expect(server.requests[1]?.query).toMatchObject({ from_date: '2021-06-11' });
  await userEvent.click(screen.getByRole('button', { name: 'Cancel' }));
  await open();
  await type('2021-07-01');
  await act(async () => server.held[0]?.());
  expect(store.getState().adminReports.isLoadingReport).toBe(false);
  expect(screen.getByRole('button', { name: 'Generate' })).toBeTruthy();
});
