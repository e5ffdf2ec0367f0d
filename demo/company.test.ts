/*
 * Tests a running company from outside, over HTTP and WebSocket, and looks into its world or its
 * control where the answers alone don't tell enough. One company is started for the whole file and
 * shared by the tests, so what a test changes stays changed for those after it. Most tests sign
 * people in with signIn, or with connect where they also need to see what is pushed. Frames arrive
 * in their own time, so a test waits for one it expects before it checks that another has not
 * come.
 */
import { once } from 'node:events';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { WebSocket } from 'ws';
import { PASSWORD, people, type PersonKey } from './people/people';
import { serveBuilt, type RunningCompany } from './serve';

let running: RunningCompany;

beforeAll(async () => {
  running = await serveBuilt('dist');
});

afterAll(() => running.stop());

async function call(path: string, { token = '', asUser = '', body = {}, method = 'GET' } = {}) {
  // An empty token or asUser spreads to nothing, so its header is left out. The body goes along
  // only with other methods, because fetch refuses one on a GET.
  const response = await fetch(`${running.url}/api/${path}`, {
    method,
    headers: {
      'content-type': 'application/json',
      ...(token && { authorization: `Token ${token}` }),
      ...(asUser && { 'x-as-user': asUser }),
    },
    ...(method !== 'GET' && { body: JSON.stringify(body) }),
  });
  // Read as text first, because parsing an empty answer as JSON would throw. Such an answer has an
  // undefined body.
  const text = await response.text();
  return { status: response.status, body: text ? JSON.parse(text) : undefined };
}

function post(path: string, body: object, token = '') {
  return call(path, { method: 'POST', body, token });
}

/**
 * Gives the token for later calls. It works only while the person still has the common PASSWORD,
 * which the leaver loses in the test of the forgotten account.
 */
async function signIn(key: PersonKey): Promise<string> {
  const credentials = { email: people[key].email, password: PASSWORD };
  return (await post('authentication/v0.1/auth/login/', credentials)).body.key;
}

interface Frame {
  readonly type: string;
  readonly body: { readonly [field: string]: unknown };
}

/** A signed-in socket that collects what is pushed. */
async function connect(key: PersonKey) {
  const token = await signIn(key);
  // Replaces the first "http" only, so an https address would become wss.
  const socket = new WebSocket(`${running.url.replace('http', 'ws')}/ws`);
  const frames: Frame[] = [];
  socket.on('message', (data: Buffer) => frames.push(JSON.parse(data.toString('utf8'))));
  // The listener for messages is attached before this wait, so no early frame is missed.
  await once(socket, 'open');
  // The token travels in the first frame. Nothing waits for it to be accepted: what follows on the
  // same socket simply comes after it.
  socket.send(JSON.stringify({ rttype: 'authentication', body: { api_key: token } }));
  // Sends a request through the socket instead of over HTTP. It returns no answer; its effect
  // shows in the pushed frames.
  const send = (path: string, body: object) =>
    socket.send(JSON.stringify({ request: `${running.url}/api/${path}`, body }));
  // Polls the newest frame of a type until the matcher holds, so the result must be awaited. An
  // older frame of the same type is hidden by a later one; look into frames for those.
  const receive = (type: string) =>
    expect.poll(() => frames.findLast((frame) => frame.type === type)?.body);
  return { token, socket, frames, send, receive };
}

test('a refused sign-in says why, and a locked account is told apart', async () => {
  const login = 'authentication/v0.1/auth/login/';
  const { email } = people.employee;
  expect((await post(login, { email, password: 'wrong' })).status).toBe(400);
  // The password is the right one here, so the 401 comes from the lock and not from a wrong
  // password, which gives 400.
  const locked = { email: people.lockedOut.email, password: PASSWORD };
  expect((await post(login, locked)).status).toBe(401);
});

