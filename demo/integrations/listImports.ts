/*
 * Takes in lists as CSV files and keeps the schedules for fetching them from other servers. An
 * upload first becomes a waiting import; a second request parses it, and rows of people then go
 * through `importPeople` and `importPerson` into the users. The file itself is kept in a map under
 * the id of its import, because the table holds only its address. Schedules can be stored and
 * their passwords tried, but nothing here runs them.
 */
import papa from 'papaparse';
import { orNotFound, Refusal, Reply, requireGroup, type Call } from '../engine/call';
import { answerList } from '../engine/list';
import { Table, toText, type Fields } from '../engine/records';
import { nextId } from '../engine/resource';
import { people } from '../people/people';
import { EMPTY_USER, getUserUrl, type User } from '../people/users';
import type { World } from '../world';

interface Import extends Fields {
  readonly id: number;
}

interface Schedule extends Fields {
  readonly id: number;
}

const INTEGRATION = { id: 31, eid: '3c0d9a52-6a55-4d0a-9d0e-0c6cf8f1b031' };

/**
 * The one kind whose rows are written anywhere; the parse route compares the requested
 * `business_object` with it.
 */
const PEOPLE = 1;

const OBJECTS = [
  { id: PEOPLE, name: 'People' },
  { id: 2, name: 'Assets' },
  { id: 3, name: 'Cost centres' },
];

/** Lists from other systems: handed over by somebody, or fetched. Those of people really bring them in. */
export function addListImportRoutes(world: World): void {
  const { routes } = world;
  routes.get('integration/v0.1/integrations', ({ address }) =>
    answerList([{ ...INTEGRATION, identifier: 'customer_data_integration' }], address),
  );
  routes.get(`integration/v0.1/integrations/${INTEGRATION.eid}/business_objects`, ({ address }) =>
    answerList(OBJECTS, address),
  );
  addImportRoutes(world);
  addScheduleRoutes(world);
  routes.post('workflow/v0.1/workflow/:id/send_notification', (call) => {
    requireGroup(call, 'ADMIN');
    return { result: 'Everybody will hear of it.' };
  });
}

function addImportRoutes(world: World): void {
  const { clock, files, routes } = world;
  const path = 'csv/v0.1/csvfile';
  const imports = new Table(createImports(world));
  /** What was handed over since the company opened. */
  const sent = new Map<number, File>();

  routes.get(path, (call) => {
    requireGroup(call, 'ADMIN');
    return answerList(imports.all(), call.address);
  });
  routes.get(`${path}/:id`, (call) => {
    requireGroup(call, 'ADMIN');
    return orNotFound(imports.get(call.params.id));
  });
  routes.post(path, async (call) => {
    requireGroup(call, 'ADMIN');
    const file = call.files.csv_file;
    if (!file) throw new Refusal(400, 'Choose a file.', 'csv_file');
    const { url } = await files.store(file);
    // Taken after the wait for the file store, with no further wait before the import is put, so
    // two uploads at the same time can't get the same id.
    const id = nextId(imports);
    sent.set(id, file);
    imports.put({
      id,
      eid: clock.newId(),
      csv_file: url,
      is_scheduled: false,
      parsed: false,
      parse_status: 'WAITING',
      sys_created_by: call.user.full_name,
      sys_date_created: clock.now(),
    });
    return new Reply(201, imports.get(id));
  });
  routes.post(`${path}/:id/parse_csv`, async (call) => {
    requireGroup(call, 'ADMIN');
    const { id } = orNotFound(imports.get(call.params.id));
    // The imports made at the start have no file in `sent`. They are parsed as empty text and end
    // with "0 of 0 rows were imported".
    const text = (await sent.get(id)?.text()) ?? '';
    // With `header`, each row becomes a record under the column titles, so the titles have to be
    // the names of the fields of a user.
    const { data: rows } = papa.parse<Fields>(text, { header: true, skipEmptyLines: true });
    const isPeople = Number(call.body.business_object) === PEOPLE;
    const errors = isPeople ? importPeople(world, rows) : [];
    // Of 10 rows with 2 errors this says "8 of 10 rows were imported".
    const message = `${rows.length - errors.length} of ${rows.length} rows were imported`;
    const problems = errors.map((error) => `${error.reason}: ${error.message}`);
    imports.change(id, {
      parsed: true,
      parse_status: 'COMPLETED',
      ...(errors.length > 0 && { reason: [message] }),
      parse_json_response:
        errors.length > 0 ? { status: 207, message: problems } : { status: 200, message },
    });
    // Good rows are stored by now even if others failed: 207 means partly done, and nothing is
    // rolled back.
    return errors.length > 0 ? new Reply(207, { errors }) : { message };
  });
  routes.post(`${path}/:id/change_parse_status`, (call) => {
    requireGroup(call, 'ADMIN');
    const { id, parsed } = orNotFound(imports.get(call.params.id));
    // `parsed` is what closes an import; until then its status can be set to whatever the body
    // says.
    if (parsed) throw new Refusal(400, 'This import has ended already.');
    imports.change(id, { parse_status: toText(call.body.parse_status) });
    return { result: 'The import was canceled' };
  });
}

