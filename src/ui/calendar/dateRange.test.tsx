/*
 * Checks the arithmetic of `moveDateRange` on its own, then the two date fields with that function
 * behind them. There a small owner component keeps the range and logs each change it is told of,
 * which separates dates that the fields hold back from those that `moveDateRange` turns down.
 */
import { render, screen } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { useState } from 'react';
import { expect, test } from 'vitest';
import { moveDateRange, type DateRange, type DateSide } from './dateRange';
import { DateRangeFields } from './DateRangeFields';

const write = ({ start, end }: DateRange) => `${start}/${end}`;

// The number is the limit in days. In the first row January 1 and March 1 lie 60 days apart, so
// the start follows to 30 days before the end, January 31.
test.each<[string, DateSide, string, number, string]>([
  ['2024-01-01/', 'end', '2024-03-01', 30, '2024-01-31/2024-03-01'],
  ['/2024-01-20', 'start', '2023-12-01', 30, '2023-12-01/2023-12-31'],
  ['2024-01-01/2024-01-31', 'end', '2024-02-01', 30, '2024-01-02/2024-02-01'],
  ['2024-01-01/2024-01-20', 'start', '2024-01-21', 30, '2024-01-01/2024-01-20'],
  ['2024-01-01/2024-01-20', 'start', '', 30, '2024-01-01/2024-01-20'],
  ['2024-01-01/2024-01-20', 'end', '', 30, '2024-01-01/'],
  ['2024-01-01/', 'end', '2025-03-01', 400, '2024-01-26/2025-03-01'],
  ['/2025-03-01', 'start', '2024-01-01', 400, '2024-01-01/2025-02-04'],
  // Clocks change on the way.
  ['2024-03-15/2024-04-13', 'start', '2024-03-14', 30, '2024-03-14/2024-04-13'],
])('in %s the %s changes to "%s", with %i days at most: %s', (before, side, date, days, after) => {
  const [start = '', end = ''] = before.split('/');
  expect(write(moveDateRange({ start, end }, side, date, days))).toBe(after);
});

test('a date counts once it is written out, and one that is refused goes again', async () => {
  const user = userEvent.setup();
  const changes: string[] = [];
  function Page() {
    const [range, setRange] = useState({ start: '2024-03-01', end: '2024-03-10' });
    const handleChange = (side: DateSide, date: string) => {
      changes.push(`${side} ${date}`);
      setRange(moveDateRange(range, side, date, 30));
    };
    return <DateRangeFields value={range} earliest="2024-02-01" onChange={handleChange} />;
  }
  render(<Page />);
  const [start, end] = ['Start Date', 'End Date'].map((name) =>
    screen.getByRole<HTMLInputElement>('combobox', { name }),
  ) as [HTMLInputElement, HTMLInputElement];

  await user.clear(start);
  await user.type(start, '2024-02-05{Enter}');
  // February 5 to March 10 would be 34 days, so the end comes back to March 6, 30 days after the
  // start.
  expect([start.value, end.value]).toEqual(['2024-02-05', '2024-03-06']);
  await user.clear(start);
  await user.type(start, '2024-03-12');
  await user.tab();
  // March 12 lies after the end, March 6: the owner is told, but the range stays, and the field
  // shows its start again.
  expect(start.value).toBe('2024-02-05');
  await user.clear(end);
  await user.type(end, '2024-02-04{Enter}');
  // February 4 is late enough for `earliest` but lies before the start, so the field marks it and
  // doesn't tell the owner.
  expect([end.value, end.getAttribute('aria-invalid')]).toEqual(['2024-02-04', 'true']);
  expect(changes).toEqual(['start 2024-02-05', 'start 2024-03-12']);
});
