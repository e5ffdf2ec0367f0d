import { fillQueue } from '../demo/people/crowd';
import { openPath, settle, takeMiddle, test } from './measure';
import { scrollThrough, watchCards } from './measureCards';

const COUNT = 1000;
const SLOWDOWN = 4;

test('a queue of 1,000 cases', async ({ enter, running, report }) => {
  const { tasks } = running.company.world;
  fillQueue(running.company.world, COUNT);
  const { page, slowDown, measureWork } = await enter('serviceAgent');
  await openPath(page, '/app/cases');
  await page.getByRole('link', { name: 'View' }).first().waitFor();
  // The first case still opens beside the list.
  await page.waitForTimeout(2000);
  await slowDown(SLOWDOWN);
  report({
    measure: `scroll through ${COUNT} cases, page by page, processor slowed four times`,
    result: await scrollThrough(page, COUNT),
    aim: 'no pause over 50 ms',
  });

  // The last page is still on its way.
  await page.waitForTimeout(1000);
  await settle(page);
  const last = tasks.all().findLast(({ team, type }) => team === 701 && type === 'case')!;
  await watchCards(page);
  let pushes = 0;
  /** The case changes and goes up to where the latest ones stand. */
  const push = async () => {
    pushes += 1;
    tasks.change(last.id, { title: `Changed ${pushes} times` });
    await page.waitForFunction((count) => Reflect.get(window, 'changes') >= count, pushes);
  };
  await push();
  const drawn = await page.evaluate(() => (Reflect.get(window, 'drawn') as Set<unknown>).size);
  const time = await takeMiddle(5, () => measureWork(10, push));
  report({
    measure: `one pushed case among ${COUNT}, processor slowed four times`,
    result: `${drawn} drawn, ${time.toFixed(0)} ms`,
    aim: '1 drawn',
  });
});
