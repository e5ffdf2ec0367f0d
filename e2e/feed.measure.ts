import type { Page } from 'playwright-core';
import { fillFeed } from '../demo/crowd';
import { people } from '../demo/people';
import { settle, takeMiddle, test } from './measure';

const COUNT = 1000;
const SLOWDOWN = 4;

test('a feed of 1,000 cards', async ({ enter, running, report }) => {
  const { cards, clock, sockets } = running.company.world;
  fillFeed(running.company.world, COUNT);
  const { page, slowDown, measureWork } = await enter('employee');
  await page.locator('#qvr-cards li').first().waitFor();
  await slowDown(SLOWDOWN);
  report({
    measure: `scroll through ${COUNT} cards, page by page, processor slowed four times`,
    result: await scrollThrough(page),
    aim: 'no pause over 50 ms',
  });

  // The last page is still on its way.
  await page.waitForTimeout(1000);
  await settle(page);
  const mine = cards.all().filter(({ recipient }) => recipient === people.employee.id);
  const card = mine.findLast(({ type }) => type === 'TASK')!;
  await watchCards(page);
  let pushes = 0;
  /** The card changes and goes up to where the latest ones stand. */
  const push = async () => {
    pushes += 1;
    const content = [{ text: `Changed ${pushes} times` }];
    const changed = cards.put({ ...card, content, sys_date_updated: clock.now() });
    sockets.push('cardfeed.QvrCard', changed, [card.recipient]);
    await page.waitForFunction((count) => Reflect.get(window, 'changes') >= count, pushes);
  };
  await push();
  const drawn = await page.evaluate(() => (Reflect.get(window, 'drawn') as Set<unknown>).size);
  const time = await takeMiddle(5, () => measureWork(10, push));
  report({
    measure: `one pushed card among ${COUNT}, processor slowed four times`,
    result: `${drawn} drawn, ${time.toFixed(0)} ms`,
    aim: '1 drawn',
  });
});

/** Turns the wheel until the last card is there. Tells how long the page stood still at the worst moments. */
function scrollThrough(page: Page): Promise<string> {
  return page.evaluate(async (count) => {
    const view = document.querySelector('#qvr-cards .scroll-content');
    const pauses: number[] = [];
    let last = performance.now();
    while (view && view.querySelectorAll('li[data-component=ListCard]').length < count) {
      view.scrollTop += 120;
      const now = await new Promise<number>(requestAnimationFrame);
      pauses.push(now - last);
      last = now;
    }
    view?.scrollTo(0, 0);
    pauses.sort((one, other) => one - other);
    const read = (part: number) => pauses[Math.floor((pauses.length - 1) * part)]?.toFixed(0);
    return `${read(0.5)} ms a frame, ${read(0.99)} ms the slowest in a hundred, ${read(1)} ms the slowest`;
  }, COUNT);
}

/** Notes from now on how often the list changes, and which cards are touched for it. */
function watchCards(page: Page): Promise<void> {
  return page.evaluate(() => {
    const drawn = new Set<string | undefined>();
    Object.assign(window, { drawn, changes: 0 });
    const list = document.querySelector('#qvr-cards ul') ?? document.body;
    const observer = new MutationObserver((changes) => {
      Object.assign(window, { changes: Reflect.get(window, 'changes') + 1 });
      for (const { target, addedNodes } of changes) {
        const cards = target === list ? Array.from(addedNodes) : [target.parentElement];
        for (const node of cards) {
          // Times go on by themselves, with the minute.
          if (!(node instanceof Element) || node.closest('time')) continue;
          const card = node.closest('li[data-component]');
          if (card) drawn.add(card.querySelector('h2')?.textContent);
        }
      }
    });
    observer.observe(list, { subtree: true, childList: true, characterData: true });
  });
}
