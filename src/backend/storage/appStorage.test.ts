/*
 * Runs the stored session through the real appStorage, tokenStore and cipher down to webStorage,
 * and looks at both ends: the raw text under QUARVEL_SESSION and the value that comes back. The
 * last test leaves the session aside and gives createWebStorage a fake disk that refuses to write.
 */
import { afterEach, expect, test } from 'vitest';
import { appStorage } from './appStorage';
import { tokenStore } from './tokenStore';
import { createWebStorage, webStorage } from './webStorage';

// The tests share one module-level storage, so a session left behind would be found by the next
// one.
afterEach(() => appStorage.remove('SESSION'));

const readRaw = () => webStorage.getItem('QUARVEL_SESSION') ?? '';

test('keeps the access token encrypted, and gives it back in the clear', () => {
  const session = { accessToken: 'secret-token', currentUser: 7 };
  appStorage.put('SESSION', session);

  expect(readRaw()).not.toContain('secret-token');
  expect(session).toMatchObject({ isEncrypted: true });
  expect(session.accessToken).toContain('"mode":"ccm"');
  expect(appStorage.get('SESSION')).toMatchObject({ accessToken: 'secret-token', currentUser: 7 });
  expect(tokenStore.getToken()).toBe('secret-token');
});

test('a session stays readable and encrypted when its encrypted or its read copy is stored again', () => {
  const session = { accessToken: 'secret-token' };
  appStorage.put('SESSION', session);
  appStorage.put('SESSION', session);
  expect(tokenStore.getToken()).toBe('secret-token');

  // What get returns is still marked isEncrypted but holds the clear token. The mark alone must
  // not stop put from encrypting again.
  appStorage.put('SESSION', appStorage.get('SESSION')!);
  expect(readRaw()).not.toContain('secret-token');
  expect(tokenStore.getToken()).toBe('secret-token');
});

// The first text fails in JSON.parse, the second has no data, the third fails when data is read
// from null, and the fourth fails in decryption.
test.each(['no JSON', '{}', 'null', '{"data":{"accessToken":"{}","isEncrypted":true}}'])(
  'an entry that cannot be read counts as missing: %s',
  (text) => {
    webStorage.setItem('QUARVEL_SESSION', text);
    expect(appStorage.get('SESSION')).toBeNull();
    expect(appStorage.has('SESSION')).toBe(false);
    expect(tokenStore.isAuthenticated()).toBe(false);
  },
);

test('a record without a token is a session, but nobody is signed in', () => {
  appStorage.put('SESSION', { previousUrl: '/app/cases' });
  expect(appStorage.has('SESSION')).toBe(true);
  expect(tokenStore.isAuthenticated()).toBe(false);

  // Clearing stores a new record, so previousUrl goes too. An empty token isn't encrypted, which
  // is why no isEncrypted mark is expected.
  tokenStore.clearToken();
  expect(appStorage.get('SESSION')).toEqual({ accessToken: '' });
});

test('a disk that fills up costs the next visit, not this one', () => {
  const disk = new Map([['session', 'old']]);
  const storage = createWebStorage({
    getItem: (key) => disk.get(key) ?? null,
    setItem: () => {
      throw new Error('Quota exceeded');
    },
    removeItem: (key) => void disk.delete(key),
  });
  storage.setItem('session', 'new');

  expect(storage.getItem('session')).toBe('new');
  expect(disk.size).toBe(0);
});
