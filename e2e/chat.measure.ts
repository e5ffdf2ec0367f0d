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
      say(channelId, `News ${number}`);
      return measureKeys(page, () => page.waitForFunction(isShown, `News ${number}`));
    });
    report({
      measure: `one more message in it, processor slowed four times`,
      result: `a key waits for up to ${time.toFixed(0)} ms`,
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

/** Presses a key again and again while something happens, and tells the longest time that one has waited for the page. */
async function measureKeys(page: Page, happen: () => Promise<unknown>): Promise<number> {
  await page.evaluate(() => {
    Object.assign(window, { longestWait: 0 });
    window.onkeydown = ({ timeStamp }) => {
      const wait = performance.now() - timeStamp;
      const longest = Math.max(wait, Number(Reflect.get(window, 'longestWait')));
      Object.assign(window, { longestWait: longest });
    };
  });
  const client = await page.context().newCDPSession(page);
  const keys: Promise<unknown>[] = [];
  const timer = setInterval(() => {
    keys.push(client.send('Input.dispatchKeyEvent', { type: 'rawKeyDown', key: 'Shift' }));
  }, 2);
  await happen();
  await page.waitForTimeout(100);
  clearInterval(timer);
  await Promise.all(keys);
  await client.detach();
  return page.evaluate(() => Number(Reflect.get(window, 'longestWait')));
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
