import { appStorage } from '#/backend/storage/appStorage';
import { tokenCipher } from '#/backend/storage/tokenCipher';
import { kitStorage } from './kitStorage';
import type { KitAuthType, KitSession } from './records';

/** The application keeps its session there, too. */
const KEY = appStorage.storageKeyFor('SESSION');

/** By these a record is known that the application has written. */
const LEGACY_SESSION_FIELDS = [
  'accessToken',
  'currentUser',
  'impersonation',
  'isEncrypted',
  'previousUrl',
  'sessionIndex',
  'tokenCreation',
] as const;

/** The kit's own record. */
interface StoredKitSession {
  readonly TOKEN?: string;
  readonly AUTH?: KitAuthType;
  readonly INDEX?: string;
}

export const storedSession = {
  /** Whoever signed in before, here or in the application. Throws when the token was written elsewhere. */
  read: (): Partial<KitSession> => {
    const stored = kitStorage.getItem(KEY);
    if (typeof stored !== 'object' || stored === null) return {};
    if (LEGACY_SESSION_FIELDS.some((field) => field in stored)) {
      const { accessToken = '' } = stored as { readonly accessToken?: string | null };
      return { accessToken: accessToken && decrypt(accessToken) };
    }
    const { TOKEN, AUTH, INDEX } = stored as StoredKitSession;
    return {
      accessToken: TOKEN && decrypt(TOKEN, getPassword()),
      authType: AUTH,
      sessionIndex: INDEX,
    };
  },

  /** Leaves alone what is stored already. */
  keep({ accessToken, authType, sessionIndex }: KitSession): void {
    if (!accessToken || kitStorage.getItem(KEY) != null) return;
    kitStorage.setItem(KEY, {
      TOKEN: tokenCipher.encrypt(accessToken, getPassword()),
      AUTH: authType,
      INDEX: sessionIndex,
    } satisfies StoredKitSession);
  },

  remove: (): void => kitStorage.removeItem(KEY),

  /** Tells when another window has ended or replaced this session. Gives a function that stops it. */
  watchEnd(accessToken: string | null, onEnd: () => void): (() => void) | undefined {
    if (!accessToken || readToken() !== accessToken) return undefined;
    const listen = ({ key, newValue }: StorageEvent) => {
      // Without a key, all of the storage was emptied.
      if (key !== null && key !== KEY) return;
      const stored = readToken();
      // Whoever only opens the application leaves an entry without a token there.
      if (newValue === null || (stored && stored !== accessToken)) onEnd();
    };
    window.addEventListener('storage', listen);
    return () => window.removeEventListener('storage', listen);
  },
};

function readToken(): string | null | undefined {
  try {
    return storedSession.read().accessToken;
  } catch {
    return undefined;
  }
}

function decrypt(token: string, password?: string): string {
  return tokenCipher.isCipherText(token) ? tokenCipher.decrypt(token, password) : token;
}

/** A page that was opened from a file has no host. */
function getPassword(): string {
  return window.location.host || window.location.pathname;
}