/** Brings people in, or up to date. Gives what is wrong with which rows. */
function importPeople(world: World, rows: readonly Fields[]) {
  // Looked for anew for each row, they would keep the whole company waiting for minutes.
  const ids = new Map(world.users.all().map(({ email, id }) => [email, id]));
  // Counted up here for the whole list. That holds because nothing is awaited between the rows, so
  // no other request can take a number in between.
  let newId = nextId(world.users);
  // A bad row gives one error and a good one an empty list, so only the errors are left once
  // flattened.
  return rows.flatMap((row, index) => {
    const email = toText(row.email).trim().toLowerCase();
    if (!email.includes('@')) {
      // The titles are row 1 of the file, so the row with index 0 is row 2.
      return [{ reason: `Row ${index + 2}`, message: 'An e-mail address is needed.' }];
    }
    // The counter moves only for an unknown address. Remembering the id makes a second row with
    // the same address update the person whom the first one brought in.
    const id = ids.get(email) ?? newId++;
    ids.set(email, id);
    importPerson(world, row, id, email);
    return [];
  });
}

function importPerson(world: World, row: Fields, id: number, email: string) {
  const { clock, users } = world;
  const known = users.get(id);
  // Takes out the columns that need care of their own; the password is dropped and never reaches
  // the user. `office` stands in only if there is no `location` column, not if its cell is empty.
  const {
    password: _password,
    department,
    office,
    location = office,
    start_date: start,
    ...fields
  } = row as Partial<Record<keyof User | 'office' | 'password', string>>;
  const place = findPlace(world, location);
  const firstDay = readDay(start);
  // Later lines win. `known` comes after the fresh `eid` and dates, so a person already here keeps
  // theirs, and the columns of the row come after that. An unknown place or an unreadable day adds
  // nothing and leaves the old value. Of a department such as "Sales > Europe" only "Europe" is
  // kept.
  const person: User = {
    ...EMPTY_USER,
    id,
    eid: clock.newId(),
    url: getUserUrl(id),
    username: email,
    sys_date_created: clock.now(),
    ...known,
    ...(fields as Partial<User>),
    ...(department !== undefined && { department: department.split(' > ').at(-1) ?? '' }),
    ...(place && { location: place.url }),
    ...(firstDay && { start_date: firstDay }),
    email,
  };
  // Built from the merged person, so a row with only a new last name still gives the right full
  // name. Trimming removes the space left by an empty part.
  const fullName = `${person.first_name} ${person.last_name}`.trim();
  users.put({
    ...person,
    nickname: person.nickname || (person.first_name ?? ''),
    full_name: fullName,
  });
}

/** "Lisbon", or the way to it: "Portugal > Lisbon". */
function findPlace({ locations }: World, text = '') {
  // "Portugal > Lisbon" becomes "portugal" and "lisbon": the last has to be the place's name, and
  // each has to occur among the names of its ancestry. That goes for the last one too, so the
  // ancestry list has to contain the place itself. Levels in between may be left out.
  const levels = text.toLowerCase().split(' > ');
  return locations.all().find(({ name, ancestry }) => {
    const way = ancestry.ancestry_id_list.map((id) => locations.get(id)?.name.toLowerCase());
    return name.toLowerCase() === levels.at(-1) && levels.every((level) => way.includes(level));
  });
}

/** As lists write it: "2027-01-15", "15.01.2027" or "01/15/2027". */
function readDay(text = ''): string | undefined {
  // The separator decides the order: dots put the day first, slashes the month. Each pattern
  // covers the whole text, so a day followed by a time isn't read.
  const orders = [
    /^(?<year>\d{4})-(?<month>\d\d?)-(?<day>\d\d?)$/,
    /^(?<day>\d\d?)\.(?<month>\d\d?)\.(?<year>\d{4})$/,
    /^(?<month>\d\d?)\/(?<day>\d\d?)\/(?<year>\d{4})$/,
  ];
  // "1/5/2027" fits the third pattern: month 1, day 5, which gives "2027-01-05". If none fits, the
  // empty record leaves `year` undefined, and that is what the caller gets.
  const {
    year,
    month = '',
    day = '',
  } = orders.map((order) => order.exec(text.trim())?.groups).find(Boolean) ?? {};
  return year && [year, month.padStart(2, '0'), day.padStart(2, '0')].join('-');
}

