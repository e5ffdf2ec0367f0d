import { appStorage } from './appStorage';

/** The access token as it lies in storage. */
export const tokenStore = {
  /** Empty when nobody is signed in. */
  getToken: (): string => appStorage.get('SESSION')?.accessToken ?? '',

  isAuthenticated: (): boolean => tokenStore.getToken() !== '',

  /** Replaces the whole stored session by one that holds only the token. */
  setToken(token: unknown = ''): void {
    if (typeof token === 'string') appStorage.put('SESSION', { accessToken: token });
  },

  clearToken: (): void => tokenStore.setToken(''),
};
