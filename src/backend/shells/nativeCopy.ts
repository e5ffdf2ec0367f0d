/** The mobile shell's own copy of what is stored: it outlives the web view's storage. Nobody hears of its failures. */
export const nativeCopy = {
  setItem: (key: string, value: unknown): void =>
    globalThis.window?.mobileShell?.storage?.setItem(key, value, ignore, ignore),
  removeItem: (key: string): void =>
    globalThis.window?.mobileShell?.storage?.removeItem(key, ignore, ignore),
};

function ignore(): void {}
