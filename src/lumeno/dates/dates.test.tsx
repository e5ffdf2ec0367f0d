/*
 * Types, tabs and clicks through the pickers as a user would, and checks what reaches `onChange`:
 * chiefly the text, which follows the format rather than the typing. The last call is looked at
 * each time, as one render can report several times.
 */
import { fireEvent, render, screen } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { expect, test, vi } from 'vitest';
import type { Dayjs } from '#/core/dates/dateLibrary';
import { DatePicker } from './DatePicker';
import { TimePicker } from './TimePicker';

test('the native time control is read as it writes, whatever the format', async () => {
  const handleChange = vi.fn<(time: Dayjs, text: string) => void>();
  render(<TimePicker useNativeInput format="h:mm a" aria-label="Start" onChange={handleChange} />);
  const ok = screen.getByRole<HTMLButtonElement>('button', { name: 'Ok' });
  // Nothing is chosen yet, so there is nothing that "Ok" could hand over.
  expect(ok.disabled).toBe(true);
  // Sets the value in one go, in the 24-hour form that a native control gives; "h:mm a" must not
  // affect how it is read.
  fireEvent.change(screen.getByLabelText('Start'), { target: { value: '14:05' } });
  await userEvent.click(ok);
  const [time, text] = handleChange.mock.lastCall!;
  expect([time.hour(), time.minute(), text]).toEqual([14, 5, '14:05']);
});

test('a time is typed, or picked from columns', async () => {
  const user = userEvent.setup();
  const handleChange = vi.fn<(time: Dayjs, text: string) => void>();
  render(<TimePicker format="h:mm a" onChange={handleChange} />);
  const input = screen.getByRole('combobox', { name: 'Time' });
  await user.type(input, '2:05 pm{Enter}');
  expect(handleChange.mock.lastCall?.[1]).toBe('2:05 pm');
  await user.clear(input);
  await user.type(input, '2:10 pm');
  // Leaving the input settles the text just as Enter does.
  await user.tab();
  expect(handleChange.mock.lastCall?.[1]).toBe('2:10 pm');

  await user.click(input);
  // The columns load on first opening, hence the wait. The time is 2:10 pm, so the text "3"
  // belongs to hour 15.
  await user.selectOptions(await screen.findByRole('listbox', { name: 'Hour', hidden: true }), '3');
  // Moves 15:10 to the morning: 15 % 12 + 0 is 3, and the minutes stay.
  await user.selectOptions(
    screen.getByRole('listbox', { name: 'Morning or afternoon', hidden: true }),
    'AM',
  );
  await user.click(screen.getByRole('button', { name: 'Ok', hidden: true }));
  // One call each for Enter, Tab and "Ok"; emptying the input and choosing in the columns reported
  // nothing.
  expect(handleChange).toHaveBeenCalledTimes(3);
  expect(handleChange.mock.lastCall?.[1]).toBe('3:10 am');
});

// Texts with a half of the day are understood under both formats, and 12 is the special case:
// "12:15 am" is hour 0, "12 pm" is hour 12. A bare "14" has no half, so it is read by the format
// itself, with the minutes left out.
test.each([
  ['H:mm', '2pm', '14:00'],
  ['H:mm', '2:30 p.m.', '14:30'],
  ['H:mm', '12:15 am', '0:15'],
  ['H:mm', '14', '14:00'],
  ['h:mm a', '2 PM', '2:00 pm'],
  ['h:mm a', '12 pm', '12:00 pm'],
])('written as %s, "%s" is taken for %s', async (format, typed, expected) => {
  const handleChange = vi.fn<(time: Dayjs, text: string) => void>();
  render(<TimePicker format={format} onChange={handleChange} />);
  await userEvent.type(screen.getByRole('combobox', { name: 'Time' }), `${typed}{Enter}`);
  expect(handleChange.mock.lastCall?.[1]).toBe(expected);
});

test("a date picker tells its language's own format with each date", async () => {
  const user = userEvent.setup();
  const handleChange = vi.fn<(date: Dayjs | null, text: string, format?: string) => void>();
  const { rerender } = render(<DatePicker lang="de" format="YYYY" onChange={handleChange} />);
  await user.type(screen.getByRole('combobox', { name: 'Date' }), '2027{Enter}');
  // The text follows the given `format`, while the last argument still names the format of the
  // language.
  expect(handleChange.mock.lastCall?.slice(1)).toEqual(['2027', 'D.M.YYYY']);
  // With neither `lang` nor `format`, both fall back to "YYYY-MM-DD".
  rerender(<DatePicker onChange={handleChange} />);
  await user.type(screen.getByRole('combobox', { name: 'Date' }), '2027-03-31{Enter}');
  expect(handleChange.mock.lastCall?.slice(1)).toEqual(['2027-03-31', 'YYYY-MM-DD']);
});
