import { afterEach, describe, expect, it, test } from 'vitest';
import { createAppStore } from '#/app/createAppStore';
import { formActions } from '#/core/forms/formActions';
import { getFormValues } from '#/core/forms/formSelectors';
import { SlowServer } from '#/testing/SlowServer';
import { TestServer, type TestAnswer } from '#/testing/TestServer';
import { announcementActions } from './announcementActions';
import { writeAnnouncementChanges } from './announcementBody';
import { announcementThunks } from './announcementCommands';
import { genAnnouncementFormName, toAnnouncementForm } from './announcementForm';
import { areAllCounted, countRecipients } from './announcementSelectors';
import { changeGroup, isCountMissing } from './audience/changeGroup';
import { chooseDimension, createGroup } from './audience/groupChoices';
import type { Announcement, AnnouncementGroup, AnnouncementId } from './records';

const LIST = '/notification/v0.1/notification/';
const EVERYBODY = { department: null, job_role: null, location: null };

const group = (id: number, fields: Partial<AnnouncementGroup> = {}): AnnouncementGroup => ({
  id,
  url: `https://acme.example/api/groups/${id}/`,
  notification: 42,
  ...EVERYBODY,
  ...fields,
});

const DRAFT: Announcement = {
  id: 42,
  type: 'GENERAL',
  status: 'DRAFT',
  subject: 'Lift out of order',
  body: 'Please use the stairs.',
  category: 'Repair or Maintenance',
  groups: [group(1, { location: 5 }), group(2)],
};

/** A store in which somebody has the announcement's form open. */
function open(record: Partial<Announcement>, server: TestServer) {
  const store = createAppStore({ APIcall: server });
  const id: AnnouncementId = record.id ?? 'new';
  if (record.id) {
    store.dispatch(announcementActions.loadOneAnnouncementSuccess(record as Announcement));
  }
  const form = genAnnouncementFormName(id);
  store.dispatch(formActions.initialize(form, { ...toAnnouncementForm(record) }));
  const type = (field: string, value: unknown) =>
    store.dispatch(formActions.change(form, field, value));
  const sent = () =>
    server.requests
      .filter(({ method }) => method !== 'GET')
      .map(({ method, path }) => `${method} ${path.replace(LIST, '')}`);
  return { store, type, sent, values: () => getFormValues(store.getState(), form) };
}

const saved = (changes: Partial<Announcement> = {}): Record<string, TestAnswer> => ({
  [`PATCH ${LIST}42/`]: { ...DRAFT, ...changes },
  [`GET ${LIST}42/`]: { ...DRAFT, ...changes, status: 'PUBLISHED' },
});

test('people of every job role can be addressed, however many pages the roles take', async () => {
  const roles = '/qvruser/v0.1/job_role/';
  const server = new TestServer({
    [`GET ${roles}`]: { results: [{ id: 1, name: 'Joiner' }], next: '?offset=1' },
    [`GET ${roles}?offset=1`]: { results: [{ id: 2, name: 'Painter' }], next: null },
  });
  const store = createAppStore({ APIcall: server });
  expect(await store.dispatch(announcementThunks.loadJobRoles())).toBe(true);
  const names = store.getState().announcement.jobRoles?.map(({ text }) => text);
  expect(names).toEqual(['None', 'Joiner', 'Painter']);
});

test('what has left a status leaves no gap in its list, and no wrong count', async () => {
  const size = 2;
  let drafts = [1, 2, 3, 4, 5, 6, 7, 8].map((id) => ({ id, status: 'DRAFT' }));
  const page = (offset: number) => () => ({
    count: drafts.length,
    next: offset + size < drafts.length ? `${LIST}?offset=${offset + size}` : null,
    results: drafts.slice(offset, offset + size),
  });
  const server = new TestServer({
    [`GET ${LIST}`]: page(0),
    [`GET ${LIST}?offset=2`]: page(2),
    [`GET ${LIST}?offset=4`]: page(4),
    [`GET ${LIST}?offset=6`]: page(6),
  });
  const store = createAppStore({ APIcall: server });
  const loadMore = () => store.dispatch(announcementThunks.loadAnnouncementsByStatus('DRAFT'));
  const ids = () => store.getState().announcement.announcements.map(({ id }) => id);
  await loadMore();
  await loadMore();
  expect(ids()).toEqual([1, 2, 3, 4]);
  drafts = drafts.slice(1);
  await store.dispatch(announcementThunks.deleteAnnouncement(1));
  await loadMore();
  expect(ids()).toEqual([2, 3, 4, 5]);
  const load = loadMore();
  drafts = drafts.slice(1);
  store.dispatch(announcementActions.deleteAnnouncementSuccess(2));
  await load;
  expect(ids()).toEqual([3, 4, 5, 7, 8]);
  await loadMore();
  expect(ids()).toEqual([3, 4, 5, 7, 8, 6]);
  // There is nothing more, also for who comes back to the list.
  for (const _visit of [1, 2]) {
    await loadMore();
    expect(store.getState().announcement.pagination.DRAFT?.next).toBeNull();
  }

  store.dispatch(announcementActions.loadOneAnnouncementSuccess({ ...DRAFT, status: 'PUBLISHED' }));
  store.dispatch(announcementActions.loadAnnouncementsSuccess([], 'PUBLISHED', {}, 8));
  store.dispatch(announcementActions.loadAnnouncementsSuccess([], 'UPDATED', {}, 0));
  store.dispatch(announcementActions.loadOneAnnouncementSuccess({ ...DRAFT, status: 'UPDATED' }));
  store.dispatch(announcementActions.saveStatusSuccess(42, 'RESOLVED', 'UPDATED'));
  const { PUBLISHED = 0, UPDATED = 0 } = store.getState().announcement.countByStatus;
  expect(PUBLISHED + UPDATED).toBe(7);
});

