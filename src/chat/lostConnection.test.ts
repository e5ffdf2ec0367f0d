import { expect, test } from 'vitest';
import { createAppStore } from '#/app/createAppStore';
import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import { TestServer } from '#/testing/TestServer';
import { chatMessageActions } from './chatMessageActions';
import { chatMessageThunks } from './chatMessageCommands';
import { getChannelMessages, getVisibleMessages } from './chatMessageSelectors';
import type { Message } from './records';

const CHANNEL = 'c';
const PATH = `/chat/v0.1/direct_channels/${CHANNEL}/messages/`;
const PAGE_SIZE = 3;

type AppStore = ReturnType<typeof createAppStore>;

/** A conversation on the server, and stores that read it. */
class Conversation {
  messages: readonly Message[] = [];
  /** Runs once, between the request for a page and its answer. */
  meanwhile: () => void = () => undefined;
  readonly #server = new TestServer(
    Object.fromEntries(
      Array.from({ length: 100 }, (_, offset) => [
        `GET ${PATH}${offset ? `?offset=${offset}` : ''}`,
        () => this.#answer(offset),
      ]),
    ),
  );
  #count = 0;

  say(): Message {
    this.#count += 1;
    const number = String(this.#count).padStart(3, '0');
    const message: Message = {
      id: `m${number}`,
      channel: CHANNEL,
      user_id: 7,
      type: 'message',
      text: `number ${number}`,
      sys_date_created: `2026-05-01T10:00:00.000${number}Z`,
    };
    this.messages = [...this.messages, message];
    return message;
  }

  delete(id: string): void {
    this.messages = this.messages.filter((message) => message.id !== id);
  }

  change(id: string, text: string): Message {
    this.messages = this.messages.map((message) =>
      message.id === id ? { ...message, text } : message,
    );
    return this.messages.find((message) => message.id === id)!;
  }

  openStore = (): AppStore => createAppStore({ APIcall: this.#server });

  #answer(offset: number): object {
    const results = this.messages.toReversed().slice(offset, offset + PAGE_SIZE);
    const next = offset + PAGE_SIZE;
    const { meanwhile } = this;
    this.meanwhile = () => undefined;
    meanwhile();
    return {
      results,
      next:
        next < this.messages.length
          ? `${apiEndpoints.getApiServer()}/api${PATH}?offset=${next}`
          : null,
      previous: null,
    };
  }
}

const load = (store: AppStore, nextPage = false) =>
  store.dispatch(chatMessageThunks.loadMessages(CHANNEL, 'direct', nextPage));

async function readToTheBeginning(store: AppStore): Promise<void> {
  while (store.getState().chatState.pagination[CHANNEL]?.next) await load(store, true);
}

test.each([
  ['nothing', 0],
  ['a few messages', 2],
  ['some pages', 8],
  ['more than can be made up for', 50],
])('a lost connection that missed %s leaves what a fresh load finds', async (_name, missed) => {
  const conversation = new Conversation();
  for (let said = 0; said < 12; said += 1) conversation.say();
  const store = conversation.openStore();
  await load(store);
  await load(store, true);

  // Nobody hears of this.
  for (let said = 0; said < missed; said += 1) conversation.say();
  if (missed) conversation.delete('m012');
  conversation.change('m011', 'corrected');
  // The connection is back, and somebody writes before the answer has come.
  conversation.meanwhile = () =>
    store.dispatch(chatMessageActions.chatMessageReceived(conversation.say()));
  await load(store);

  const shown = getChannelMessages(store.getState(), CHANNEL) ?? [];
  expect(shown).toEqual(conversation.messages.slice(-shown.length));
  await readToTheBeginning(store);
  const fresh = conversation.openStore();
  await load(fresh);
  await readToTheBeginning(fresh);
  expect(getChannelMessages(store.getState(), CHANNEL)).toEqual(conversation.messages);
  expect(store.getState().chatState).toEqual(fresh.getState().chatState);
});

test('a page that comes late changes nothing that is newer', async () => {
  const conversation = new Conversation();
  for (let said = 0; said < 3; said += 1) conversation.say();
  const store = conversation.openStore();
  await load(store);
  conversation.meanwhile = () => {
    store.dispatch(
      chatMessageActions.chatMessageReceived(conversation.change('m002', 'pressed already')),
    );
    conversation.delete('m003');
    store.dispatch(chatMessageActions.deleteChatMessage(CHANNEL, 'm003'));
  };
  await load(store);
  expect(getChannelMessages(store.getState(), CHANNEL)).toEqual(conversation.messages);
});

test('a message that is deleted while its page is on the way stays away', async () => {
  const conversation = new Conversation();
  for (let said = 0; said < 5; said += 1) conversation.say();
  const store = conversation.openStore();
  await load(store);
  conversation.meanwhile = () =>
    store.dispatch(chatMessageActions.deleteChatMessage(CHANNEL, 'm001'));
  await load(store, true);
  const ids = getChannelMessages(store.getState(), CHANNEL)?.map(({ id }) => id);
  expect(ids).toEqual(['m002', 'm003', 'm004', 'm005']);
});

test('pushes may come twice, late or out of order', () => {
  const conversation = new Conversation();
  const [first, second, third] = [conversation.say(), conversation.say(), conversation.say()];
  const store = conversation.openStore();
  for (const message of [second, first, second, third, first])
    store.dispatch(chatMessageActions.chatMessageReceived({ ...message }));
  expect(getChannelMessages(store.getState(), CHANNEL)).toEqual(conversation.messages);
});

test('a message whose time changes takes its new place with the next one', () => {
  const conversation = new Conversation();
  const [first, second, third] = [conversation.say(), conversation.say(), conversation.say()];
  const fourth = { ...first, sys_date_created: conversation.say().sys_date_created };
  const store = conversation.openStore();
  const listed = () => getChannelMessages(store.getState(), CHANNEL)?.map(({ id }) => id);
  for (const message of [first, second, fourth])
    store.dispatch(chatMessageActions.chatMessageReceived(message));
  expect(listed()).toEqual(['m001', 'm002']);
  store.dispatch(chatMessageActions.chatMessageReceived(third));
  expect(listed()).toEqual(['m002', 'm003', 'm001']);
});

test('a message that did not change stays the very object it was', async () => {
  const conversation = new Conversation();
  for (let said = 0; said < 3; said += 1) conversation.say();
  const store = conversation.openStore();
  await load(store);
  const before = getVisibleMessages(store.getState(), CHANNEL);
  conversation.messages = structuredClone(conversation.messages);
  await load(store);
  expect(getVisibleMessages(store.getState(), CHANNEL)).toBe(before);
  store.dispatch(chatMessageActions.chatMessageReceived(conversation.say()));
  const after = getVisibleMessages(store.getState(), CHANNEL);
  expect(after).toHaveLength(4);
  expect(before.every((message, place) => message === after[place])).toBe(true);
});
