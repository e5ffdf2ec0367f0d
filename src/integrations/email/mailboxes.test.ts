import { expect, test } from 'vitest';
import { createAppStore } from '#/app/createAppStore';
import { createHttpFailure } from '#/backend/http/httpFailure';
import { readCreated } from '#/backend/http/partlyCreated';
import { departmentThunks } from '#/service-desk/departmentCommands';
import { TestServer, type TestAnswer } from '#/testing/TestServer';
import { credentialThunks } from './credentialCommands';
import { emailThunks } from './emailCommands';
import { getCredentialChanges, getSecretChange } from './getCredentialChanges';
import { inboxThunks } from './inboxCommands';
import { primaryReaderThunks } from './primaryReaderCommands';
import type { CaseGenerator, EmailCredential } from './records';

const ACCOUNTS = '/emails/v0.1/credentials/';
const READERS = '/email_sensor/v0.1/case_generators/';

const FINANCE = { id: 7, name: 'FINANCE' };

const makeReader = (id: number, email_account: number, department?: typeof FINANCE) =>
  ({ id, email_account, qvr_service_department: department ?? null }) as CaseGenerator;

const list = (...results: readonly object[]) => ({ count: results.length, next: null, results });

function openStore(answers: Readonly<Record<string, TestAnswer>>) {
  const server = new TestServer(answers);
  const { dispatch } = createAppStore({ APIcall: server });
  const findChanges = () =>
    server.requests
      .filter(({ method }) => method !== 'GET')
      .map(({ method, path }) => `${method} ${path}`);
  return { dispatch, server, findChanges };
}

test('Only what differs from the stored account is sent', () => {
  const text_creds = { app_id: 'mail', tenant_id: 'us' };
  const stored: Partial<EmailCredential> = {
    name: 'HR',
    email_address: 'hr@a.example',
    text_creds,
  };
  const values = { name: 'HR', email_address: 'hr@a.example', primary: false, ...text_creds };
  const find = (changes: object, emailType = 'EXCHANGE_OAUTH') =>
    getCredentialChanges({
      values: { ...values, ...changes },
      currentCredential: stored,
      emailType,
    });
  expect(find({})).toEqual({});
  // A server may keep its passwords to itself.
  expect(find({ password: '', domain: '' }, 'EXCHANGE')).toEqual({});
  expect(find({ password: 'new' }, 'EXCHANGE')).toEqual({ password: 'new' });
  expect(find({ app_id: 'other' })).toEqual({ text_creds: { app_id: 'other', tenant_id: 'us' } });
  const currentCredential = { ...stored, text_creds: undefined };
  const first = { values, currentCredential, emailType: 'EXCHANGE_OAUTH' };
  expect(getCredentialChanges(first)).toEqual({ text_creds });
  expect(find({ primary: true })).toEqual({ is_for_case: true, primary: true });
  expect(find({ qvr_service_department: '' })).toEqual({});
  expect(find({ qvr_service_department: null })).toEqual({ qvr_service_department: null });
  const edited = { currentCredential: stored, emailType: 'EXCHANGE_OAUTH' };
  expect(getSecretChange({ ...edited, values: { client_secret: '' } })).toEqual({});
  expect(getSecretChange({ ...edited, values: { client_secret: 'x' } })).toEqual({
    secret_creds: { client_secret: 'x' },
  });
});

test('An account goes with its last inbox, and the main one never', async () => {
  const { dispatch, findChanges } = openStore({
    [`GET ${READERS}`]: list(makeReader(1, 10), makeReader(2, 10), makeReader(3, 11)),
    [`PATCH ${ACCOUNTS}12/`]: { id: 12 },
  });
  await dispatch(inboxThunks.deleteInbox(1, 10, false, true));
  await dispatch(inboxThunks.leaveGmailAccount(2, 10));
  expect(findChanges()).toEqual([`DELETE ${READERS}1/`, `DELETE ${READERS}2/`]);
  await dispatch(inboxThunks.deleteInbox(3, 11, false, true));
  await dispatch(inboxThunks.deleteInbox(4, 12, true));
  expect(findChanges().slice(2)).toEqual([
    `POST ${ACCOUNTS}11/oauth_disconnect/`,
    `DELETE ${READERS}3/`,
    `DELETE ${ACCOUNTS}11/`,
    `DELETE ${READERS}4/`,
    `PATCH ${ACCOUNTS}12/`,
  ]);
});

