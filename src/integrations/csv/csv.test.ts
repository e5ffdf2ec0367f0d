import { expect, test, vi } from 'vitest';
import { createAppStore } from '#/app/createAppStore';
import type { ApiCallOptions, HttpMethod, HttpResponse } from '#/backend/http/httpTypes';
import { createHttpFailure } from '#/backend/http/httpFailure';
import { SlowServer } from '#/testing/SlowServer';
import { TestServer } from '#/testing/TestServer';
import { buildSchedulePayload } from './buildSchedulePayload';
import { csvScheduleThunks } from './csvScheduleCommands';
import { describeImport } from './history/readImport';
import { importCsvFile } from './importCsvFile';
import { readCsvFile, writeCsvFile } from './mapping/csvList';
import { findFields, mapList, NO_CHOICES } from './mapping/mapping';
import type { CsvImportSchedule } from './records';
import { saveSchedule } from './schedules/saveSchedule';
import { createFrequencyRow, toScheduleValues } from './schedules/scheduleValues';

const file = (text: string, encoding: BufferEncoding = 'utf8') =>
  new File([new Uint8Array(Buffer.from(text, encoding))], 'list.csv');

test('Reads lists as spreadsheets save them, and says where a part would be lost', async () => {
  const table = { headers: ['Näme', 'Note'], rows: [['Ä', 'one;\r\ntwo']] };
  const text = 'Näme;Note\r\nÄ;"one;\r\ntwo"\r\n;\r\n';
  expect(await readCsvFile(file(text))).toEqual(table);
  expect(await readCsvFile(file(`\ufeff${text}`))).toEqual(table);
  expect(await readCsvFile(file(text, 'latin1'))).toEqual(table);
  expect(await readCsvFile(file(`\ufeff${text}`, 'utf16le'))).toEqual(table);
  await expect(readCsvFile(file('Name,Note\na,b\nc,"d\ne,f'))).rejects.toThrow(/row 3/);
  await expect(readCsvFile(file('Name,Note\n'))).rejects.toThrow(/no rows/);
  await expect(readCsvFile(file('PK\u0003\0\0'))).rejects.toThrow(/no list/);
});

test('Brings columns under the names of the server, each field once, and levels into one', async () => {
  const list = {
    headers: ['First name', 'E-Mail', 'email', 'Area', 'Team'],
    rows: [['Ana, the "first"', 'a@b.example', 'old@b.example', 'Studio', '']],
  };
  const known = ['first_name', 'email', 'department'].map((attribute) => ({
    attribute,
    type: 'CharField',
  }));
  expect(findFields(list, NO_CHOICES, known)).toEqual(['first_name', 'email', '', '', '']);
  const choices = {
    fields: { 2: 'email', 3: 'department' },
    levels: { department: [3, 4], location: [] },
  };
  const fields = findFields(list, choices, known);
  expect(fields).toEqual(['first_name', '', 'email', '', '']);
  const written = await writeCsvFile(mapList(list, choices, fields), 'people.csv');
  expect(await written.text()).toBe(
    'department,first_name,email\r\nStudio,"Ana, the ""first""",old@b.example',
  );
});

test('Hands over every list in the alphabet that the server reads, and says when it is out of reach', async () => {
  const server = new TestServer({
    'POST /csv/v0.1/csvfile/': { id: 7 },
    'POST /csv/v0.1/csvfile/7/parse_csv/': { errors: [] },
  });
  const store = createAppStore({ APIcall: server });
  for (const encoding of ['latin1', 'utf8'] as const) {
    await store.dispatch(importCsvFile(file('first_name\nJörg', encoding), 3));
  }
  const sent = server.requests.flatMap(({ data }) => (data as FormData).getAll('csv_file'));
  const texts = await Promise.all(sent.map((list) => (list as File).text()));
  expect(texts).toEqual(['first_name\nJörg', 'first_name\nJörg']);

  const changed = file('a');
  changed.arrayBuffer = () => Promise.reject(new DOMException('', 'NotReadableError'));
  expect(await store.dispatch(importCsvFile(changed, 3))).toBe(false);
  expect(store.getState().toastNotifications.at(-1)?.message).toContain('choose it again');
});

/** Has read a list in part. */
class PartialServer extends TestServer {
  override async doRequest<Body>(
    method?: HttpMethod,
    options?: ApiCallOptions<Body>,
  ): Promise<HttpResponse<Body>> {
    const answer = await super.doRequest(method, options);
    return { ...answer, status: options?.url?.includes('parse_csv') ? 207 : 201 };
  }
}

