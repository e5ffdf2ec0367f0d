/*
 * Starts the built demo once and checks how its agent answers questions and how the question API
 * changes those answers. Requests go over HTTP through call, while ask and some lookups reach
 * straight into the world of the same running server. All tests share that world, so what one
 * writes stays for the next. The order therefore matters: the first test expects the seeded WiFi
 * answer, which the second one replaces.
 */
import { afterAll, beforeAll, expect, test } from 'vitest';
import { PASSWORD, people } from '../people/people';
import { serveBuilt, type RunningCompany } from '../serve';

const ROOT = 'tellwyn/v0.1/faqs/general/';

/**
 * Set in beforeAll, so call, signIn and ask work only inside tests and hooks, not while the module
 * loads.
 */
let running: RunningCompany;

beforeAll(async () => {
  running = await serveBuilt('dist');
  running.company.world.agent.pace = 0;
});

// The result of stop is returned, so the runner waits for it if it is a promise.
afterAll(() => running.stop());

/**
 * Without a token the spread adds nothing, and the request goes out with no authorization header.
 * A refusal comes back as a status and does not throw, which lets tests compare 403 with 200.
 */
async function call(path: string, token = '', method = 'GET', body?: object) {
  const response = await fetch(`${running.url}/api/${path}`, {
    method,
    headers: {
      'content-type': 'application/json',
      ...(token && { authorization: `Token ${token}` }),
    },
    body: body && JSON.stringify(body),
  });
  // The body is parsed whatever the status is, so a reply with nothing in it, such as a 204, would
  // reject here.
  return { status: response.status, body: await response.json() };
}

async function signIn(name: string): Promise<string> {
  const credentials = { email: `${name}@aldermoor.example`, password: PASSWORD };
  return (await call('authentication/v0.1/auth/login/', '', 'POST', credentials)).body.key;
}

/**
 * Skips HTTP and opens a new channel for each question, so no earlier question stands in it.
 */
async function ask(userId: number, text: string): Promise<string> {
  const { agent, conversations, users } = running.company.world;
  const user = users.get(userId)!;
  const channel = agent.openChannel(user);
  await agent.answer(channel, user, text, null);
  const said = conversations.messagesIn(channel.id).slice(1);
  // A message without text counts by the address in its metadata. A text followed by a file thus
  // reads "text + /api/demo/knowledge/floor-plan.pdf", which the printer question relies on.
  return said.map((message) => message.text || message.metadata?.url).join(' + ');
}

const MAYA = people.employee.id;
const INES = 140;

test('people of two offices, on other devices and in other jobs are told what is right for them', async () => {
  expect(await ask(MAYA, 'How do I connect to the WiFi?')).toContain('Harbour');
  expect(await ask(INES, 'How do I connect to the WiFi?')).toContain('Oficina');
  expect(await ask(INES, 'Can I work from home?')).toContain('Benches don’t fit');
  expect(await ask(MAYA, 'add a printer')).toContain('+ /api/demo/knowledge/floor-plan.pdf');
  // It ended weeks ago.
  expect(await ask(MAYA, 'When is the summer party?')).toContain('no answer to that yet');
  // What the agent leads people through by itself.
  expect(await ask(MAYA, 'my laptop is slow since my holiday')).toContain('What is it doing?');
});

test('the service desk and administrators teach the agent, and leave alone what is not named', async () => {
  const [maya, admin, naledi] = await Promise.all(
    ['maya.lindqvist', 'ingrid.solberg', 'naledi.mokoena'].map(signIn),
  );
  const { faqs } = running.company.world;
  const faq = faqs.findFor('connect to the wifi')!.faq;
  const path = `${ROOT}${faq.eid}/`;
  // The accounts run side by side, but each one reads before it writes. The PUT names only
  // is_reviewed, so the answers must come through it unchanged.
  const statuses = [maya, admin, naledi].map(async (token) => [
    (await call(path, token)).status,
    (await call(path, token, 'PUT', { is_reviewed: true })).status,
  ]);
  expect(await Promise.all(statuses)).toEqual([
    [403, 403],
    [200, 200],
    [200, 200],
  ]);

  const before = faqs.table.get(faq.eid)!.answers;
  const [first, ...others] = before;
  // Answers sent with nothing but their eid must come back whole; only the first one carries new
  // lines.
  const kept = others.map(({ eid }) => ({ eid }));
  const lines = [{ eid: first?.lines?.[0]?.eid, phrase: 'Choose **Pier**.' }];
  const { body } = await call(path, naledi, 'PUT', {
    answers: [{ eid: first?.eid, lines }, ...kept],
  });
  // toEqual passes over keys that are undefined, which JSON drops on the way.
  expect(body.answers.slice(1)).toEqual(others);
  expect(body.answers[0]).toMatchObject({ condition: first?.condition });
  expect(await ask(MAYA, 'connect to the wifi')).toBe('Choose **Pier**.');
});

test('a new question is found in other words, and silent until somebody has answered it', async () => {
  const token = await signIn('naledi.mokoena');
  const answers = [{ condition: '', lines: [{ phrase: 'Response sample' }] }];
  const name = 'Coffee machine on the top floor: who cleans it?';
  const { body } = await call(ROOT, token, 'POST', { name, answers });
  const question = 'who cleans the coffee machine upstairs';
  expect(await ask(MAYA, question)).toContain('no answer to that yet');
  const written = [{ condition: '', lines: [{ phrase: 'João, at six.' }] }];
  await call(`${ROOT}${body.eid}/`, token, 'PUT', { answers: written });
  expect(await ask(MAYA, question)).toBe('João, at six.');
});

test('a question that the agent did not know is known once it has its words', async () => {
  const token = await signIn('naledi.mokoena');
  const question = 'The hours program crashes';
  expect(await ask(MAYA, question)).toContain('no answer to that yet');
  const answers = [{ condition: '', lines: [{ phrase: 'Round the hours first.' }] }];
  const created = await call(ROOT, token, 'POST', { name: 'Hours are wrong', answers });
  const { keywords } = running.company.world.faqs;
  // The eid is taken off, so the match is sent as a description of the condition and not as a
  // reference to the found record.
  const { eid: _eid, ...match } = keywords.find('Report a crash of <program>', 'Tally');
  const path = `${ROOT}${created.body.eid}/`;
  await call(path, token, 'PUT', { archetype_condition: match });
  expect((await call(`${path}get_archetype_condition_elements/`, token)).body).toMatchObject([
    { entity: { name: 'Programs' }, entity_value: { name: 'Tally' } },
  ]);
  expect(await ask(MAYA, question)).toBe('Round the hours first.');
});
