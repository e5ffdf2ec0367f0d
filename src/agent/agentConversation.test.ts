/*
 * Tests the agent's conversation through a real store whose requests go to a test server, so
 * thunks, reducers and request bodies are checked together. Most tests dispatch actions as the
 * window would and then read the state or the recorded requests. Several are about timing: a
 * window closed too early, or an answer that arrives too late. The last two tables need no store
 * and check how the HTML of an article is rewritten.
 */
import { expect, test } from 'vitest';
import { createAppStore } from '#/app/createAppStore';
import { sessionActions } from '#/backend/session/sessionActions';
import { TestServer } from '#/testing/TestServer';
import { kbArticleThunks } from '#/faq-admin/kbArticleCommands';
import type { SupportChannelStartRecord } from './records';
import { rewriteKbHtml } from './rewriteKbHtml';
import { supportChannelActions } from './supportChannelActions';
import { supportChannelThunks } from './supportChannelCommands';

const START = '/tellwyn/v0.1/conversation/start_conversation_with_parameters/';
const RESUME = '/tellwyn/v0.1/conversation/get_support_channel/';
const CHANNEL = { id: 'c', type: 'tellwyn', conversation_id: 'talk' };

/**
 * Both ways into a conversation answer with the same channel by default. The given answers are
 * spread last, so a test can replace one of these or add a path.
 */
function open(answers: ConstructorParameters<typeof TestServer>[0] = {}) {
  const server = new TestServer({
    [`POST ${START}`]: CHANNEL,
    [`POST ${RESUME}`]: CHANNEL,
    ...answers,
  });
  return { server, store: createAppStore({ APIcall: server }) };
}

const code = (submit: string, params: readonly Record<string, string>[] = []) => ({
  phrase: 'reset it',
  submit,
  params,
});

// The columns are the name, the stored code, the start record, whether a code led here, and the
// path and body expected. An intent wins over the code's phrase, and a code with submit "n" sends
// no phrase at all.
test.each<[string, object | null, SupportChannelStartRecord, boolean, string, object]>([
  ['goes on as it was', null, {}, false, RESUME, {}],
  [
    'begins with an intent, whatever a code asks for',
    code('Y'),
    { intent: 'i' },
    true,
    START,
    { intent: 'i' },
  ],
  [
    'says the phrase of a code',
    code('y', [{ a: '1' }]),
    {},
    true,
    START,
    { phrase: 'reset it', parameters: [{ a: '1' }] },
  ],
  ['leaves the phrase to the person', code('n'), {}, true, START, {}],
])('the conversation %s', async (_name, qrCode, startRecord, isFromCode, path, data) => {
  const { server, store } = open();
  store.dispatch(supportChannelActions.openSupportChannel(qrCode));
  await store.dispatch(supportChannelThunks.loadSupportChannel(startRecord, isFromCode));
  // Compares the whole list, so a second request would fail the test as well.
  expect(server.requests).toEqual([{ method: 'POST', path, data, query: undefined }]);
  const { tellwyn, entities } = store.getState();
  expect(tellwyn.selectedConversationId).toBe('talk');
  expect(entities.channels.entities.c).toEqual(CHANNEL);
});

test.each([sessionActions.userLogout(), sessionActions.impersonatingStart()])(
  'after $type the next person begins a conversation of their own',
  async (end) => {
    const { store } = open();
    // Taken before anything is opened, as the measure for the state after the session ends.
    const { tellwyn } = store.getState();
    // Sets a code and further arguments, so that there is something to clear away.
    store.dispatch(supportChannelActions.openSupportChannel(code('n'), 'c', true, 'i'));
    await store.dispatch(supportChannelThunks.loadSupportChannel());
    store.dispatch(end);
    // The loading state is left out of the comparison; all other fields must be back at their
    // first values.
    const { supportChannelState: _ended, ...rest } = tellwyn;
    expect(store.getState().tellwyn).toMatchObject(rest);
  },
);