test('Tells of the first bad rows of a list, and counts the others', async () => {
  const errors = Array.from({ length: 2000 }, (_, row) => ({
    reason: `Row ${row}`,
    message: 'No',
  }));
  const server = new PartialServer({
    'POST /csv/v0.1/csvfile/': { id: 7 },
    'POST /csv/v0.1/csvfile/7/parse_csv/': { errors },
  });
  const store = createAppStore({ APIcall: server });
  expect(await store.dispatch(importCsvFile(file('a'), 3))).toBe(true);
  const toasts = store.getState().toastNotifications;
  expect(toasts.map(({ className }) => className)).toEqual(['success', ...Array(4).fill('error')]);
  // Nobody reads four of them in the usual three seconds.
  expect(toasts[1]).toMatchObject({ title: 'Row 0', message: 'No', dismissAfter: 10_000 });
  expect(toasts[4]?.message).toContain('1,997');
});

test('Says only once that a list has arrived, where the server adds no word', async () => {
  const server = new TestServer({
    'POST /csv/v0.1/csvfile/': { id: 7, message: 'Here it is' },
    'POST /csv/v0.1/csvfile/7/parse_csv/': null,
  });
  const store = createAppStore({ APIcall: server });
  expect(await store.dispatch(importCsvFile(file('a'), 3))).toBe(true);
  expect(store.getState().toastNotifications).toMatchObject([{ message: 'Here it is' }]);
});

test('Sends nobody to import a list again that the server may have read', async () => {
  const tell = async (stored: object | number, status: number) => {
    const server = new TestServer({
      'POST /csv/v0.1/csvfile/': stored,
      'POST /csv/v0.1/csvfile/7/parse_csv/': status,
    });
    const store = createAppStore({ APIcall: server });
    expect(await store.dispatch(importCsvFile(file('a'), 3))).toBe(false);
    return store.getState().toastNotifications.map(({ message }) => message);
  };
  expect(await tell({ id: 7 }, 504)).toEqual([expect.stringContaining('import history')]);
  expect(await tell({ id: 7 }, 400)).toEqual(['Status 400']);
  expect(await tell(504, 200)).toEqual(['Status 504']);
  expect(await tell({}, 200)).toEqual(['No response']);
});

test.each([
  ['10.0.0.5', true],
  ['fileserver', false],
  ['010.0.0.5', false],
  ['10.0.0.5.', false],
  ['300.1.1.1', false],
])('Calls the server %s by its name or its address', (server, isAddress) => {
  const payload = buildSchedulePayload({ ...toScheduleValues(), port_number: '22', server });
  expect([payload.ip_address, payload.dns_name]).toEqual(
    isAddress ? [server, null] : [null, server],
  );
  expect(payload).not.toHaveProperty('server');
});

test('Makes a schedule of each time, and stops where one is refused', async () => {
  let id = 4;
  const server = new TestServer({
    'PATCH /csv/v0.1/remote_server_info/4/': { id: 4 },
    'POST /csv/v0.1/remote_server_info/': () => (id === 6 ? 500 : { id: (id += 1) }),
  });
  const store = createAppStore({ APIcall: server });
  const rows = [1, 2, 3].map((interval) => createFrequencyRow({ interval }));
  const values = { ...toScheduleValues(), import_frequency: rows };
  const sent = () => server.requests.splice(0).map(({ method, data }) => [method, data]);

  const stored = { id: 4 } as CsvImportSchedule;
  const first = await store.dispatch(
    saveSchedule({ ...values, import_frequency: rows.slice(1) }, stored),
  );
  expect(first).toEqual({ id: 5 });
  const [[method, update], [, creation]] = sent() as [[string, object], [string, object]];
  expect(method).toBe('PATCH');
  expect(update).toMatchObject({ interval: 2 });
  expect(update).not.toHaveProperty('password');
  expect(creation).toMatchObject({ interval: 3 });

  const failure: unknown = await store.dispatch(saveSchedule(values)).catch((error) => error);
  expect(failure).toMatchObject({ status: 500, created: [{ id: 6 }] });
  expect(sent()).toHaveLength(2);
});

test('A schedule whose answer was lost is there once when somebody saves it again', async () => {
  const path = '/csv/v0.1/remote_server_info/';
  const stored: object[] = [];
  const server = new TestServer({
    [`GET ${path}`]: () => ({ count: stored.length, next: null, results: stored }),
    [`POST ${path}`]: ({ data }) => {
      stored.push({ ...(data as object), id: 9 });
      throw createHttpFailure('Network Failure', { url: path });
    },
  });
  const store = createAppStore({ APIcall: server });
  const values = { ...toScheduleValues(), remote_file_path: '/a.csv', password: 'secret' };
  await expect(store.dispatch(saveSchedule(values))).rejects.toThrow('Failure');
  await store.dispatch(csvScheduleThunks.getCSVSchedule());
  expect(await store.dispatch(saveSchedule(values))).toMatchObject({ id: 9 });
  expect(stored).toHaveLength(1);
  expect(store.getState().integration.schedules).toHaveLength(1);
});

