import type { StoreEnhancer } from '@reduxjs/toolkit';

/** Most actions change nothing, or only start a command. Without this, each of them has all views look at the store. */
export const tellOfChanges: StoreEnhancer = (createStore) => (reducer, firstState) => {
  const store = createStore(reducer, firstState);
  const subscribe = (listener: () => void) => {
    let known = store.getState();
    return store.subscribe(() => {
      const state = store.getState();
      if (state === known) return;
      known = state;
      listener();
    });
  };
  return { ...store, subscribe };
};
