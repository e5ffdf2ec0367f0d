import { nativeCopy } from '#/backend/shells/nativeCopy';
import { webStorage } from '#/backend/storage/webStorage';

interface Envelope {
  readonly data?: unknown;
  readonly dataType?: string;
}

/** What the kit keeps between visits, beside the application's own entries. Its failures cost only the next visit. */
export const kitStorage = {
  /** Undefined where nothing is stored, or nothing readable. */
  getItem: (key: string): unknown =>
    attempt(key, () => {
      const { data, dataType } = JSON.parse(webStorage.getItem(key) ?? '{}') as Envelope;
      const isWritten = typeof data === 'string' && dataType !== undefined && dataType !== 'string';
      return isWritten ? (JSON.parse(data) as unknown) : data;
    }),

  setItem: (key: string, data: unknown): void =>
    attempt(key, () => {
      const text = JSON.stringify({ data, dataKey: key, dataType: typeof data });
      webStorage.setItem(key, text);
      nativeCopy.setItem(key, text);
    }),

  removeItem: (key: string): void =>
    attempt(key, () => {
      webStorage.removeItem(key);
      nativeCopy.removeItem(key);
    }),
};

function attempt<Value>(key: string, run: () => Value): Value | undefined {
  try {
    return run();
  } catch (error) {
    console.warn(`The entry ${key} can't be used.`, error);
    return undefined;
  }
}
