import { expect, test } from 'vitest';
import { createAppStore } from '#/app/createAppStore';
import { TestServer } from '#/testing/TestServer';
import { botThunks, checkTeamsBot, renewTeamsToken } from './botCommands';
import { slackThunks } from './slackCommands';

test('The bot in Teams stands as before when a test or a new token fails', async () => {
  const tokenData = { status: 'Connected', token: 'one' };
  let isDown = false;
  const answer = () => (isDown ? 500 : tokenData);
  const path = '/tellwynbot/v0.1/t/add/';
  const server = new TestServer({ [`GET ${path}`]: answer, [`POST ${path}`]: answer });
  const store = createAppStore({ APIcall: server });
  await store.dispatch(botThunks.getTeamsToken());
  isDown = true;
  for (const command of [checkTeamsBot, renewTeamsToken]) {
    await store.dispatch(command());
    expect(store.getState().integration.msftTeams).toEqual({ isLoading: false, tokenData });
  }
});

test('The bot is out of Teams although the server confirms it without a word', async () => {
  const server = new TestServer({
    'GET /tellwynbot/v0.1/t/add/': { status: 'Connected' },
    'POST /tellwynbot/v0.1/t/remove/': null,
  });
  const store = createAppStore({ APIcall: server });
  await store.dispatch(botThunks.getTeamsToken());
  await store.dispatch(botThunks.removeTeamsToken());
  expect(store.getState().integration.msftTeams.tokenData).toEqual({});
});

test('Slack is only left for at the address of a page', async () => {
  const server = new TestServer({
    'GET /tellwynbot/v0.1/add/': { redirect_url: 'javascript:alert(1)' },
  });
  const store = createAppStore({ APIcall: server });
  await expect(store.dispatch(slackThunks.setSlack())).rejects.toThrow('no address');
  expect(store.getState().integration.isLoadingSlack).toBe(false);
});
