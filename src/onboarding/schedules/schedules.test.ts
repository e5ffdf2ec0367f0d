import { expect, test, vi } from 'vitest';
import { createAppStore } from '#/app/createAppStore';
import { readCreated } from '#/backend/http/partlyCreated';
import { formActions } from '#/core/forms/formActions';
import { SlowServer } from '#/testing/SlowServer';
import { TestServer, type TestAnswer } from '#/testing/TestServer';
import { onboardActivityActions } from '../onboardActivityActions';
import { placementThunks } from '../placementCommands';
import type { ActivitySchedule, RecipientGroup, ScheduledTemplateEntry } from '../records';
import { scheduleThunks } from '../scheduleCommands';
import { toScheduleForm } from '../scheduleForm';
import { genScheduleFormName } from '../scheduleFormName';
import { checkTiming, toTimingForm } from './timingForm';

const TODO = '/todo/v0.1';
const { saveSchedule, loadOneScheduleActivity } = scheduleThunks;

const createGroup = (id: number, locations: readonly number[]): RecipientGroup => ({
  id,
  url: `${TODO}/schedule_group/${id}/`,
  todo_schedule: 5,
  departments: [],
  locations,
  job_roles: [],
  include_remote: false,
});
const BERLIN = createGroup(1, [10]);
const LISBON = createGroup(2, [20]);
const SCHEDULE: ActivitySchedule = {
  id: 5,
  name: 'First weeks',
  description: 'For two offices',
  status: 'DRAFT',
  groups: [BERLIN, LISBON],
};

function createEntry(template: number, schedule: number | string): ScheduledTemplateEntry {
  return {
    interval: { id: 40, days: 1 },
    template: { id: template, eid: String(template), title: `Template ${template}`, type: '' },
    scheduleToTemplate: { id: template, schedule, template, interval: 40 },
  };
}

/** The schedule is open in its form. */
function open(answers: Record<string, TestAnswer> = {}, isCopy = false) {
  const server = new TestServer(answers);
  const store = createAppStore({ APIcall: server });
  const form = genScheduleFormName(5);
  store.dispatch(onboardActivityActions.loadScheduleActivityListSuccess([SCHEDULE], 1));
  store.dispatch(formActions.initialize(form, { ...toScheduleForm(SCHEDULE, isCopy) }));
  return {
    ...store,
    change: (field: string, value: unknown) =>
      store.dispatch(formActions.change(form, field, value)),
    readActivities: () => store.getState().onboardActivity.schedule.templateSelected,
    readForm: () => store.getState().form[form],
    takeChanges: () =>
      server.requests
        .splice(0)
        .filter(({ method }) => method !== 'GET')
        .map(({ method, path }) => `${method} ${path.replace(TODO, '')}`),
  };
}

test('saving stores what somebody has changed, and nothing that others have done since', async () => {
  const mistaken = createGroup(3, []);
  const renamed = {
    ...SCHEDULE,
    name: 'Renamed by a colleague',
    groups: [BERLIN, LISBON, mistaken],
  };
  let isRefused = true;
  const { dispatch, change, readForm, takeChanges } = open({
    [`PATCH ${TODO}/schedule/5/`]: ({ data }) => {
      expect(data).not.toHaveProperty('name');
      return renamed;
    },
    [`PATCH ${TODO}/schedule_group/1/`]: ({ data }) => {
      expect(data).toEqual({ include_remote: true });
      return { ...BERLIN, ...(data as object) };
    },
    [`POST ${TODO}/schedule/5/groups/`]: ({ data }) =>
      isRefused ? 500 : { ...(data as object), ...createGroup(4, [30]) },
    [`DELETE ${TODO}/schedule_group/2/`]: {},
  });
  await dispatch(saveSchedule(5));
  expect(takeChanges()).toEqual(['PATCH /schedule/5/']);

  // One group changes, one goes, and one is new, which the server refuses at first.
  const remote = { ...BERLIN, include_remote: true };
  const fresh = { locations: [30], include_remote: false };
  change('groups', [remote, fresh]);
  await expect(dispatch(saveSchedule(5))).rejects.toMatchObject({ status: 500 });
  expect(takeChanges().slice(1)).toEqual(['PATCH /schedule_group/1/', 'POST /schedule/5/groups/']);
  expect(readForm()?.values['groups']).toEqual([remote, fresh]);

  isRefused = false;
  await dispatch(saveSchedule(5));
  expect(takeChanges()).toContain('DELETE /schedule_group/2/');
  expect(readForm()?.values).toEqual(readForm()?.initialValues);
  expect(readForm()?.values).toMatchObject({
    name: 'Renamed by a colleague',
    groups: [remote, createGroup(4, [30])],
  });
});

