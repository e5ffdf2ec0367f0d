import type { StoredSession } from '#/backend/session/records';
import { nativeCopy } from '#/backend/shells/nativeCopy';
import type { StorageKey } from './storageKeys';
import { tokenCipher } from './tokenCipher';
import { webStorage } from './webStorage';

interface StoredValues {
  CURRENT_USER: unknown;
  SESSION: StoredSession;
  TENANT_URL: string;
}

/** What outlives a page load. The mobile shell keeps a second copy in its own storage. */
export const appStorage = {
  /** Null when there is nothing, or nothing readable. */
  get<Key extends StorageKey>(key: Key): StoredValues[Key] | null {
    try {
      const envelope = JSON.parse(webStorage.getItem(storageKeyFor(key)) ?? '{}') as {
        data?: StoredValues[Key];
      };
      if (key === 'SESSION') decryptToken(envelope.data as StoredSession | undefined);
      return envelope.data ?? null;
    } catch {
      return null;
    }
  },

  has: (key: StorageKey): boolean => appStorage.get(key) !== null,

  /** Replaces the whole entry. A session's token is encrypted on the caller's own record. */
  put<Key extends StorageKey>(key: Key, value: StoredValues[Key]): void {
    if (key === 'SESSION') encryptToken(value as StoredSession);
    nativeCopy.setItem(storageKeyFor(key), value);
    webStorage.setItem(storageKeyFor(key), JSON.stringify({ data: value }));
  },

  remove(key: StorageKey): void {
    nativeCopy.removeItem(storageKeyFor(key));
    webStorage.removeItem(storageKeyFor(key));
  },

  storageKeyFor,
};

/** The name under which an entry lies in both storages. */
function storageKeyFor(key: StorageKey): string {
  return `QUARVEL_${key}`;
}

function encryptToken(session: StoredSession): void {
  if (!session.accessToken) return;
  // A record that was read from here is marked, but holds the clear token.
  if (session.isEncrypted && tokenCipher.isCipherText(session.accessToken)) return;
  session.accessToken = tokenCipher.encrypt(session.accessToken);
  session.isEncrypted = true;
}

function decryptToken(session: StoredSession | undefined): void {
  if (!session?.accessToken || !session.isEncrypted) return;
  session.accessToken = tokenCipher.decrypt(session.accessToken);
}
