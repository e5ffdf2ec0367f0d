import { expect, test } from 'vitest';
import { createAppStore } from '#/app/createAppStore';
import { formatMessage } from '#/i18n/formatMessage';
import type { ViewIntl } from '#/i18n/useIntl';
import { TestServer } from '#/testing/TestServer';
import { onboardActivityActions } from '../onboardActivityActions';
import type { ActivityTemplate, ScheduledTemplateEntry } from '../records';
import { dueDateLabel } from './dueDateLabel';
import { groupScheduleTemplatesByInterval } from './groupScheduleTemplatesByInterval';

const write: ViewIntl['formatMessage'] = ({ id }, values) => formatMessage({ id, values });

test.each([
  [false, 3, 1, 'No due date'],
  [true, 1, 0, 'Due in 1 day'],
  [true, 2, 1, 'Due in 2 days and 1 hour'],
  [true, 0, 5, 'Due in 5 hours'],
  [true, 0, 0, "Error, day and hour can't be equal to zero if enable due date is active"],
])('a deadline (%s) after %s days and %s hours: %s', (enabled, days, hours, label) => {
  const template = { enable_deadline: enabled, deadline_days: days, deadline_hours: hours };
  expect(dueDateLabel(template, write)).toBe(label);
});

const createTemplate = (id: number, title = `${id}`): ActivityTemplate => ({
  id,
  eid: `eid-${id}`,
  title,
  type: 'STANDARD',
});

test('activities stand together by their time, the last day also where it is stored in the old way', () => {
  const place = (days: number, type?: string, created = '2026-01-01'): ScheduledTemplateEntry => ({
    interval: { id: days, days },
    scheduleToTemplate: {
      id: 1,
      schedule: 1,
      template: 1,
      interval: days,
      sys_date_created: created,
    },
    template: createTemplate(days),
    schedule_type: type,
  });
  const list = (entries: readonly ScheduledTemplateEntry[]) =>
    groupScheduleTemplatesByInterval(entries).map(
      ({ title, activities }) => `${title}: ${activities.length}`,
    );
  expect(list([place(7), place(1), place(-1), place(-3), place(1)])).toEqual([
    '3 Days before start: 1',
    'One day before start: 1',
    'First day: 2',
    '7 Days after start: 1',
  ]);
  const off = 'offboarding';
  expect(list([place(1, off), place(1, off, '2022-08-01'), place(0, off), place(-2, off)])).toEqual(
    ['2 Days before departure day: 1', 'Day of departure: 2', 'One day after departure day: 1'],
  );
});

test('held templates keep their places, new ones come first, and a further page last', () => {
  const store = createAppStore({ APIcall: new TestServer() });
  const { loadTemplateActivityListSuccess: load, addTemplateActivityListSuccess: add } =
    onboardActivityActions;
  const readTitles = () =>
    store.getState().onboardActivity.template.items.map(({ title }) => title);
  const [a, b, newB, c] = [
    createTemplate(1, 'A'),
    createTemplate(2, 'B'),
    createTemplate(2, 'B2'),
    createTemplate(3, 'C'),
  ];
  store.dispatch(load([a, b]));
  store.dispatch(load([newB, c], true));
  expect(readTitles()).toEqual(['C', 'A', 'B2']);
  store.dispatch(add([b, createTemplate(4, 'D')], null));
  expect(readTitles()).toEqual(['C', 'A', 'B', 'D']);
  store.dispatch(load([c]));
  expect(readTitles()).toEqual(['C']);
});
