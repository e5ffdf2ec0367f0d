/*
 * Drives the calendar and the date input as a person would, by keys and clicks, and finds cells by
 * their spoken names. The handlers are mocks that never give a new value back, so `date` stays the
 * value throughout each test.
 */
import { render, screen } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { expect, test, vi } from 'vitest';
import { dayjs, type Dayjs } from '#/core/dates/dateLibrary';
import { Calendar } from './Calendar';
import type { CalendarUnit } from './calendarUnits';
import { DateInput } from './DateInput';

/**
 * A Tuesday, with a time of day, so that the tests can tell a unit's first moment from the value's
 * own time.
 */
const date = dayjs('2024-03-05T09:30');
const print = (day?: Dayjs | null) => day?.format('YYYY-MM-DD HH:mm');

test('keys walk through days, weeks, months and years, and Enter picks', async () => {
  const user = userEvent.setup();
  const handleChange = vi.fn<(value: Dayjs) => void>();
  render(<Calendar value={date} onChange={handleChange} takesFocus />);
  // Each step goes on from the day before it. PageUp goes from 2 March to 2 February, and with
  // Shift, PageDown goes a whole year ahead.
  const steps = [
    ['{ArrowRight}', 'Wednesday, March 6, 2024'],
    ['{Home}', 'Sunday, March 3, 2024'],
    ['{ArrowUp}', 'Sunday, February 25, 2024'],
    ['{End}', 'Saturday, March 2, 2024'],
    ['{PageUp}', 'Friday, February 2, 2024'],
    ['{Shift>}{PageDown}{/Shift}', 'Sunday, February 2, 2025'],
  ] as const;
  for (const [keys, name] of steps) {
    await user.keyboard(keys);
    expect(document.activeElement?.getAttribute('aria-label')).toBe(name);
  }
  await user.keyboard('{Enter}');
  expect(print(handleChange.mock.lastCall?.[0])).toBe('2025-02-02 00:00');
});

test.each<[CalendarUnit, string, string]>([
  ['week', '', '2024-03-11 00:00'],
  ['month', 'April 2024', '2024-04-01 00:00'],
  ['quarter', 'Quarter 4 of 2024', '2024-10-01 00:00'],
  ['year', '2025', '2025-01-01 00:00'],
])('a %s is picked by its name and gives its first moment', async (unit, name, start) => {
  const handleChange = vi.fn<(value: Dayjs) => void>();
  render(<Calendar unit={unit} locale="en-gb" value={date} onChange={handleChange} />);
  // The dots take any single character around the dash, since the spaces there need not be plain
  // ones. British weeks begin on Monday, here 11 March.
  const title = unit === 'week' ? /^11.–.17 March 2024$/ : name;
  await userEvent.click(screen.getByRole('button', { name: title }));
  expect(print(handleChange.mock.lastCall?.[0])).toBe(start);
});

test('the heading leads to another year, and what is blocked stays', async () => {
  const user = userEvent.setup();
  const handleChange = vi.fn<(value: Dayjs) => void>();
  const isBlocked = (day: Dayjs) => day.date() === 13;
  render(<Calendar locale="de" value={date} onChange={handleChange} isBlocked={isBlocked} />);
  const weekdays = screen.getAllByRole('columnheader').map((cell) => cell.textContent);
  expect(weekdays).toEqual(['Mo', 'Di', 'Mi', 'Do', 'Fr', 'Sa', 'So']);
  // The first two clicks go up from days to months to years, the next two come down again, and the
  // last one hits a blocked day. None of them may report a date.
  for (const name of ['März 2024', '2024', '2026', 'Februar 2026', 'Freitag, 13. Februar 2026']) {
    await user.click(screen.getByRole('button', { name }));
  }
  expect(handleChange).not.toHaveBeenCalled();
  // The blocked 13th was still reached, so two steps to the right lead to the 15th, which Space
  // picks.
  await user.keyboard('{ArrowRight}{ArrowRight} ');
  expect(print(handleChange.mock.lastCall?.[0])).toBe('2026-02-15 00:00');
});

test('a date is typed or picked; what is no date stays, marked as wrong, and changes nothing', async () => {
  const user = userEvent.setup();
  const handleChange = vi.fn<(value: Dayjs | null, text: string) => void>();
  render(<DateInput aria-label="Start" value={date} onChange={handleChange} format="DD.MM.YYYY" />);
  const input = screen.getByRole<HTMLInputElement>('combobox', { name: 'Start' });
  // The second has a year, but first of all.
  for (const text of ['x', '2027/5/1']) {
    await user.clear(input);
    await user.type(input, `${text}{Enter}`);
    // The count stays at 0 for both texts, and Enter leaves the wrong text as it was typed.
    expect([handleChange.mock.calls.length, input.value]).toEqual([0, text]);
    expect(input.getAttribute('aria-invalid')).toBe('true');
  }

  // The selection covers all of the text left over, so typing replaces it. Single digits are
  // accepted, and the handler gets them written out in the format.
  await user.type(input, '7.3.2024{Enter}', { initialSelectionStart: 0, initialSelectionEnd: 10 });
  expect(handleChange.mock.lastCall?.[1]).toBe('07.03.2024');
  expect(input.getAttribute('aria-invalid')).toBeNull();
  await user.keyboard('{ArrowDown}');
  // Waits, because the popup is loaded when it is first opened.
  await screen.findByRole('grid', { hidden: true });
  await user.keyboard('{ArrowDown}{Enter}');
  // One week after 5 March, not after the typed 7 March, because the value given to the input has
  // not changed.
  expect(handleChange.mock.lastCall?.[1]).toBe('12.03.2024');
  expect(document.activeElement).toBe(input);
  await user.clear(input);
  // Leaving the field settles the empty text, without Enter.
  await user.tab();
  expect(handleChange).toHaveBeenLastCalledWith(null, '');
});