test('An inbox of which a part is gone can still be deleted', async () => {
  const { dispatch, findChanges } = openStore({
    [`GET ${READERS}`]: list(),
    [`POST ${ACCOUNTS}11/oauth_disconnect/`]: 404,
    [`DELETE ${READERS}3/`]: 404,
    [`DELETE ${ACCOUNTS}11/`]: 404,
  });
  await dispatch(inboxThunks.deleteInbox(3, 11, false, true));
  expect(findChanges()).toHaveLength(3);
});

test('An inbox whose reader was refused is completed by the next try, for its department', async () => {
  const body = { name: 'F', email_address: 'f@a.example', email_type: 'EXCHANGE' };
  let isRefused = true;
  const { dispatch, findChanges, server } = openStore({
    [`POST ${ACCOUNTS}`]: { id: 20, ...body },
    [`PATCH ${ACCOUNTS}20/`]: { id: 20, ...body },
    [`POST ${READERS}`]: () => (isRefused ? 400 : makeReader(5, 20)),
    [`PATCH ${READERS}5/`]: makeReader(5, 20, FINANCE),
  });
  const data = { ...body, qvr_service_department: FINANCE.id };
  const begun = await dispatch(inboxThunks.addInbox(data)).then(
    () => undefined,
    (error: unknown) => readCreated<EmailCredential>(error),
  );
  isRefused = false;
  const { caseGenerator } = await dispatch(inboxThunks.addInbox(data, begun));
  expect(caseGenerator.qvr_service_department).toEqual(FINANCE);
  expect(findChanges()).toEqual([
    `POST ${ACCOUNTS}`,
    `POST ${READERS}`,
    `PATCH ${ACCOUNTS}20/`,
    `POST ${READERS}`,
    `PATCH ${READERS}5/`,
  ]);
  expect(server.requests.at(-1)?.data).toMatchObject({ qvr_service_department: FINANCE.id });
});

test('An inbox has one reader though the answer about it got lost, for the department that was chosen since', async () => {
  const body = { name: 'I', email_address: 'i@a.example', email_type: 'EXCHANGE' };
  const { dispatch, findChanges, server } = openStore({
    [`POST ${ACCOUNTS}`]: { id: 22, ...body },
    [`PATCH ${ACCOUNTS}22/`]: { id: 22, ...body },
    [`GET ${READERS}`]: list(makeReader(8, 22)),
    [`POST ${READERS}`]: () => {
      throw createHttpFailure('Network Failure', { url: READERS });
    },
    [`PATCH ${READERS}8/`]: makeReader(8, 22, FINANCE),
  });
  const begun = { id: 22, ...body } as EmailCredential;
  await expect(dispatch(inboxThunks.addInbox(body, begun))).rejects.toThrow('Failure');
  const data = { ...body, qvr_service_department: FINANCE.id };
  const { caseGenerator } = await dispatch(inboxThunks.addInbox(data, begun));
  expect(caseGenerator.qvr_service_department).toEqual(FINANCE);
  expect(findChanges().filter((change) => change === `POST ${READERS}`)).toHaveLength(1);
  expect(server.requests.at(-1)?.data).toMatchObject({ qvr_service_department: FINANCE.id });
});

test('A new inbox names its department, though the server confirms that without a word and can not be asked', async () => {
  const body = { name: 'H', email_address: 'h@a.example', email_type: 'EXCHANGE' };
  const { dispatch } = openStore({
    'GET /case_mgmt/v0.1/qvr_service_department/': list(FINANCE),
    [`POST ${ACCOUNTS}`]: { id: 21, ...body },
    [`POST ${READERS}`]: makeReader(6, 21),
    [`PATCH ${READERS}6/`]: null,
    [`GET ${READERS}6/`]: 500,
  });
  await dispatch(departmentThunks.loadQvrServiceDepartmentList());
  const inbox = await dispatch(inboxThunks.addInbox({ ...body, qvr_service_department: 7 }));
  expect(inbox.caseGenerator).toMatchObject(makeReader(6, 21, FINANCE));
});

