import type { Locator, Page } from 'playwright-core';
import { hireMany } from '../demo/people/crowd';
import { settle, test } from './measure';

const OVER_LIST = { x: 400, y: 500 };

test('a large directory', async ({ enter, running, report }) => {
  hireMany(running.company.world, 20_000);
  const { page, slowDown } = await enter('employee');
  await openEverybody(page);
  await slowDown(4);
  const note = async (what: string, act: () => Promise<unknown>) => {
    const { longestPause, time } = await watch(page, act);
    report({
      measure: `${what}, processor slowed four times`,
      result: `${time.toFixed(0)} ms, without an answer for ${longestPause.toFixed(0)} ms at most`,
      aim: 'no pause over 50 ms',
    });
  };

  const letter = await findMiddleOf(page.getByRole('toolbar').getByText('M', { exact: true }));
  await note('jump to a letter of 20,000 people', async () => {
    await page.mouse.click(letter.x, letter.y);
    await waitUntilThere(page, '[data-letter="M"]');
  });
  await note('scroll through 1,000 of them', () => scrollTo(page, 1000));
  await page.getByRole('searchbox').focus();
  await note('type a search beside them', () => page.keyboard.type('ada', { delay: 150 }));
  await page.keyboard.press('Escape');
  await note('open one of their profiles', async () => {
    await page.mouse.click(OVER_LIST.x, OVER_LIST.y);
    // Before, somebody else's profile stood there.
    await waitUntilThere(page, '#qvr-directory [aria-current]');
    await waitUntilThere(page, '.qvr-profile dl');
  });
});

async function openEverybody(page: Page) {
  await page.getByRole('link', { name: 'Contacts' }).click();
  await page.getByRole('button', { name: 'My Team' }).click();
  await page.getByRole('radio', { name: 'All', exact: true }).click();
  await page.keyboard.press('Escape');
  await page.getByRole('toolbar').waitFor();
  await settle(page);
}

async function scrollTo(page: Page, people: number) {
  await page.mouse.move(OVER_LIST.x, OVER_LIST.y);
  const countRows = () => document.querySelectorAll('#qvr-directory li').length;
  while ((await page.evaluate(countRows)) < people) {
    await page.mouse.wheel(0, 1500);
    await page.waitForTimeout(50);
  }
}

async function findMiddleOf(element: Locator) {
  const box = await element.boundingBox();
  if (!box) throw new Error('It is not on the screen.');
  return { x: box.x + box.width / 2, y: box.y + box.height / 2 };
}

/** A locator would look through every element of the page again and again, which takes longer than what is measured. */
async function waitUntilThere(page: Page, selector: string) {
  await page.waitForFunction((wanted) => document.querySelector(wanted) !== null, selector);
}

/** How long something takes, and for how long the page draws nothing at the worst moment of it. */
async function watch(page: Page, act: () => Promise<unknown>) {
  const watching = page.evaluate(
    () =>
      new Promise<number>((done) => {
        let longest = 0;
        let last = performance.now();
        const look = (now: number) => {
          longest = Math.max(longest, now - last);
          last = now;
          if ('isWatched' in window) requestAnimationFrame(look);
          else done(longest);
        };
        Object.assign(window, { isWatched: true });
        requestAnimationFrame(look);
      }),
  );
  const started = performance.now();
  await act();
  const time = performance.now() - started;
  await settle(page);
  await page.evaluate(() => Reflect.deleteProperty(window, 'isWatched'));
  return { time, longestPause: await watching };
}
