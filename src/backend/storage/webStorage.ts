export interface TextStorage {
  readonly getItem: (key: string) => string | null;
  readonly setItem: (key: string, value: string) => void;
  readonly removeItem: (key: string) => void;
}

/**
 * The web view's persistent storage, or memory where that is switched off. A text that no longer
 * fits is kept in memory too, so that a full disk costs the next visit, not this one.
 */
export const webStorage: TextStorage = createWebStorage(findStorage('localStorage'));

/** The same for what one tab keeps, until it is closed. */
export const tabStorage: TextStorage = createWebStorage(findStorage('sessionStorage'));

export function createWebStorage(persistent: TextStorage | null): TextStorage {
  const memory = new Map<string, string>();
  return {
    getItem: (key) => memory.get(key) ?? persistent?.getItem(key) ?? null,
    setItem: (key, value) => {
      memory.delete(key);
      try {
        if (persistent) return persistent.setItem(key, value);
      } catch {
        // What lies there is older than the value, and must not come back at the next visit.
        persistent?.removeItem(key);
      }
      memory.set(key, value);
    },
    removeItem: (key) => {
      memory.delete(key);
      persistent?.removeItem(key);
    },
  };
}

function findStorage(kind: 'localStorage' | 'sessionStorage'): TextStorage | null {
  const testKey = 'TEST_BROKEN_LOCAL_STORAGE';
  try {
    const storage = globalThis.window[kind];
    storage.setItem(testKey, testKey);
    storage.removeItem(testKey);
    return storage;
  } catch {
    return null;
  }
}