test('An account whose answer was lost is there once, with what was corrected since', async () => {
  const body = { name: 'G', email_address: 'g@a.example', email_type: 'EXCHANGE', password: 'old' };
  const { dispatch, findChanges, server } = openStore({
    [`POST ${ACCOUNTS}`]: () => {
      throw createHttpFailure('Network Failure', { url: ACCOUNTS });
    },
    [`GET ${ACCOUNTS}`]: list({ ...body, id: 25, sys_date_created: new Date().toISOString() }),
    [`PATCH ${ACCOUNTS}25/`]: { ...body, id: 25 },
  });
  await expect(dispatch(credentialThunks.createCredential(body))).rejects.toThrow('Failure');
  await dispatch(credentialThunks.createCredential({ ...body, password: 'new' }));
  expect(findChanges()).toEqual([`POST ${ACCOUNTS}`, `PATCH ${ACCOUNTS}25/`]);
  expect(server.requests.at(-1)?.data).toMatchObject({ password: 'new' });
});

test('The address of an inbox that was given up half made can be used again, and no other', async () => {
  const account = { email_address: 'f@a.example', email_type: 'EXCHANGE' };
  const { dispatch, findChanges } = openStore({
    [`POST ${ACCOUNTS}`]: 400,
    [`GET ${ACCOUNTS}`]: list(
      { id: 20, ...account },
      { id: 21, ...account, email_address: 'read@a.example' },
      { id: 22, ...account, email_address: 'main@a.example', is_primary: true },
    ),
    [`GET ${READERS}`]: list(makeReader(1, 21)),
    [`PATCH ${ACCOUNTS}20/`]: { id: 20, ...account },
    [`POST ${READERS}`]: makeReader(5, 20),
  });
  const add = (email_address: string) =>
    dispatch(inboxThunks.addInbox({ ...account, email_address, name: 'F' }));
  await expect(add('read@a.example')).rejects.toThrow('400');
  await expect(add('main@a.example')).rejects.toThrow('400');
  await add('f@a.example');
  expect(findChanges().slice(2)).toEqual([
    `POST ${ACCOUNTS}`,
    `PATCH ${ACCOUNTS}20/`,
    `POST ${READERS}`,
  ]);
});

test("A new name leaves a department's reader alone, and a main mailbox reads on for its own", async () => {
  const { dispatch, findChanges, server } = openStore({
    [`GET ${READERS}`]: list(makeReader(1, 10, FINANCE), makeReader(2, 11, FINANCE)),
    [`PATCH ${ACCOUNTS}10/`]: { id: 10, primary: false },
    [`PATCH ${ACCOUNTS}11/`]: { id: 11, primary: true },
    [`PATCH ${READERS}2/`]: makeReader(2, 11, FINANCE),
  });
  const settle = () => new Promise((done) => setTimeout(done));
  await dispatch(emailThunks.updateEmailCredentials({ id: 10, name: 'New' }));
  await settle();
  expect(findChanges()).toEqual([`PATCH ${ACCOUNTS}10/`]);
  await dispatch(emailThunks.updateEmailCredentials({ id: 10, primary: false }));
  await settle();
  expect(findChanges().slice(1)).toEqual([`PATCH ${ACCOUNTS}10/`, `DELETE ${READERS}1/`]);
  await dispatch(emailThunks.updateEmailCredentials({ id: 11, name: 'New' }));
  await settle();
  expect(findChanges().slice(3)).toEqual([`PATCH ${ACCOUNTS}11/`, `PATCH ${READERS}2/`]);
  expect(server.requests.at(-1)?.data).toEqual({ active: true, email_account: 11 });
});

test('The agent stops reading the main mailbox also where the mark of the account stays', async () => {
  const { dispatch, findChanges, server } = openStore({
    [`GET ${ACCOUNTS}`]: list({ id: 9 }, { id: 10, is_primary: true }),
    [`GET ${READERS}`]: list(makeReader(1, 10)),
    [`PATCH ${ACCOUNTS}10/`]: 500,
  });
  await dispatch(credentialThunks.fetchPrimaryCredential());
  await dispatch(primaryReaderThunks.removeCaseGeneratorFromCredential());
  expect(server.requests[1]?.query).toEqual({ qvr_filters: 'email_account__EQ=10' });
  expect(findChanges()).toEqual([`DELETE ${READERS}1/`, `PATCH ${ACCOUNTS}10/`]);
});
