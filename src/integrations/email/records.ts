/** How the server gets into one mailbox. Which fields beside the first ones there are is up to the `email_type`. */
export interface EmailCredential {
  readonly id: number;
  readonly eid: string;
  readonly name: string;
  readonly email_address: string;
  /** "EXCHANGE", "EXCHANGE_OAUTH" or "GMAIL". */
  readonly email_type: string;
  /** What the client asks for. */
  readonly primary?: boolean;
  /** What the server has decided. */
  readonly is_primary?: boolean;
  /** Mail that comes in becomes cases, too. */
  readonly is_for_case?: boolean;
  readonly password?: string;
  readonly domain?: string;
  readonly server_name?: string;
  readonly use_autodiscover?: boolean;
  readonly text_creds?: { readonly app_id?: string; readonly tenant_id?: string };
  readonly secret_creds?: { readonly client_secret?: string };
  /** Empty until the mailbox's owner has agreed. */
  readonly extra_creds?: { readonly updated_at?: string };
  readonly sys_custom_fields?: { readonly oauth_authorized_by?: string };
  readonly qvr_service_department?: number | null;
}

/** Makes cases of the mail that comes into a mailbox. */
export interface CaseGenerator {
  readonly id: number;
  readonly eid: string;
  readonly active: boolean;
  /** The mailbox's `EmailCredential`. */
  readonly email_account: number;
  /** Whose cases they are; null for everybody's. */
  readonly qvr_service_department?: { readonly id: number; readonly name: string } | null;
  readonly last_email_scan_time?: string;
}