describe('saving', () => {
  test('a double press on Publish makes one announcement, and typing goes on in its own form', async () => {
    const server = new SlowServer({ [`POST ${LIST}`]: { ...DRAFT, subject: 'Hello' } });
    const { store, type, sent } = open({}, server);
    type('subject', 'Hello');
    server.isSlow = true;
    const presses = [1, 2].map(() =>
      store.dispatch(announcementThunks.saveAnnouncement('new', 'PUBLISHED')),
    );
    await expect.poll(() => server.held.length).toBe(1);
    type('body', 'typed meanwhile');
    server.isSlow = false;
    server.held[0]?.();
    expect(await Promise.all(presses)).toEqual([{ id: 42, isComplete: true }, null]);
    expect(await store.dispatch(announcementThunks.saveAnnouncement('new', 'PUBLISHED'))).toBe(
      null,
    );
    expect(sent()).toEqual(['POST ', 'POST 42/change_status/']);
    expect(getFormValues(store.getState(), genAnnouncementFormName(42))).toMatchObject({
      subject: 'Hello',
      body: 'typed meanwhile',
    });
  });

  test('only what was changed is sent, and groups that a colleague has added stay', async () => {
    const server = new TestServer(saved({ groups: [...(DRAFT.groups ?? []), group(3)] }));
    const { store, type, sent } = open(DRAFT, server);
    type('subject', 'Lift works again');
    type('groups', [DRAFT.groups?.[0]]);
    await store.dispatch(announcementThunks.saveAnnouncement(42, 'DRAFT'));
    expect(server.requests[0]?.data).toEqual({
      subject: 'Lift works again',
      groups: [DRAFT.groups?.[0]],
      status: 'DRAFT',
    });
    expect(sent()).toEqual([
      'PATCH 42/',
      expect.stringMatching(/^DELETE .*groups\/2\/$/),
      'POST 42/change_status/',
    ]);
  });

  test('a group that could not be stored is neither lost nor doubled, and nothing is published', async () => {
    const answers = [500, group(9, { location: 8 }), group(10, { location: 7 })];
    const server = new TestServer({
      ...saved(),
      [`POST ${LIST}42/groups/`]: () => answers.shift() ?? 500,
    });
    const { store, type, sent, values } = open(DRAFT, server);
    const added = [7, 8].map((location) => ({
      ...EVERYBODY,
      id: 'tmp',
      notification: 42,
      location,
    }));
    type('groups', [...(DRAFT.groups ?? []), ...added]);
    const save = () => store.dispatch(announcementThunks.saveAnnouncement(42, 'PUBLISHED'));
    expect(await save()).toEqual({ id: 42, isComplete: false });
    expect(values()).toMatchObject({ groups: [{ id: 1 }, { id: 2 }, { id: 'tmp' }, { id: 9 }] });
    expect(sent()).not.toContain('POST 42/change_status/');
    expect(store.getState().announcement.announcements).toMatchObject([{ status: 'DRAFT' }]);
    expect(await save()).toEqual({ id: 42, isComplete: true });
    expect(sent().filter((call) => call === 'POST 42/groups/')).toHaveLength(3);
  });

  const BERLIN = group(1, { location: 5 });
  const LISBON = group(2, { location: 6 });
  const channels = [{ id: 'c1', name: 'general' }];

  it.each<[string, Partial<Announcement>]>([
    ['all places', { groups: [BERLIN, group(2)] }],
    ['one more group', { groups: [BERLIN, LISBON, group(3, { location: 7 })] }],
    ['one group less', { groups: [BERLIN] }],
    ['a channel', { bot_channels_list: { bot_channels_dict: [{ id: 'w', name: 'W', channels }] } }],
  ])('a colleague chose %s: it is shown before it is published', async (_name, changes) => {
    const known = { ...DRAFT, groups: [BERLIN, LISBON] };
    const stored = { ...known, ...changes };
    const server = new TestServer({ [`PATCH ${LIST}42/`]: stored, [`GET ${LIST}42/`]: stored });
    const { store, sent, values } = open(known, server);
    const publish = () => store.dispatch(announcementThunks.saveAnnouncement(42, 'PUBLISHED'));
    expect(await publish()).toEqual({ id: 42, isComplete: false, hasOtherAudience: true });
    expect(sent()).toEqual(['PATCH 42/']);
    expect(values()).toEqual(toAnnouncementForm(stored));
    expect(await publish()).toEqual({ id: 42, isComplete: true });
  });

  test('what is out already is not published again, whoever did it', async () => {
    const out = { ...DRAFT, status: 'PUBLISHED' };
    const server = new TestServer({
      ...saved(),
      [`POST ${LIST}`]: DRAFT,
      [`POST ${LIST}42/change_status/`]: 500,
    });
    const { store } = open({}, server);
    // Only the answer got lost.
    const published = store.dispatch(announcementThunks.saveAnnouncement('new', 'PUBLISHED'));
    expect(await published).toEqual({ id: 42, isComplete: true });

    const late = open(DRAFT, new TestServer({ [`PATCH ${LIST}42/`]: out }));
    late.type('groups', [group(7, { location: 8 })]);
    await late.store.dispatch(announcementThunks.saveAnnouncement(42, 'PUBLISHED'));
    expect(late.sent()).toEqual(['PATCH 42/']);
    expect(late.store.getState().announcement.announcements).toMatchObject([out]);
  });

  it.each<[string, Partial<AnnouncementGroup>, boolean]>([
    ['all places, departments and roles', EVERYBODY, true],
    ['a saved group', { adhoc_group: 4 }, true],
    ['one place that is still to be chosen', { department: null, job_role: null }, false],
    ['a saved group that was taken out again', { adhoc_group: null }, false],
  ])('a group for %s', async (_name, dimensions, isSent) => {
    const server = new TestServer({ [`POST ${LIST}`]: DRAFT });
    const { store, type } = open({}, server);
    type('groups', [{ id: 'tmp', ...dimensions }]);
    await store.dispatch(announcementThunks.saveAnnouncement('new', 'PUBLISHED'));
    expect(server.requests[0]?.data).toMatchObject({
      groups: isSent ? [{ id: 'tmp', ...dimensions }] : [],
    });
  });

  test('nothing is saved while the groups are unknown, or when a list was all that came', async () => {
    const server = new TestServer();
    const { store } = open(DRAFT, server);
    const { groups: _, ...listed } = { ...DRAFT, id: 43 };
    store.dispatch(announcementActions.loadAnnouncementsSuccess([listed], 'DRAFT', {}, 1));
    store.dispatch(formActions.initialize(genAnnouncementFormName(43), {}));
    expect(await store.dispatch(announcementThunks.saveAnnouncement(43, 'RESOLVED'))).toBe(null);
    expect(server.requests).toEqual([]);
  });
});

