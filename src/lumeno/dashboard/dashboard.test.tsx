/*
 * Renders dashboards from plain configs and checks them by role, name and text, as a reader or a
 * screen reader would meet them. Covered are widgets that are unknown, empty, failed or outdated,
 * the columns of lists, numbers in German, the entries and legends of charts, and the focus of
 * tiles. Charts are awaited with `findByRole`, since their code loads late.
 */
import { render, screen, within } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { expect, test, vi } from 'vitest';
import { Dashboard } from './Dashboard';
import { Stat } from './Stat';
import { writeFigure } from './writeFigure';

test('a widget of an unknown kind costs only its own place, and names the kinds that there are', () => {
  render(
    <Dashboard
      config={[
        { widget: 'Bar', title: 'Cases', data: [] },
        { widget: 'list', title: 'Empty', data: [] },
        { widget: 'line', title: 'Pointless', data: [{ id: 'Cases', data: [] }] },
        { widget: 'pie', title: 'Loading', data: null },
      ]}
    />,
  );
  // `getByRole` throws on a second match, so this also checks that the other three widgets raise
  // no alert. "Bar" is unknown because of its capital letter alone.
  const error = screen.getByRole('alert').textContent;
  expect(error).toContain('Bar is not a valid value for widget.');
  expect(error).toContain('Try: bar, bubble, geo-map, heat-map, line, list, pie, stats');
  // Throws if the heading is missing, so it needs no `expect`. The two without data are "Empty"
  // and "Pointless", whose only series has no points.
  screen.getByRole('heading', { name: 'Empty' });
  // What is on its way isn't empty.
  expect(screen.getAllByText('No data.')).toHaveLength(2);
});

test('figures that could not be loaded are neither empty nor those of an older question', async () => {
  const retry = vi.fn<() => void>();
  const data = [{ title: 'Glue' }];
  // "Other" still holds rows and can be retried; "None" has neither rows nor a retry.
  const lost = [
    { widget: 'list', title: 'Other', state: 'failed', onRetry: retry, data },
    { widget: 'list', title: 'None', state: 'failed', data: null },
  ] as const;
  const { rerender } = render(
    <Dashboard config={[...lost, { widget: 'list', title: 'Same', state: 'outdated', data }]} />,
  );
  expect(screen.getAllByText('This could not be loaded.')).toHaveLength(2);
  // The only table is that of "Same": the rows that "Other" still holds must not be shown as if
  // they were the answer.
  expect(screen.getAllByRole('table')).toEqual([screen.getByRole('table', { name: 'Same' })]);

  // Where all is lost, it is said once.
  rerender(<Dashboard config={lost} />);
  // `getByText` fails on two matches, which is what checks the "once".
  screen.getByText('This could not be loaded.');
  // Only "Other" brings an `onRetry`, and the button that both share has to reach it.
  await userEvent.click(screen.getByRole('button', { name: 'Try again' }));
  expect(retry).toHaveBeenCalledOnce();
  // With rows and the state "outdated", both tables are drawn, again under a single message.
  rerender(<Dashboard config={lost.map((widget) => ({ ...widget, state: 'outdated', data }))} />);
  screen.getByText('Loading again failed: this may be out of date.');
  expect(screen.getAllByRole('table')).toHaveLength(2);
});

test('the cells of a list stand under their headings, whatever the order in which a row has them', async () => {
  const handleRow = vi.fn<(row: unknown) => void>();
  // Its count of 0 must be written as "0", while the share it lacks leaves an empty cell.
  const last = { id: 2, title: 'Sandpaper', count: 0 };
  render(
    <Dashboard
      config={[
        {
          widget: 'list',
          keys: ['title', 'count', 'share'],
          footer: { data: { count: { value: 0 }, id: { value: 9 } } },
          rowAction: handleRow,
          data: [{ count: 1200, title: 'Glue', id: 1, share: '7%' }, last],
        },
      ]}
    />,
  );
  // The columns follow the fields of the first row, count before title, and not the order of
  // `keys`. `id` isn't among the keys, so it gets no column, even though the footer has a value
  // for it.
  const rows = within(screen.getByRole('table')).getAllByRole('row');
  expect(
    rows.map((row) => [...row.querySelectorAll('th, td')].map((cell) => cell.textContent)),
  ).toEqual([
    ['count', 'title', 'share', 'Actions'],
    ['1,200', 'Glue', '7%', ''],
    ['0', 'Sandpaper', '', ''],
    ['0', '', '', ''],
  ]);
  await userEvent.click(screen.getByRole('button', { name: 'View Sandpaper' }));
  expect(handleRow).toHaveBeenCalledExactlyOnceWith(last);
});