test('a code opens a forgotten account once, and then a new password does', async () => {
  const { email, id } = people.leaver;
  await post(`qvruser/v0.1/users/send_otp/?email=${email}`, { method: 'PRIMARY_EMAIL' });
  const verify = `qvruser/v0.1/users/verify_otp/?email=${email}`;
  // A wrong code doesn't use up the real one, which still works below.
  expect((await post(verify, { code: '1' })).status).toBe(400);

  const code = running.company.control.codes.get(email);
  // Spaces around the code are accepted, as they easily come along when it is pasted. The key in
  // the answer serves as the token for the new password.
  const { key } = (await post(verify, { code: ` ${code} ` })).body;
  // The same code a second time is refused.
  expect((await post(verify, { code })).status).toBe(400);

  await post(`qvruser/v0.1/users/${id}/reset_password/`, { new_password: 'oak' }, key);
  const login = 'authentication/v0.1/auth/login/';
  expect((await post(login, { email, password: PASSWORD })).status).toBe(400);
  expect((await post(login, { email, password: 'oak' })).status).toBe(200);
});

test('people act for others only when they may, and reach only what is theirs', async () => {
  const token = await signIn('employee');
  const whoami = async (asUser: string) => call('qvruser/v0.1/whoami/', { token, asUser });
  expect((await whoami('')).body.id).toBe(people.employee.id);
  // The header carries the eid of the other person, while the answer shows the id of the one acted
  // for. The employee may act for the manager, but not for the admin.
  expect((await whoami(people.manager.eid)).body.id).toBe(people.manager.id);
  expect((await whoami(people.admin.eid)).status).toBe(403);
  expect((await call('authentication/v0.1/active_sessions/', { token })).status).toBe(403);
  // An unknown token gives 401; a known one without the right gives 403, as above.
  expect((await call('qvruser/v0.1/whoami/', { token: 'invented' })).status).toBe(401);
});

test('what one person writes reaches both, unread for the other until it is read', async () => {
  const [maya, priya] = await Promise.all([connect('employee'), connect('serviceAgent')]);
  const opened = await post(
    'chat/v0.1/direct_channels/with_users/',
    { users: [people.serviceAgent.id] },
    maya.token,
  );
  const channel = opened.body.id;
  maya.send(`chat/v0.1/direct_channels/${channel}/rte/`, { type: 'typing' });
  await priya.receive('rte.Typing').toMatchObject({ userId: people.employee.id });

  maya.send('chat/v0.1/messages/', { channel_id: channel, text: 'Is it fixed?' });
  await priya.receive('chat.Message').toMatchObject({ text: 'Is it fixed?', channel });
  // Whoever writes has read their own message, so Maya's copy of the channel counts 1 of 1 read
  // and Priya's 0 of 1. This needs a direct channel in which nothing has been said before.
  await maya.receive('chat.Channel').toMatchObject({ message_count: 1, read_message_count: 1 });
  await priya.receive('chat.Channel').toMatchObject({ message_count: 1, read_message_count: 0 });

  priya.send(`chat/v0.1/direct_channels/${channel}/mark_read/`, {});
  await priya.receive('chat.ChannelReadCount').toMatchObject({ read_message_count: 1 });
  // Typing is told to the other person only, never to the one who types.
  expect(maya.frames.filter(({ type }) => type === 'rte.Typing')).toEqual([]);
  // For somebody outside, the channel doesn't exist: 404, not 403.
  expect(
    (await call(`chat/v0.1/channels/${channel}/`, { token: await signIn('admin') })).status,
  ).toBe(404);

  // A direct channel of the manager, in which Priya must not take part.
  const [foreign] = running.company.world.conversations.channelsOf(people.manager.id, 'direct');
  priya.send('chat/v0.1/messages/', { channel_id: foreign?.id, text: 'Let me in' });
  // A refused message pushes nothing that could be awaited. This second one is sent after it, and
  // once it arrives the foreign channel can be looked at.
  priya.send('chat/v0.1/messages/', { channel_id: channel, text: 'Yes' });
  await priya.receive('chat.Message').toMatchObject({ text: 'Yes' });
  expect(running.company.world.conversations.messagesIn(foreign?.id ?? '').at(-1)?.text).not.toBe(
    'Let me in',
  );

  // Starts listening before the cut, or the event could pass unheard. 1006 is what a socket
  // reports when the connection ends without a closing frame.
  const closed = once(maya.socket, 'close');
  running.company.world.sockets.cut([people.employee.id]);
  expect((await closed)[0]).toBe(1006);
  priya.socket.close();
});

