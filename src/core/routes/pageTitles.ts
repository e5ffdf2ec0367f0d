import { useEffect, useState } from 'react';

const titles = new Map<number, string>();
const listeners = new Set<() => void>();
let lastPage = 0;

/** What the pages on the screen call themselves. The application's frame writes it into the window's title. */
export const pageTitles = {
  /** The innermost page's title, or nothing. */
  getCurrent: (): string | undefined => titles.get(Math.max(...titles.keys())),
  subscribe: (listener: () => void): (() => void) => {
    listeners.add(listener);
    return () => void listeners.delete(listener);
  },
};

/** Names the window after a page while it is shown. A page inside a frame wins over the frame, once it knows its name. */
export function usePageTitle(title: string): void {
  // A frame is drawn before its page, but its effects run after those of the page.
  const [page] = useState(() => ++lastPage);
  useEffect(() => {
    if (!title) return undefined;
    titles.set(page, title);
    tellListeners();
    return () => {
      titles.delete(page);
      tellListeners();
    };
  }, [page, title]);
}

/** The same for a title that is there only at times: `{product && <WindowTitle title={product.name} />}`. */
export function WindowTitle({ title }: { readonly title: string }): null {
  usePageTitle(title);
  return null;
}

function tellListeners(): void {
  for (const listener of listeners) listener();
}