test('the window closes even when the exit could not be noted', async () => {
  const { server, store } = open({
    'POST /tellwyn/v0.1/conversation/talk/set_exit_method/': 500,
  });
  await store.dispatch(supportChannelThunks.loadSupportChannel());
  store.dispatch(supportChannelActions.openSupportChannel());
  store.dispatch(supportChannelThunks.exitTellwynSupportChannel());
  // The exit was dispatched without waiting, so the state is polled until the window has closed.
  await expect.poll(() => store.getState().appUI.isTellwynOpened).toBe(false);
  expect(server.requests.at(-1)?.data).toEqual({ exit_method: 'click_exit' });
  expect(store.getState().tellwyn.selectedSupportChannel).toBeNull();
});

test('a conversation that begins after its window was closed is not taken up', async () => {
  const { store } = open();
  store.dispatch(supportChannelActions.openSupportChannel());
  // Deliberately not awaited: the exit below has to happen while the start is still under way.
  const start = store.dispatch(supportChannelThunks.loadSupportChannel());
  store.dispatch(supportChannelThunks.exitTellwynSupportChannel());
  // The thunk reports that it dropped the answer, and the state must show no trace of the channel.
  expect(await start).toBe('dropped');
  expect(store.getState().tellwyn).toMatchObject({
    selectedConversationId: null,
    selectedSupportChannel: null,
  });
});

// The first article needs two requests and the second only one, so the later one can overtake it.
test('an article that comes late does not take the place of the one opened since', async () => {
  const article = (title: string) => ({ records: [{ text: title, short_description: title }] });
  const { store } = open({
    'POST /integration/servicenow/v0.1/custom/search/': article('slow'),
    // The second of its two requests.
    'GET /integration/servicenow/v0.1/proxy/get_key/': { key: 'k' },
    'POST /integration/v0.1/zendesk_kb/search/': article('quick'),
  });
  await store.dispatch(kbArticleThunks.openKbArticle({ sys_id: '1' }));
  await store.dispatch(kbArticleThunks.openKbArticle({ zendeskId: '2' }));
  await expect.poll(() => store.getState().tellwyn.tellwynKBArticleIsLoading).toBe(false);
  // One more turn of the event loop gives a late answer the chance to overwrite the title before
  // it is checked.
  await new Promise((resolve) => setTimeout(resolve));
  expect(store.getState().tellwyn.tellwynKbTitle).toBe('quick');
});

test('an article that its source does not have says so', async () => {
  const { store } = open({ 'POST /integration/servicenow/v0.1/custom/search/': { records: [] } });
  await store.dispatch(kbArticleThunks.openKbArticle({ sys_id: '9' }));
  await expect
    .poll(() => store.getState().tellwyn.tellwynKBArticleError)
    .toBe('No records available for 9');
});

// The prefix is put before the address as it stands, so "S/" and "/kb" give "S//kb". A picture's
// address goes into the url parameter instead, followed by the key and the user. The last two rows
// guard against lookalikes: an anchor without href, text with a colon, an abbr tag and a
// data-href.
test.each([
  [
    '<a target="_blank" href="/kb_view.do?sys_kb_id=1">x</a>',
    '<a href="S//kb_view.do?sys_kb_id=1">x</a>',
  ],
  [
    "<img src='/sys_attachment.do?sys_id=9'>",
    '<img src="S/?url=/sys_attachment.do?sys_id=9&key=k&user_id=7">',
  ],
  ['<a href="#top">x</a>', '<a href="S/#top">x</a>'],
  [
    '<p><a name="top"></a>Step 1: unplug it. <a href="/kb?id=2">next</a></p>',
    '<p><a name="top"></a>Step 1: unplug it. <a href="S//kb?id=2">next</a></p>',
  ],
  ['<abbr>KB</abbr> <a data-href="1" href="/2">x</a>', '<abbr>KB</abbr> <a href="S//2">x</a>'],
])('links and pictures of an article lead through the proxy: %s', (html, expected) => {
  expect(rewriteKbHtml(html, 'S/', { key: 'k', user_id: 7 })).toBe(expected);
});

test.each([
  '<a href="https://intranet/x">x</a>',
  '<a class="b" href="www.example.com/a">x</a>',
  '<img src="data:image/png;base64,AAAA">',
  '<img src="http://example.org/a.png">',
])('what has a place of its own stays: %s', (html) => {
  expect(rewriteKbHtml(html, 'S/', { key: 'k', user_id: 7 })).toBe(html);
});
