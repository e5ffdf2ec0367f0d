/*
 * Draws the date and hour picker inside a form with a store and checks what ends up in the store
 * as well as what the screen shows. `renderField` sets up the form and hands back the steps that
 * the tests share: open the calendar, click a button by its name, read the stored value. The clock
 * is set to the same afternoon before each test, since today and the hours left in it decide what
 * can be picked.
 */
import { screen, waitFor } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { dayjs } from '#/core/dates/dateLibrary';
import { renderWithStore } from '#/testing/renderWithStore';
import { ErrorForm } from '#/ui/fields/ErrorForm';
import { DateHourPickerField } from './DateHourPickerField';
import type { DateHourPickerProps } from './DateHourPicker';

beforeEach(() => {
  // Only `Date` is faked: `waitFor` and user-event wait on timers, which have to keep running.
  // Months count from 0, so this is March 15, 14:20 local time.
  vi.useFakeTimers({ toFake: ['Date'], now: new Date(2024, 2, 15, 14, 20) });
});
afterEach(() => {
  vi.useRealTimers();
});

function renderField(start: string | undefined, props: Partial<DateHourPickerProps> = {}) {
  const { store } = renderWithStore(
    <ErrorForm form="F" initialValues={{ start }}>
      <DateHourPickerField {...props} name="start" label="Start" />
    </ErrorForm>,
  );
  const user = userEvent.setup();
  return {
    user,
    getStored: () => store.getState().form.F?.values.start,
    openCalendar: async () => {
      await user.click(screen.getByLabelText('Start'));
      return screen.findByRole('dialog');
    },
    pickDay: (name: string) => user.click(screen.getByRole('button', { name })),
  };
}

const getPicked = () => document.querySelector('[aria-selected="true"]')?.textContent;
/**
 * Local time with its offset, so that expectations hold in whatever time zone the tests run.
 */
const write = (day: string) => dayjs(day).format();

test.each([
  ['an empty field begins with today', undefined, '03-15-2024', write('2024-03-15')],
  ['a stored day stays that day', '2024-03-05T00:00-11:00', '03-05-2024', '2024-03-05T00:00-11:00'],
])('%s', (_name, start, shown, stored) => {
  const { getStored } = renderField(start);
  expect(screen.getByLabelText<HTMLInputElement>('Start').value).toBe(shown);
  expect(getStored()).toBe(stored);
});

test('a picked day counts only with "Select"', async () => {
  const handleClose = vi.fn<() => void>();
  const { user, getStored, openCalendar, pickDay } = renderField('2024-03-05T09:00', {
    onClose: handleClose,
  });
  const dialog = await openCalendar();
  await pickDay('Thursday, March 7, 2024');
  await user.click(screen.getByRole('button', { name: 'Close' }));
  // The closed dialog has to be gone before the next opening, or `findByRole` could still meet the
  // old one.
  await waitFor(() => expect(dialog.isConnected).toBe(false));
  expect(getStored()).toBe('2024-03-05T09:00');

  await openCalendar();
  expect(getPicked()).toBe('5');
  await pickDay('Thursday, March 7, 2024');
  await pickDay('Select');
  // The calendar gives only the day; the hour, 09:00, comes from the value stored before.
  expect(getStored()).toBe(write('2024-03-07T09:00'));
  expect(handleClose).toHaveBeenCalledTimes(2);
});

// The bound here is the stored March 5, not today: the 4th can't be picked, while the 6th can,
// although today is the 15th.
test('without past days those before the stored date are blocked, those up to today are not', async () => {
  const { getStored, openCalendar, pickDay } = renderField('2024-03-05', { enablePastDate: false });
  await openCalendar();
  await pickDay('Monday, March 4, 2024');
  expect(getPicked()).toBe('5');
  await pickDay('Wednesday, March 6, 2024');
  await pickDay('Select');
  expect(getStored()).toBe(write('2024-03-06T00:00'));
});

test('an owner who refuses the day keeps the calendar open', async () => {
  // The empty answer refuses, the second one accepts. No day is picked in between, so the choice
  // has to outlive the refusal.
  const answers = ['', 'moved'];
  const { getStored, openCalendar, pickDay } = renderField('2024-03-05', {
    changebackValue: true,
    setStartingDate: (_date, onAnswer) => onAnswer(answers.shift()),
  });
  const dialog = await openCalendar();
  await pickDay('Wednesday, March 6, 2024');
  await pickDay('Select');
  expect(getStored()).toBe('2024-03-05');
  await pickDay('Select');
  expect(getStored()).toBe(write('2024-03-06T00:00'));
  await waitFor(() => expect(dialog.isConnected).toBe(false));
});

test('of today only the hours to come are offered', async () => {
  const { user, getStored } = renderField(undefined, { hours: true });
  await user.click(screen.getByRole('combobox', { name: 'Time' }));
  const options = screen.getAllByRole('option', { hidden: true });
  const names = options
    .filter((option) => !option.ariaDisabled)
    .map((option) => option.textContent);
  // At 14:20 the hours from 15 to 23 are left, which makes 9. `\s` also matches the narrow
  // no-break space that some versions of Intl put before PM.
  expect([names.length, names[0]]).toEqual([9, expect.stringMatching(/^3\sPM$/)]);
  await user.keyboard('{Enter}');
  expect(getStored()).toBe(write('2024-03-15T15:00'));
});