test('a picture sent in a conversation arrives with its size, and can be fetched', async () => {
  const maya = await connect('employee');
  const { results } = (await call('chat/v0.1/direct_channels/', { token: maya.token })).body;
  const form = new FormData();
  const png = Buffer.from('89504e470d0a1a0a0000000d494844520000002800000014', 'hex');
  form.append('file', new File([png], 'Fen chair.png', { type: 'image/png' }));
  form.append('channel_id', results[0].id);
  // Uses fetch directly, because call sends JSON. No content type is given, so that fetch can
  // write the one for the form with its boundary.
  await fetch(`${running.url}/api/chat/v0.1/messages/`, {
    method: 'POST',
    headers: { authorization: `Token ${maya.token}` },
    body: form,
  });
  // The type is the ending of the file name, and the size is the number of bytes sent. Width and
  // height are part of what storing the file returns.
  await maya.receive('chat.Message').toMatchObject({
    type: 'attachment',
    metadata: { type: 'png', size: 24, width: 40, height: 20 },
  });
  const metadata = maya.frames.find(({ type }) => type === 'chat.Message')?.body.metadata;
  const { url } = metadata as { url: string };
  // The space in the name is encoded in the address. The file is then fetched without a token.
  expect(url).toMatch(/\/Fen%20chair\.png$/);
  expect(Buffer.from(await (await fetch(url)).arrayBuffer())).toEqual(png);
  maya.socket.close();
});

test('a socket with an unknown token is refused', async () => {
  const socket = new WebSocket(`${running.url.replace('http', 'ws')}/ws`);
  // The socket opens for anybody at first; only the frame with the token decides. Codes from 4000
  // to 4999 are left to applications.
  await once(socket, 'open');
  socket.send(JSON.stringify({ rttype: 'authentication', body: { api_key: 'invented' } }));
  expect((await once(socket, 'close'))[0]).toBe(4001);
});

test('trouble delays, fails or cuts the requests it is meant for, as often as asked', async () => {
  const { control } = running.company;
  // Lasts for one request: the first call fails and the second goes through.
  control.trouble('GET version', { status: 502, times: 1 });
  expect((await call('version/')).status).toBe(502);
  expect((await call('version/')).status).toBe(200);

  // Keeps matching requests waiting until release is called.
  const release = control.hold('version');
  let isAnswered = false;
  const answer = call('version/').then(() => (isAnswered = true));
  // Another request is answered in the meantime, which shows that only the held one waits.
  await call('tenants/v0.1/tenant/');
  expect(isAnswered).toBe(false);
  release();
  await answer;

  control.trouble('*', { isCut: true });
  await expect(call('version/')).rejects.toThrow('fetch failed');
  // Ends the trouble for all requests, which would otherwise cut the calls of the tests that
  // follow.
  control.calm();
  // The failed, the normal, the held and the cut request all count. A call to this path in an
  // earlier test would change the number.
  expect(control.requestsTo('GET version')).toHaveLength(4);
});

test('files are served from their folder only', async () => {
  // The slash is encoded because fetch would resolve a plain "../" itself, and the server would
  // never see it.
  const page = await fetch(`${running.url}/..%2fpackage.json`);
  expect(page.status).toBe(404);
});

