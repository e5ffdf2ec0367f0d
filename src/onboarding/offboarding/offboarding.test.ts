import { expect, test } from 'vitest';
import { createAppStore } from '#/app/createAppStore';
import { formActions } from '#/core/forms/formActions';
import { TestServer, type TestAnswer } from '#/testing/TestServer';
import type { ActivityTemplate, ScheduledTemplateEntry } from '../records';
import { checkDepartureTiming, NO_TIMING, readDays } from './departureTiming';
import { offboardingPlacementThunks } from './offboardingPlacementCommands';
import { genOffboardingFormName, toOffboardingForm } from './offboardingSchedule';
import { offboardingScheduleThunks } from './offboardingScheduleCommands';

const TODO = '/todo/v0.1';

function open(answers: Record<string, TestAnswer> = {}) {
  const server = new TestServer(answers);
  const { dispatch } = createAppStore({ APIcall: server });
  const listChanges = () => server.requests.filter(({ method }) => method !== 'GET');
  return { server, dispatch, listChanges };
}

test.each([
  ['days_before_departure_day', '3', -3],
  ['days_before_departure_day', '', 0],
  ['days_after_departure_day', ' 07 ', 7],
  ['days_after_departure_day', '-5', undefined],
  ['days_after_departure_day', '1.5', undefined],
  ['days_before_departure_day', 'abc', undefined],
] as const)('%s "%s" lies %s days from the last day', (timing, typed, days) => {
  const values = { ...NO_TIMING, [`${timing}_selected`]: true, [timing]: typed };
  const isValid = Object.keys(checkDepartureTiming(values)).length === 0;
  expect(isValid ? readDays(values) : undefined).toBe(days);
});

test('an activity finds its day, stands there once, and keeps its link when it moves', async () => {
  const { createActivityInterval, updateActivityInterval } = offboardingPlacementThunks;
  const template = { id: 9, eid: 'nine', title: 'Return your badge' } as ActivityTemplate;
  const { dispatch, listChanges } = open({
    [`GET ${TODO}/schedule_interval/`]: ({ query }) => {
      const isKnown = JSON.stringify(query).includes('days__EQ=-3');
      return { count: 1, results: isKnown ? [{ id: 40, days: -3 }] : [] };
    },
    [`POST ${TODO}/schedule_interval/`]: { id: 41, days: 0 },
    [`POST ${TODO}/schedule_to_template/`]: { id: 70, interval: 40 },
    [`PATCH ${TODO}/schedule_to_template/70/`]: { id: 70, interval: 41 },
  });
  const place = { template, days: -3, scheduleID: 5, entries: [] };
  // Nothing of a copy is stored before the copy itself.
  const local = await dispatch(createActivityInterval({ ...place, scheduleID: undefined }));
  expect(local).toMatchObject({ interval: { id: 40 }, scheduleToTemplate: { id: 'new_1' } });
  expect(listChanges()).toEqual([]);

  const entry = (await dispatch(createActivityInterval(place))) as ScheduledTemplateEntry;
  const entries = [entry];
  expect(listChanges()).toMatchObject([{ data: { interval: 40, schedule: 5, template: 9 } }]);
  const again = await dispatch(updateActivityInterval({ ...place, entries, moved: entry }));
  expect(again).toEqual({ alreadyExist: true });
  expect(listChanges()).toHaveLength(1);

  const moved = await dispatch(
    updateActivityInterval({ ...place, days: 0, entries, moved: entry }),
  );
  expect(moved).toMatchObject({ interval: { id: 41 }, schedule_type: 'offboarding', template });
  expect(listChanges().slice(1)).toMatchObject([
    { method: 'POST', data: { days: 0, name: 0 } },
    { method: 'PATCH', data: { interval: 41, schedule: 5, template: 9 } },
  ]);
});

test('a saved draft keeps what a colleague has changed or published meanwhile', async () => {
  const opened = { id: 5, name: 'Farewell', description: 'Cake', status: 'DRAFT', mentor: 1 };
  const newest = { ...opened, name: 'A good farewell', status: 'PUBLISHED', mentor: 2 };
  const { dispatch, listChanges } = open({ [`GET ${TODO}/schedule/5/`]: newest });
  const form = genOffboardingFormName(5);
  dispatch(formActions.initialize(form, { ...toOffboardingForm(opened) }));
  dispatch(formActions.change(form, 'schedule_activity_description', 'Soup'));
  dispatch(formActions.change(form, 'administrativeRecipients.hr_contact', 7));
  const { saveDraft } = offboardingScheduleThunks;
  await dispatch(saveDraft(5, false, { keepsStatus: true }));
  const { id: _id, ...stored } = newest;
  expect(listChanges()).toMatchObject([
    { method: 'PUT', data: { ...stored, description: 'Soup', hr_contact: 7 } },
  ]);
});

test('what people search for never becomes another condition', async () => {
  const { dispatch, server } = open();
  await dispatch(
    offboardingScheduleThunks.loadOffboardingSchedules({ limit: 10, searchTerm: 'R&D 100%' }),
  );
  expect(server.requests[0]?.query).toMatchObject({
    qvr_filters: 'schedule_type__EQ=offboarding&name__IC=R%26D%20100%25',
  });
});
