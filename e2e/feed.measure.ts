import { fillFeed } from '../demo/people/crowd';
import { people } from '../demo/people/people';
import { settle, takeMiddle, test } from './measure';
import { scrollThrough, watchCards } from './measureCards';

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
    result: await scrollThrough(page, COUNT),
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
