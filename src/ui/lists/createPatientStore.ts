import type { Store } from '@reduxjs/toolkit';
import { whenIdle } from './whenIdle';

/** The same store. While its views are out of sight, they look at a change when the browser has nothing else to do. */
export function createPatientStore(store: Store, isInSight: () => boolean): Store {
  return {
    ...store,
    subscribe: (listener) => {
      let stopWaiting: (() => void) | undefined;
      const tell = () => {
        stopWaiting?.();
        stopWaiting = undefined;
        listener();
      };
      const unsubscribe = store.subscribe(() => {
        if (isInSight()) tell();
        else stopWaiting ??= whenIdle(tell);
      });
      return () => {
        stopWaiting?.();
        unsubscribe();
      };
    },
  };
}
