import type { Page } from 'playwright-core';

/** Turns the wheel above a list until the last card is there. Tells how long the page stood still at the worst moments. */
export function scrollThrough(page: Page, cardCount: number): Promise<string> {
  return page.evaluate(async (count) => {
    const view = document.querySelector('.qvr-secondary .scroll-content');
    // The list comes in parts. To look for its cards in all of the page takes as long as to draw some, and in each frame.
    const parts = view?.querySelector('ul')?.children ?? [];
    const countCards = () =>
      Array.from(parts).reduce((sum, { childElementCount: cards }) => sum + cards, 0);
    const pauses: number[] = [];
    let last = performance.now();
    while (view && countCards() < count) {
      view.scrollTop += 120;
      const now = await new Promise<number>(requestAnimationFrame);
      pauses.push(now - last);
      last = now;
    }
    view?.scrollTo(0, 0);
    pauses.sort((one, other) => one - other);
    const read = (part: number) => pauses[Math.floor((pauses.length - 1) * part)]?.toFixed(0);
    return `${read(0.5)} ms a frame, ${read(0.99)} ms the slowest in a hundred, ${read(1)} ms the slowest`;
  }, cardCount);
}

/** Notes from now on how often the list changes, and which cards are touched for it. */
export function watchCards(page: Page): Promise<void> {
  return page.evaluate(() => {
    const drawn = new Set<string | undefined>();
    Object.assign(window, { drawn, changes: 0 });
    const list = document.querySelector('.qvr-secondary .scroll-content ul') ?? document.body;
    const observer = new MutationObserver((changes) => {
      Object.assign(window, { changes: Reflect.get(window, 'changes') + 1 });
      for (const { target, addedNodes } of changes) {
        for (const node of [...addedNodes, target.parentElement]) {
          // Times go on by themselves, with the minute.
          if (!(node instanceof Element) || node.closest('time')) continue;
          const card = node.closest('li[data-component]');
          if (card) drawn.add(card.querySelector('[data-component=ListCardHeader]')?.textContent);
        }
      }
    });
    observer.observe(list, { subtree: true, childList: true, characterData: true });
  });
}
