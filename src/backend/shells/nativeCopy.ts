/** The mobile shell's own copy of what is stored: it outlives the web view's storage. Nobody hears of its failures. */
export const nativeCopy = {
  /** Undefined where nothing is stored, and outside that shell. */
  getItem: (key: string): Promise<unknown> =>
    new Promise((done) => {
      const storage = globalThis.window?.mobileShell?.storage;
      if (storage) storage.getItem(key, done, () => done(undefined));
      else done(undefined);
    }),
  setItem: (key: string, value: unknown): void =>
    globalThis.window?.mobileShell?.storage?.setItem(key, value, ignore, ignore),
  removeItem: (key: string): void =>
    globalThis.window?.mobileShell?.storage?.removeItem(key, ignore, ignore),
};

function ignore(): void {}
