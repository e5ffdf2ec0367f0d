import { createContext, useContext } from 'react';
import type { SignOnResult } from '#/backend/shells/PlatformDetector';
import type { AuthState } from './authReducer';
import type { RequestInstance } from './createRequestInstance';

export interface AuthContextValue extends Pick<AuthState, 'profile' | 'status'> {
  readonly message: string;
  readonly requestInstance: RequestInstance;
  /** For what can't go through `requestInstance`. It must not be shown or stored anywhere. */
  readonly UNSAFE_accessToken: string | null;
  /** These three are there while nobody is signed in. */
  readonly login?: (username: string, password: string) => Promise<void>;
  readonly onSuccessfulSSO?: (result: SignOnResult) => Promise<void>;
  readonly onFailedSSO?: (error: unknown) => void;
  /** And this one while somebody is. */
  readonly logout?: () => Promise<void>;
  /** What else the server said at the start. */
  readonly [field: string]: unknown;
}

export const AuthContext = createContext<AuthContextValue | null>(null);

/** Who is signed in, what the server said at the start, and the way out. */
export function useBootstrapStart(): AuthContextValue {
  const context = useContext(AuthContext);
  if (!context) {
    throw new Error('useBootstrapStart Hook can only be called inside AuthContext.Provider!!');
  }
  return context;
}
