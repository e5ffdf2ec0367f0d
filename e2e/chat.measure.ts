import type { Page } from 'playwright-core';
import { talkForLong } from '../demo/people/crowd';
import { people } from '../demo/people/people';
import { measureUnrelatedChange, takeMiddle, test } from './measure';

const SLOWDOWN = 4;

test('long conversations', async ({ enter, running, report }) => {
  const { conversations } = running.company.world;
  const { page, slowDown } = await enter('employee');
  const say = (channelId: string, text: string) =>
    conversations.say(channelId, { user_id: people.manager.id, text });
  const short = talkForLong(running.company.world, 10);
  say(short, 'The end of the short one');
  await openConversation(page, short, 'The end of the short one');

  for (const count of [1000, 5000]) {
    // All of it comes at once: the client asks for no page size.
    conversations.pageSize = count + 100;
    const channelId = talkForLong(running.company.world, count);
    const end = `The end of ${count}`;
    say(channelId, end);
    const first = await openConversation(page, channelId, end);
    const again = await takeMiddle(9, async () => {
      await openConversation(page, short, 'The end of the short one');
      return openConversation(page, channelId, end);
    });
    report({
      measure: `open a conversation of ${count} messages`,
      result: `${again.toFixed(0)} ms; ${first.toFixed(0)} ms the first time, with what the server takes`,
      aim: 'under 100 ms, and flat',
    });

    await slowDown(SLOWDOWN);
    let number = 0;
    const time = await takeMiddle(21, async () => {
      number += 1;
      await watchPauses(page);
      say(channelId, `News ${number}`);
      await page.waitForFunction(isShown, `News ${number}`);
      await page.waitForTimeout(100);
      return page.evaluate(() => Number(Reflect.get(window, 'longestPause')));
    });
    report({
      measure: `one more message in it, processor slowed four times`,
      result: `the page stands still for ${time.toFixed(0)} ms`,
      aim: 'under 16 ms',
    });
    const unrelated = await measureUnrelatedChange(page);
    report({
      measure: `an unrelated change beside it, processor slowed four times`,
      result: `${unrelated.toFixed(2)} ms`,
      aim: 'under 2 ms',
    });
    await slowDown(1);
  }
});

/** Notes from now on the longest time during which the page could have answered nobody. */
function watchPauses(page: Page): Promise<void> {
  return page.evaluate(() => {
    const { port1, port2 } = new MessageChannel();
    const end = performance.now() + 1000;
    let last = performance.now();
    Object.assign(window, { longestPause: 0 });
    port1.addEventListener('message', () => {
      const now = performance.now();
      const longest = Math.max(now - last, Number(Reflect.get(window, 'longestPause')));
      Object.assign(window, { longestPause: longest });
      last = now;
      if (now < end) port2.postMessage(0);
    });
    port1.start();
    port2.postMessage(0);
  });
}

/** Milliseconds from following a link to a conversation until its last message is on the screen. */
async function openConversation(page: Page, channelId: string, end: string): Promise<number> {
  // What the conversation before has started is none of its business.
  await page.waitForTimeout(500);
  const started = await page.evaluate((path) => {
    const now = performance.now();
    window.history.pushState(null, '', path);
    window.dispatchEvent(new PopStateEvent('popstate'));
    return now;
  }, `/app/messages/s/${channelId}`);
  const shown = await page.waitForFunction(isShown, end);
  return Number(await shown.jsonValue()) - started;
}

/** Runs in the page, before each frame. Tells when the frame was due that shows the text at the end. */
function isShown(text: string): number | undefined {
  const feed = document.querySelector('[data-component=ConversationFeed]');
  const last = feed?.querySelector('article:last-of-type');
  return last?.textContent.includes(text) ? performance.now() : undefined;
}
