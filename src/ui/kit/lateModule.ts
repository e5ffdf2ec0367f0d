import { useEffect, useSyncExternalStore } from 'react';
import { isServerThere } from '#/core/version/isServerThere';
import { missingParts } from '#/core/version/missingParts';

const RETRY_DELAY = 3000;

/**
 * Code that loads when it is first needed, and is then there at once for everybody:
 * `const useLateFrame = lateModule(() => import('./DialogFrame'));` `const frame = useLateFrame(isOpen);`
 * A failed load is tried again for as long as somebody waits. Firefox remembers a failure until the page is loaded anew,
 * and after a release the file may be gone: whoever waits is told. "ahead": loads already while the browser idles beside
 * someone who may come to need it.
 */
export function lateModule<Module>(load: () => Promise<Module>, when?: 'ahead') {
  let loaded: Module | undefined;
  let isLoading = false;
  let wasServerThere = false;
  const waiting = new Set<() => void>();

  const start = () => {
    if (loaded || isLoading) return;
    isLoading = true;
    load().then(
      (module) => {
        loaded = module;
        for (const tell of waiting) tell();
      },
      async () => {
        if (wasServerThere && waiting.size > 0) missingParts.report();
        wasServerThere = await isServerThere();
        isLoading = false;
        setTimeout(() => waiting.size > 0 && start(), RETRY_DELAY);
      },
    );
  };
  const subscribe = (tell: () => void) => {
    waiting.add(tell);
    return () => waiting.delete(tell);
  };
  const ignore = () => () => {};

  return function useLateModule(isWanted: boolean): Module | undefined {
    const module = useSyncExternalStore(isWanted && !loaded ? subscribe : ignore, () => loaded);
    useEffect(() => {
      if (isWanted) start();
      // Where the browser can't tell when it idles, the first need is early enough.
      else if (when === 'ahead' && !loaded) globalThis.requestIdleCallback?.(start);
    }, [isWanted]);
    return module;
  };
}