test('an announcement for channels alone, which has no groups, is resolved by the second try', async () => {
  const { groups: _, ...record } = DRAFT;
  const answers = [500, {}];
  const server = new TestServer({
    [`GET ${LIST}42/`]: record,
    [`PATCH ${LIST}42/`]: record,
    [`POST ${LIST}42/change_status/`]: () => answers.shift()!,
  });
  const { store } = open(record, server);
  await store.dispatch(announcementThunks.loadOneAnnouncement(42));
  const resolve = () => store.dispatch(announcementThunks.saveAnnouncement(42, 'RESOLVED'));
  expect(await resolve()).toEqual({ id: 42, isComplete: false });
  expect(await resolve()).toEqual({ id: 42, isComplete: true });
});

test('a group counts whom it means now, in whatever order the answers come', async () => {
  const server = new SlowServer({
    'GET /groups/v0.1/groups/5/members_count/': { active_members: 50, real_members: 60 },
    'GET /groups/v0.1/groups/6/members_count/': { active_members: 6, real_members: 7 },
  });
  const { store, values } = open({}, server);
  const form = genAnnouncementFormName('new');
  const first = { id: 'tmp', ...EVERYBODY };
  const choose = (adhoc_group: number) =>
    store.dispatch(changeGroup(form, [first], 0, { ...first, adhoc_group }));
  server.isSlow = true;
  const choices = [choose(5), choose(6)];
  await expect.poll(() => server.held.length).toBe(2);
  expect(countRecipients(values().groups as AnnouncementGroup[])).toBe(0);
  server.isSlow = false;
  server.held[1]?.();
  await choices[1];
  server.held[0]?.();
  await choices[0];
  expect(values().groups).toMatchObject([{ adhoc_group: 6, user_count: 6, real_members: 7 }]);
});