test('a case changes for all who work on it, and is nothing to others', async () => {
  const [agent, admin] = await Promise.all([connect('serviceAgent'), connect('admin')]);
  const path = 'task/v0.1/tasks/1201/';
  const { status, body } = await post(`${path}change_status/`, { status: 'resolved' }, agent.token);
  expect([status, body.status]).toEqual([200, 'resolved']);
  await agent.receive('task.Task').toMatchObject({ id: 1201, status: 'resolved' });
  // A case of others is hidden with 404. The employee's own is shown, and only changing it is
  // refused, with 403.
  expect((await call(path, { token: admin.token })).status).toBe(404);
  expect(admin.frames.filter(({ type }) => type === 'task.Task')).toEqual([]);
  // Who asked sees a case, and leaves the work to others.
  const mine = 'task/v0.1/tasks/1040/';
  const employee = await signIn('employee');
  expect((await call(mine, { token: employee })).status).toBe(200);
  expect((await post(`${mine}change_status/`, { status: 'open' }, employee)).status).toBe(403);
});

test('an approval is decided once, and its card tells', async () => {
  const manager = await connect('manager');
  const decide = (status: string) =>
    post('task/v0.1/tasks/3101/change_status/', { status }, manager.token);
  expect((await decide('approved')).status).toBe(200);
  // A decided approval refuses a different decision as well.
  expect((await decide('rejected')).status).toBe(400);
  await manager
    .receive('cardfeed.QvrCard')
    .toMatchObject({ object_id: 3101, card_meta: { task_status: 'approved' } });
  // Whoever has asked reads it, too.
  const { conversations } = running.company.world;
  // The decision is also said in the conversation that belongs to the task, in the manager's name.
  const said = conversations.messagesIn(conversations.findByTask(3101).id).at(-1);
  expect(said).toMatchObject({ text: 'Approved.', user_id: people.manager.id });
});

test('an invitation leads in until its workflow is over', async () => {
  const open = async () =>
    (await call('workflow/v0.1/onboard_wf/41/get_next/?code=welcome-marcus&ref=spring')).status;
  expect(await open()).toBe(200);
  const { workflowRuns: runs } = running.company.world;
  // The run is found by the same workflow number that stands in the invitation's address.
  // Archiving it turns the answer from 200 to 404.
  const run = runs.all().find(({ starting_workflow: id }) => id === 41);
  runs.change(run!.id, { state: 'ARCHIVED' });
  expect(await open()).toBe(404);
});

test('a cart is ordered once, moves on, and ends in the hands of whoever ordered it', async () => {
  const [token, other] = await Promise.all([signIn('employee'), signIn('serviceAgent')]);
  const shop = (path: string) => call(`catalog/v0.1/${path}`, { token });
  // The filter decodes to status__EQ=CREATED, so only a cart not yet ordered is found.
  const open = await shop('cart/?qvr_filters=status__EQ%3DCREATED');
  const [cart] = open.body.results;
  const order = `catalog/v0.1/cart/${cart.id}/change_status/`;
  // Comes before the real order: a stranger gets 404, and the cart stays as it was.
  expect((await post(order, {}, other)).status).toBe(404);
  expect((await post(order, {}, token)).body.task).toBeTruthy();
  expect((await post(order, {}, token)).status).toBe(400);
  // Once ordered, the cart takes no further products.
  const late = { cart: cart.id, product: 816, quantity: 1 };
  expect((await post('catalog/v0.1/citem/', late, token)).status).toBe(400);

  const { orders, shop: stock } = running.company.world;
  // Each call moves the order one step on, and the state is read after each. After the third step
  // the equipment belongs to the employee.
  const states = [1, 2, 3].map(() => {
    orders.moveOn(cart.id);
    return orders.linesOf(cart.id)[0]?.item_status;
  });
  expect(states).toEqual(['APPROVED', 'SENT', 'COMPLETED']);
  expect(stock.equipment.all().at(-1)).toMatchObject({
    assigned_user: people.employee.id,
    product_name: 'Heron lamp',
  });
});

