/*
 * Checks the plain functions behind the announcement form, without drawing anything: the question
 * put before publishing, the record read from a link, and the rules of a schedule. The last two go
 * through toAnnouncementForm, so they also pin how a record becomes form values.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { toAnnouncementForm } from '../announcementForm';
import { askAboutRecipients } from './steps/askAboutRecipients';
import { findProblems, readSwitches } from './findProblems';
import { readNewAnnouncement } from './readNewAnnouncement';

afterEach(() => void vi.useRealTimers());

// Rows two and three differ only in time_limit, 61 against 62, and hold the point at which the
// other message is chosen. A group of nobody raises no question, so both its id and its time are
// undefined.
test.each([
  [{ user_count: 0 }, undefined, undefined],
  [{ user_count: 120, time_limit: 61 }, 'announcement_send_x_users', 2],
  [{ user_count: 120, time_limit: 62 }, 'announcement_send_active_users_x_time', 2],
  [{ user_count: 100, real_members: 130 }, 'announcement_send_active_inactive_users', 0],
])('people are told whom %o reaches, and whether it takes long', (group, text, time) => {
  const question = askAboutRecipients('publish', [group], {});
  expect(question?.id).toBe(text && `message.${text}`);
  expect(question?.values.time).toBe(time);
});

test('a link begins an announcement with a button, or a survey with an answer', () => {
  const button = { buttonText: 'Menu', buttonUrl: 'https://lunch.example' };
  expect(toAnnouncementForm(readNewAnnouncement({ subject: 'Lunch', ...button }))).toMatchObject({
    type: 'GENERAL',
    subject: 'Lunch',
    action: [{ type: 'URL', button_text: 'Menu', action_url: 'https://lunch.example' }],
  });
  // The lower-case type has to be recognised, and buttonType=URL must not survive in a survey,
  // where the button becomes a GOOD_BAD answer under actions.
  const survey = readNewAnnouncement({ type: 'survey', buttonType: 'URL', ...button });
  expect(toAnnouncementForm(survey)).toMatchObject({
    type: 'SURVEY',
    actions: [{ button_type: 'GOOD_BAD', button_text: 'Menu', is_button_positive: true }],
  });
});

test('a schedule has to begin after now, end after that, and name its days', () => {
  // Months count from 0, so this is 1 March, half a minute past 12:00. That makes 12:00 already
  // past and 12:01 the first minute still ahead.
  vi.useFakeTimers({ now: new Date(2027, 2, 1, 12, 0, 30) });
  const empty = toAnnouncementForm({ subject: 'Lunch' });
  // Gives the names of the fields with a problem, in the order in which findProblems lists them,
  // whether the problem is true or a message.
  const check = (schedule: Partial<typeof empty.schedule>, isRecurring = false) => {
    const values = { ...empty, schedule: { ...empty.schedule, ...schedule } };
    const switches = { ...readSwitches(empty), isScheduled: true, isRecurring };
    const found = findProblems(values, switches).schedule as Record<string, unknown>;
    return Object.keys(found).filter((field) => found[field]);
  };
  const start = { start_date: '2027-03-01', start_time: '12:01' };
  expect(check({})).toEqual(['start_time']);
  expect(check(start)).toEqual([]);
  expect(check({ ...start, start_time: '12:00' })).toEqual(['start_time']);
  expect(check({ ...start, end_date: '2027-03-01', end_time: '11:00' })).toEqual(['end_time']);
  expect(check(start, true)).toEqual(['end_time', 'recurrence']);
});