test('a copy takes the activities of its original, leaves that alone, and is made once', async () => {
  const places: unknown[] = [];
  let isRefused = true;
  const { dispatch, takeChanges } = open(
    {
      [`POST ${TODO}/schedule/`]: ({ data }) => ({ ...(data as object), id: 6 }),
      [`PATCH ${TODO}/schedule/6/`]: ({ data }) => ({ ...(data as object), id: 6 }),
      [`GET ${TODO}/schedule_to_template/`]: () => ({ count: places.length, results: places }),
      [`POST ${TODO}/schedule_to_template/`]: ({ data }) => {
        if (isRefused && places.length === 1) return 500;
        places.push(data);
        return { id: 90, ...(data as object) };
      },
    },
    true,
  );
  // A late answer has brought one of another schedule.
  const entries = [createEntry(1, 5), createEntry(2, 5), createEntry(3, 8)];
  dispatch(onboardActivityActions.loadTemplateInterval(entries));
  const failure: unknown = await dispatch(saveSchedule('copy', 5)).catch((error: unknown) => error);
  const begun = readCreated<ActivitySchedule>(failure);
  expect(begun).toMatchObject({ id: 6, name: 'First weeks (COPY)' });
  isRefused = false;
  await expect(dispatch(saveSchedule('copy', 5, begun))).resolves.toBe(6);
  expect(takeChanges().filter((change) => change === 'POST /schedule/')).toHaveLength(1);
  expect(places).toEqual([
    { interval: 40, schedule: 6, template: 1 },
    { interval: 40, schedule: 6, template: 2 },
  ]);
});

test('a schedule never shows the activities of the one that was open before', async () => {
  const { dispatch, readActivities } = open({ [`GET ${TODO}/schedule_to_template/`]: 500 });
  dispatch(onboardActivityActions.loadTemplateInterval([createEntry(3, 8)]));
  await expect(dispatch(loadOneScheduleActivity(5))).rejects.toMatchObject({ status: 500 });
  expect(readActivities()).toEqual([]);
});

test('a schedule whose answer comes when people have gone back to the list stands there once', async () => {
  const server = new SlowServer({
    [`GET ${TODO}/schedule/`]: { count: 1, next: null, previous: null, results: [SCHEDULE] },
    [`GET ${TODO}/schedule/5/`]: SCHEDULE,
  });
  const store = createAppStore({ APIcall: server });
  server.isSlow = true;
  const opening = store.dispatch(loadOneScheduleActivity(5));
  await vi.waitFor(() => expect(server.held).toHaveLength(1));
  server.isSlow = false;
  await store.dispatch(scheduleThunks.loadScheduleActivityList());
  server.held[0]?.();
  await expect(opening).resolves.toBe('dropped');
  expect(store.getState().onboardActivity.schedule).toMatchObject({ count: 1, list: [SCHEDULE] });
});

test('an activity that a colleague has deleted goes from the page, and one that is refused stays', async () => {
  const { dispatch, readActivities } = open({
    [`DELETE ${TODO}/schedule_to_template/1/`]: 404,
    [`DELETE ${TODO}/schedule_to_template/2/`]: 500,
  });
  const refused = createEntry(2, 5);
  dispatch(onboardActivityActions.loadTemplateInterval([createEntry(1, 5), refused]));
  await dispatch(placementThunks.deleteOneTemplateSelected(40, 1));
  await expect(dispatch(placementThunks.deleteOneTemplateSelected(40, 2))).rejects.toBeDefined();
  expect(readActivities()).toEqual([refused]);
});

test.each([
  ['day_after', '7', {}],
  ['day_after', '0', { day_after: 'Should be superior to 0' }],
  ['day_before', '-2', { day_before: 'Should be superior to 0' }],
  ['day_before', 'abc', { day_before: 'Should be number' }],
  ['day_before', '1.5', { day_before: 'Should be number' }],
  ['day_after', ' ', { day_after: true }],
])('%s "%s" is checked', (timing, typed, errors) => {
  const values = { ...toTimingForm(), [`${timing}_selected`]: true, [timing]: typed };
  expect(checkTiming(values)).toEqual(errors);
});