function createImports({ clock }: World): Import[] {
  const fine = {
    parsed: true,
    parse_status: 'COMPLETED',
    parse_json_response: { status: 200, message: '52 of 52 rows were imported' },
  };
  const outcomes: readonly Fields[] = [
    { parsed: false, parse_status: 'IN_PROGRESS' },
    fine,
    {
      parsed: true,
      parse_status: 'FAILED',
      reason: ['The column "email" is missing'],
      parse_json_response: {
        status: 400,
        message: ['The column "email" is missing', 'Nothing was imported'],
      },
    },
    { parsed: false, parse_status: 'CANCELED' },
    fine,
    fine,
  ];
  // Ids run down from 930 to 901, one day further back each. Every third is by hand, starting with
  // the newest. The first six take the outcomes in turn; later ones repeat the last five, so index
  // 6 takes outcome 2, the failed one, and never outcome 0.
  return Array.from({ length: 30 }, (_, index) => {
    const isScheduled = index % 3 !== 0;
    return {
      id: 930 - index,
      eid: clock.newId(),
      csv_file: `/api/demo/files/lists/${isScheduled ? 'people' : 'new%20laptops'}-${clock.day(-index - 1)}.csv`,
      is_scheduled: isScheduled,
      sys_created_by: isScheduled
        ? 'Quarvel'
        : `${people.admin.firstName} ${people.admin.lastName}`,
      sys_date_created: clock.ago({ days: index + 1 }),
      // Only the newest can still be running.
      ...(outcomes[index] ?? outcomes[1 + (index % 5)]),
    };
  });
}

function addScheduleRoutes({ clock, routes }: World): void {
  const path = 'csv/v0.1/remote_server_info';
  const schedules = new Table<Schedule>([
    {
      id: 12,
      business_object: PEOPLE,
      protocol: 'SFTP',
      dns_name: 'payroll.aldermoor.example',
      ip_address: null,
      port_number: 22,
      remote_file_path: '/exports/quarvel/people.csv',
      username: 'quarvel',
      periodicity: 'DAYS',
      interval: 1,
      start_time: `${clock.day(-40)}T03:30:00.000Z`,
      parse_now: false,
      connection_timeout: 30,
      sys_date_updated: clock.ago({ days: 1 }),
    },
  ]);
  // Kept apart from the schedules, so that lists and answers don't contain them.
  const passwords = new Map<number, unknown>([[12, 'harvest']]);
  // Serves both new and changed schedules: for a new id there is nothing to spread. `id` comes
  // after the body, which therefore can't move a schedule to another id.
  const store = (id: number, { body }: Call<User>) => {
    const { password, ...fields } = body;
    // A change that doesn't mention the password keeps the old one.
    if (password !== undefined) passwords.set(id, password);
    return schedules.put({ ...schedules.get(id), ...fields, id, sys_date_updated: clock.now() });
  };
  // No server is asked. Anything but "expired" passes, even undefined for a schedule stored
  // without a password.
  const checkAccess = (password: unknown) => {
    if (password === 'expired') throw new Refusal(400, 'The server refused the password.');
    return {};
  };

  routes.get(path, (call) => {
    requireGroup(call, 'ADMIN');
    return answerList(schedules.all(), call.address);
  });
  routes.post(path, (call) => {
    requireGroup(call, 'ADMIN');
    return new Reply(201, store(nextId(schedules), call));
  });
  routes.patch(`${path}/:id`, (call) => {
    requireGroup(call, 'ADMIN');
    return store(orNotFound(schedules.get(call.params.id)).id, call);
  });
  routes.delete(`${path}/:id`, (call) => {
    requireGroup(call, 'ADMIN');
    schedules.remove(orNotFound(schedules.get(call.params.id)).id);
    return new Reply(204);
  });
  // Tries a password from the form before anything is stored; the route with an id tries the
  // stored one.
  routes.post(`${path}/test_connection`, (call) => {
    requireGroup(call, 'ADMIN');
    return checkAccess(call.body.password);
  });
  routes.post(`${path}/:id/test_connection`, (call) => {
    requireGroup(call, 'ADMIN');
    return checkAccess(passwords.get(orNotFound(schedules.get(call.params.id)).id));
  });
}
