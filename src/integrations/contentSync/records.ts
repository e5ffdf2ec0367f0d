export interface ConfluenceCredentials {
  readonly url: string;
  readonly username: string;
  readonly api_token: string;
}

export interface SharepointCredentials {
  readonly url: string;
  readonly tenant_id: string;
  readonly client_id: string;
  readonly secret_id: string;
}

/** What a test of a connection has found out. */
export interface ConnectionAnswer {
  readonly CONNECTION_IS_SET: boolean;
  readonly CONNECTION_IS_VALID: boolean;
  /** Explains the result. */
  readonly message?: string;
}

/** What came of fetching content from a source. Its time is in UTC, and absent where that has never been done. */
export interface ContentSyncStatus {
  readonly datetime?: string;
  readonly results?: { readonly [Count in SyncCount]?: number };
}

export type SyncCount = 'found' | 'added' | 'updated' | 'archived' | 'deleted';

/** In UTC: days as "mon", the time as "21:30". */
export interface ScheduledSync {
  readonly days: readonly string[];
  readonly time: string;
}

/** Beside the schedule a source may have a list of what is fetched from it: "EN,HR". */
export interface ContentSyncSettings {
  readonly scheduled_sync?: ScheduledSync | null;
  readonly [field: string]: unknown;
}