// Plain numbers and percentages take German separators, with a no-break space before the sign
// whether or not there was a space. Amounts with a currency, text that starts with a number, and a
// lone dash stay as they are.
test.each([
  [1104, '1.104'],
  ['17.39%', '17,39\u00A0%'],
  ['10.96 %', '10,96\u00A0%'],
  ['$9,240.00', '$9,240.00'],
  ['4.2 Wood & Steel', '4.2 Wood & Steel'],
  ['-', '-'],
])('%j reads "%s" in German', (value, text) => {
  expect(writeFigure(value, 'de')).toBe(text);
});

test('what a chart shows can be read, walked through and opened without seeing it', async () => {
  const handleClick = vi.fn<(element: unknown) => void>();
  const windows = { os: 'Windows', Chrome: 1200, Edge: 7 };
  render(
    <Dashboard
      config={[
        {
          widget: 'bar',
          title: 'Clients',
          indexBy: 'os',
          keys: ['Chrome', 'Edge'],
          onClick: handleClick,
          data: [windows, { os: 'iOS', Chrome: 0, Edge: 3 }],
        },
      ]}
    />,
  );
  const chart = await screen.findByRole('figure', { name: 'Clients' });
  const entries = within(chart).getAllByRole('button');
  // Entries go row by row, then key by key. The 0 of Chrome on iOS has none, so four values make
  // three entries.
  expect(entries.map((entry) => entry.textContent)).toEqual([
    'Windows, Chrome: 1,200',
    'Windows, Edge: 7',
    'iOS, Edge: 3',
  ]);
  await userEvent.tab();
  // From the first entry, a step to the left wraps round to the last, and the next one reaches
  // "Windows, Edge": places 0, 2, 1.
  await userEvent.keyboard('{ArrowLeft}{ArrowLeft}{Enter}');
  expect(handleClick).toHaveBeenCalledWith(expect.objectContaining({ id: 'Edge', data: windows }));
  // The entries are a single tab stop together: the second Tab leaves the chart, and as nothing
  // else can take the focus, the body has it.
  await userEvent.tab();
  expect(document.body).toBe(document.activeElement);
});

test('the largest bubbles have their names and numbers beside the drawing', async () => {
  // Values equal places, so the ten largest are 13 down to 4: the legend has to begin with "Topic
  // 13: 13" and end with "Topic 4: 4".
  const data = Array.from({ length: 14 }, (_, place) => ({ id: `Topic ${place}`, value: place }));
  render(<Dashboard config={[{ widget: 'bubble', title: 'Topics', data }]} />);
  const chart = await screen.findByRole('figure', { name: 'Topics' });
  const legend = [...(chart.querySelector('ul')?.children ?? [])];
  expect(legend.map((entry) => entry.textContent)).toEqual(
    data
      .slice(4)
      .reverse()
      .map(({ id, value }) => `${id}: ${value}`),
  );
  // Fourteen rows are more than the six default colours, so the twelve of MORE_COLORS are used,
  // and ten ranks get ten different ones.
  const colours = legend.map((entry) => entry.querySelector('span')?.style.background);
  expect(new Set(colours).size).toBe(10);
});

test('a tile that leads somewhere takes the focus from the pointer, but not from who is typing', async () => {
  render(
    <dl>
      <Stat label="Cases" value="12" onClick={() => undefined} />
      <input aria-label="Start" />
    </dl>,
  );
  const tile = screen.getByRole('button', { name: 'Cases' });
  await userEvent.hover(tile);
  expect(document.activeElement).toBe(tile);
  // The tile gives up the focus that the pointer gave it, rather than keeping it after the pointer
  // has gone.
  await userEvent.unhover(tile);
  expect(document.activeElement).toBe(document.body);

  const field = screen.getByRole('textbox');
  // Focused before the pointer arrives: if the tile took the focus now, the next keys would no
  // longer reach the field.
  field.focus();
  await userEvent.hover(tile);
  expect(document.activeElement).toBe(field);
});
