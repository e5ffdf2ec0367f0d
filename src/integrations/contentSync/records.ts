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