test('the shop shows what is for sale, and for the job of whoever looks', async () => {
  const [designer, agent, keeper] = await Promise.all([
    signIn('employee'),
    signIn('serviceAgent'),
    signIn('catalogManager'),
  ]);
  const { shop } = running.company.world;
  const find = (name: string) => shop.products.all().find((product) => product.name === name)?.id;
  // Gives the statuses in the order designer, agent, keeper, whichever answer comes first.
  const look = async (name: string) => {
    const path = `catalog/v0.1/product/${find(name)}/`;
    const answers = [designer, agent, keeper].map((token) => call(path, { token }));
    return (await Promise.all(answers)).map(({ status }) => status);
  };
  // A product meant for other jobs is refused with 403, while one that is not for sale gives 404.
  // The keeper of the catalogue sees both.
  expect(await look('Drawing tablet')).toEqual([200, 403, 200]);
  expect(await look('Trackball')).toEqual([404, 404, 200]);
});

test('an announcement reaches those whom it means, once, and is corrected and taken back', async () => {
  const [maya, kofi, admin] = await Promise.all([
    connect('employee'),
    connect('catalogManager'),
    connect('admin'),
  ]);
  // Null leaves a field open, so the first group below is narrowed by its location alone.
  const all = { location: null, department: null, job_role: null };
  const berlin = running.company.world.locations.all().find(({ name }) => name === 'Berlin');
  const path = 'notification/v0.1/notification/';
  const sent = { subject: 'Cake', groups: [{ ...all, location: berlin?.id }, { adhoc_group: 2 }] };
  const { id } = (await post(path, sent, admin.token)).body;
  const act = async (action: string, body = {}, method = 'POST') =>
    (await call(`${path}${id}/${action}/`, { method, body, token: admin.token })).status;
  // Reduces the frames about this announcement to title and state, in the order of arrival.
  // Comparing the whole list also shows that no card came twice.
  const cardsOf = ({ frames }: typeof maya) =>
    frames
      .filter(({ body }) => body.object_id === id)
      .map(({ body }) => [(body.header as { text: string }).text, body.state]);

  const test = { test_email_addresses: `${people.catalogManager.email}, nobody@aldermoor.example` };
  // The known address gets a test card, and the unknown one is named in the answer.
  expect((await post(`${path}${id}/send/`, test, admin.token)).body).toEqual({
    unknown_test_recipients: ['nobody@aldermoor.example'],
  });
  expect(await act('change_status', { status: 'PUBLISHED' })).toBe(200);
  expect(await act('change_status', { status: 'PUBLISHED' })).toBe(400);
  expect(await act('update_notification', { subject: 'No cake' }, 'PATCH')).toBe(200);
  expect(await act('recall')).toBe(200);
  await expect
    .poll(() => cardsOf(maya))
    .toEqual([
      ['Cake', 'ACTIVE'],
      ['No cake', 'ACTIVE'],
      ['No cake', 'DELETED'],
    ]);
  // Kofi got the test card and saw it taken back, but nothing of the published announcement.
  // Maya's last card has been awaited by now, so a stray one would probably show here.
  expect(cardsOf(kofi)).toEqual([
    ['Test: Cake', 'ACTIVE'],
    ['Test: Cake', 'DELETED'],
  ]);
  expect((await call(path, { token: maya.token })).status).toBe(403);
});

test('a group counts whom it means, and nobody where something is still to be chosen', async () => {
  const token = await signIn('admin');
  const { locations } = running.company.world;
  const lisbon = locations.all().find(({ name }) => name === 'Lisbon')?.id;
  const count = async (query: string) =>
    (await call(`qvruser/v0.1/users/user_count/?${query}`, { token })).body;
  // An empty field narrows nothing, so this counts everybody whom the other fields allow.
  const all = await count('location=&department=&job_role=&include_remote=false');
  const some = await count(`location=${lisbon}&department=&job_role=&include_remote=false`);
  expect(all).toBeGreaterThan(some);
  expect(some).toBeGreaterThan(0);
  // A location of -1 stands for one still to be chosen. It gives 0 although the other fields are
  // open.
  expect(await count('location=-1&department=&job_role=&include_remote=true')).toBe(0);
});