test('A schedule is made though another server has a file of its name, and gets the password that was corrected', async () => {
  const path = '/csv/v0.1/remote_server_info/';
  const schedule = { ...toScheduleValues(), remote_file_path: '/a.csv', parse_now: true };
  const values = { ...schedule, password: 'wrong' };
  const stored: object[] = [];
  let isLost = false;
  const server = new TestServer({
    [`GET ${path}`]: () => ({ count: stored.length, next: null, results: stored }),
    [`POST ${path}`]: ({ data }) => {
      // It has imported the file already, or tried to.
      const made = { ...(data as object), id: stored.length + 1, parse_now: false };
      stored.push(made);
      if (isLost) throw createHttpFailure('Network Failure', { url: path });
      return made;
    },
  });
  const { dispatch } = createAppStore({ APIcall: server });
  await dispatch(saveSchedule({ ...values, server: 'a.example' }));
  isLost = true;
  const wanted = { ...values, server: 'b.example' };
  await expect(dispatch(saveSchedule(wanted))).rejects.toThrow('Failure');
  const saved = await dispatch(saveSchedule({ ...wanted, password: 'right' }));
  expect(saved).toMatchObject({ id: 2, dns_name: 'b.example' });
  expect(server.requests.at(-1)).toMatchObject({
    method: 'PATCH',
    path: `${path}2/`,
    data: { password: 'right', parse_now: true },
  });
});

test('Has a list imported once, though the server confirms its schedule without a word', async () => {
  const path = '/csv/v0.1/remote_server_info/';
  const stored: object[] = [];
  const server = new TestServer({
    [`GET ${path}`]: () => ({ count: stored.length, next: null, results: stored }),
    [`POST ${path}`]: ({ data }) => void stored.push({ ...(data as object), id: 40 }),
  });
  const { dispatch } = createAppStore({ APIcall: server });
  const values = { ...toScheduleValues(), server: 'c.example', parse_now: true };
  expect(await dispatch(saveSchedule(values))).toMatchObject({ id: 40 });
  expect(server.requests.map(({ method }) => method)).toEqual(['POST', 'GET']);
});

test("Leaves what nobody has touched of a schedule to its colleagues' changes", async () => {
  const server = new TestServer({ 'PATCH /csv/v0.1/remote_server_info/4/': { id: 4 } });
  const store = createAppStore({ APIcall: server });
  const stored = {
    id: 4,
    dns_name: 'files',
    port_number: 22,
    periodicity: 'DAYS',
    interval: 1,
    start_time: '2026-05-01T03:30:15.000Z',
  } as CsvImportSchedule;
  const values = toScheduleValues(stored);
  await store.dispatch(saveSchedule({ ...values, username: 'new' }, stored));
  const always = { parse_now: false, connection_timeout: 30 };
  expect(server.requests[0]?.data).toEqual({ username: 'new', ...always });
  const [row = createFrequencyRow()] = values.import_frequency;
  await store.dispatch(
    saveSchedule({ ...values, import_frequency: [{ ...row, interval: 2 }] }, stored),
  );
  const time = { periodicity: 'DAYS', interval: 2, start_time: '2026-05-01T03:30:00.000Z' };
  expect(server.requests[1]?.data).toEqual({ ...time, ...always });
});

test('Says why a list was not read, whether the server gives one reason or several', () => {
  const reason = 'No e-mail column';
  const describe = (fields: object) => describeImport({ id: 1, csv_file: '', ...fields });
  expect(describe({ reason })).toBe(reason);
  expect(describe({ reason: [reason, 'Nothing read'] })).toBe(reason);
  expect(describe({ reason: [], parse_status: 'CANCELED' })).toBe('CANCELED');
});

test('A schedule that was deleted while the list was on its way stays away', async () => {
  const path = '/csv/v0.1/remote_server_info/';
  const schedule = { id: 4 } as CsvImportSchedule;
  let rows = [schedule];
  const server = new SlowServer({
    [`GET ${path}`]: () => ({ count: rows.length, next: null, results: rows }),
    [`DELETE ${path}4/`]: () => {
      rows = [];
      return {};
    },
  });
  const store = createAppStore({ APIcall: server });
  await store.dispatch(csvScheduleThunks.getCSVSchedule());
  server.isSlow = true;
  const load = store.dispatch(csvScheduleThunks.getCSVSchedule());
  await vi.waitFor(() => expect(server.held).toHaveLength(1));
  server.isSlow = false;
  await store.dispatch(csvScheduleThunks.deleteCsvSchedule(schedule));
  server.held[0]?.();
  await load;
  expect(store.getState().integration.schedules).toEqual([]);
});