test('a group that could not be counted, or is half chosen, keeps all others from being published', async () => {
  const server = new TestServer({ 'GET /qvruser/v0.1/users/user_count/': 500 });
  const { store, values } = open({}, server);
  const groups = [group(1, { location: 5, user_count: 6 }), group(2)];
  await store.dispatch(changeGroup(genAnnouncementFormName('new'), groups, 1, group(2)));
  const known = values().groups as AnnouncementGroup[];
  expect(countRecipients(known)).toBe(6);
  expect(areAllCounted(known)).toBe(false);
  expect(known.map(isCountMissing)).toEqual([false, true]);
  const empty = createGroup('new');
  expect(areAllCounted([groups[0] ?? empty, empty])).toBe(true);
  expect(areAllCounted([chooseDimension(empty, 'location', undefined)])).toBe(false);
});

test("a correction leaves what a colleague has corrected in the same announcement's text", async () => {
  const eta = '2027-02-02T02:00:00Z';
  const server = new TestServer({ [`GET ${LIST}42/`]: { ...DRAFT, subject: 'Newer', eta } });
  const { store } = open(DRAFT, server);
  await store.dispatch(announcementThunks.updateAnnouncement(42, { body: 'Fixed.' }));
  expect(server.requests.at(-1)?.data).toEqual({
    subject: 'Newer',
    body: 'Fixed.',
    eta,
    has_eta: true,
  });
});

describe('days and times', () => {
  const { TZ } = process.env;
  afterEach(() => {
    process.env.TZ = TZ;
  });

  it.each([
    [
      'America/New_York',
      '2027-02-02T02:00:00Z',
      ['tue', 'thu'],
      ['mon', 'wed'],
      '2027-02-01 21:00',
    ],
    ['America/New_York', '2027-02-07T02:00:00Z', ['sun'], ['sat'], '2027-02-06 21:00'],
    ['Asia/Tokyo', '2027-01-31T23:00:00Z', ['sun', 'sat'], ['mon', 'sun'], '2027-02-01 08:00'],
    ['Europe/Berlin', '2027-02-01T08:00:00Z', ['mon'], ['mon'], '2027-02-01 09:00'],
  ])('in %s, %s is shown as people chose it and stays so', (zone, start, utc, local, shown) => {
    process.env.TZ = zone;
    const schedule = { start_date: start, recurrence: utc, auto_expire_days: 2 };
    const values = toAnnouncementForm({ schedule, eta: start });
    expect(values.schedule.recurrence).toEqual(local);
    expect(`${values.schedule.start_date} ${values.schedule.start_time}`).toBe(shown);
    expect(writeAnnouncementChanges(values, toAnnouncementForm({}), [])).toEqual({
      eta: start.replace('Z', '.000Z'),
      has_eta: true,
      schedule,
    });
  });
});

test('what was taken out of a draft goes, and channels stay when their list did not come', () => {
  const channels = [{ id: 'c1', name: 'general' }];
  const record: Announcement = {
    ...DRAFT,
    eta: '2027-02-02T02:00:00Z',
    action: [{ type: 'URL', button_text: 'VIEW', action_url: 'https://acme.example' }],
    bot_channels_list: { bot_channels_dict: [{ id: 'w', name: 'Acme', channels }] },
  };
  const values = toAnnouncementForm(record);
  const workspaces = record.bot_channels_list?.bot_channels_dict ?? [];
  expect(writeAnnouncementChanges(values, values, workspaces)).toEqual({});
  const survey = { ...values, type: 'SURVEY' };
  expect(writeAnnouncementChanges(survey, values, workspaces)).toMatchObject({ eta: null });
  const emptied = { ...toAnnouncementForm({ ...DRAFT }), subject: DRAFT.subject ?? '' };
  expect(writeAnnouncementChanges(emptied, values, workspaces)).toEqual({
    action: [],
    bot_channels_list: { bot_channels_dict: [] },
    eta: null,
    has_eta: false,
  });
});
