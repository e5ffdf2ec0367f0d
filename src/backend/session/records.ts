import type { ListAnswer } from '#/backend/http/httpTypes';

export const SIGN_IN_REFUSED = 'Unable to login with the credentials provided';

/** Who acts as whom. All null while nobody has impersonated anybody. */
export interface Impersonation {
  readonly impersonatingUser: number | null;
  /** Sent with every call, so that the server answers as that user. */
  readonly impersonatingUserEid: string | null;
  readonly originalUser: number | null;
  readonly original_delegate_of: readonly number[] | null;
}

/** A session as it lies in storage. Which fields are there depends on who wrote it last. */
export interface StoredSession {
  accessToken?: string | null;
  isEncrypted?: boolean;
  readonly currentUser?: number | null;
  readonly impersonation?: Impersonation;
  readonly previousUrl?: string | null;
  readonly sessionIndex?: string | null;
  readonly tokenCreation?: number | null;
}

/** One place where a user is signed in. */
export interface ActiveSessionDetail {
  readonly last_logged_in?: string;
  /** The first name counts. */
  readonly browser?: readonly string[];
  readonly os?: readonly string[];
  readonly remote_ip?: string;
}

export interface ActiveSession {
  readonly username?: string;
  readonly details?: readonly ActiveSessionDetail[];
}

export type ActiveSessionsAnswer = ListAnswer<ActiveSession>;

/** What an administrator last saw of one user's sessions. */
export interface UserAccessTokens extends Partial<ActiveSessionsAnswer> {
  readonly isLoading: boolean;
  readonly errors?: unknown;
}
