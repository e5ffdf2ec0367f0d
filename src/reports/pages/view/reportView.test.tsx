import { act, screen } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { expect, test, vi } from 'vitest';
import { catchSavedFiles } from '#/testing/catchSavedFiles';
import { renderWithStore } from '#/testing/renderWithStore';
import { TestServer, type TestAnswer } from '#/testing/TestServer';
import { reportActions } from '../../reportActions';
import { REPORT_DEFINITIONS } from '../../reportDefinitions';
import { ReportBase } from './ReportBase';

const COST = 'GET /config/v0.1/configuration/deflected_cost_savings_coefficient/';
const REPORT = {
  status: 'COMPLETED',
  result_details: {
    result: {
      data: [
        { start_date: '2021-03-01', 'New Intents': 4, 'Automated Resolutions': 2 },
        { start_date: '2021-03-08', 'New Intents': 7, 'Automated Resolutions': 3 },
      ],
    },
  },
};

const draw = (report: keyof typeof REPORT_DEFINITIONS, answers: Record<string, TestAnswer>) => {
  const server = new TestServer({ [COST]: { value: 20 }, 'GET /job/1/': REPORT, ...answers });
  const view = renderWithStore(<ReportBase definition={REPORT_DEFINITIONS[report]} />, { server });
  const choose = async (dropdown: string, option: string) => {
    await userEvent.click(screen.getByRole('combobox', { name: dropdown }));
    await userEvent.click(screen.getByRole('option', { name: option }));
  };
  const readStarts = () =>
    server.requests
      .map(({ query }) => (query as { readonly freq?: string } | undefined)?.freq)
      .filter((freq) => freq !== undefined);
  return { ...view, server, choose, readStarts };
};

test('a report is made once for each choice, and shown as finely as the time allows', async () => {
  const { server, choose, readStarts } = draw('newTopics', {
    // It has nothing to do with money.
    [COST]: 403,
    'GET /reporting/v0.1/templates/': { results: [{ id: 7 }] },
    'GET /reporting/v0.1/templates/7/get_report/': { status_url: '/job/1/' },
  });
  await screen.findByText('Mar 08 - Mar 14, 2021: New topics created 7');
  expect(screen.getByText('This Week').parentElement?.textContent).toContain('7');

  await choose('Time Period', 'Last 60 days');
  await choose('Display', 'Monthly');
  await choose('Display', 'Monthly');
  await screen.findByText('Mar 2021: New topics created 4');
  await choose('Time Period', 'Last 30 days');
  await screen.findByText('Mar 01 2021: New topics created 4');
  expect(readStarts()).toEqual(['WEEKLY', 'WEEKLY', 'MONTHLY', 'DAILY']);
  const templates = server.requests.filter(({ path }) => path === '/reporting/v0.1/templates/');
  expect(templates).toHaveLength(1);
});

test('one period can be saved as a file, and a file that fails leaves the chart', async () => {
  const saved = catchSavedFiles();
  const files = [{ status_url: '/job/2/' }, { status_url: '/job/3/' }];
  const { server, store } = draw('returnInvestment', {
    'GET /reporting/v0.1/templates/call_deflection_report/': { status_url: '/job/1/' },
    'GET /reporting/v0.1/templates/call_deflection_csv/': () => files.shift() ?? 500,
    'GET /job/2/': REPORT,
    'GET /job/3/': { status: 'FAILED', result_details: { message: 'Too many rows' } },
  });
  const week = { name: /^Mar 08 - Mar 14, 2021: .*Automated Resolutions 3.* Saved 60/ };
  await userEvent.click(await screen.findByRole('button', week));
  await vi.waitFor(() => expect(saved).toHaveLength(1));
  expect(server.requests.at(-2)?.query).toMatchObject({
    start_date: '2021-03-08',
    end_date: '2021-03-15',
  });

  await userEvent.click(screen.getByRole('button', { name: 'Export Report CSV' }));
  await vi.waitFor(() =>
    expect(store.getState().toastNotifications).toMatchObject([{ message: 'Too many rows' }]),
  );
  expect(screen.getByRole('button', week)).toBeTruthy();
  expect(saved).toHaveLength(1);
});

test('without a price of a call people read why, and the next try does without', async () => {
  draw('returnInvestment', {
    [COST]: { value: 0 },
    'GET /reporting/v0.1/templates/call_deflection_report/': { status_url: '/job/1/' },
  });
  await screen.findByText('Call cost coefficient is not defined');
  await userEvent.click(screen.getByRole('button', { name: 'Try again' }));
  await screen.findByRole('button', { name: /Saved 3 / });
  await userEvent.click(screen.getByRole('checkbox', { name: '$ Saved' }));
  expect(screen.queryByRole('button', { name: /Saved 3 / })).toBeNull();
});

test('a price that could not be had is asked for again, and no figure of another report stands in for it', async () => {
  const prices = [500, { value: 20 }];
  const { store } = draw('returnInvestment', {
    [COST]: () => prices.shift() ?? 500,
    'GET /reporting/v0.1/templates/call_deflection_report/': { status_url: '/job/1/' },
  });
  act(() => {
    const summary = { lastWeek: { count: 204 }, thisWeek: { count: 123 } };
    store.dispatch(reportActions.loadSummaryDataSuccess(summary));
  });
  const readSums = () => screen.getAllByRole('definition').map((sum) => sum.textContent);
  const button = await screen.findByRole('button', { name: 'Try again' });
  expect(readSums()).toEqual(['–', '–']);
  await userEvent.click(button);
  await screen.findByRole('button', { name: /Saved 60/ });
  expect(readSums()).toEqual(['$40', '$60']);
});
