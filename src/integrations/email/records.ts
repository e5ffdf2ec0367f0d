export const EMAIL_ACCOUNT_TYPES = {
  /** With a password. */
  EXCHANGE: 'EXCHANGE',
  /** As an application. */
  EXCHANGE_OAUTH: 'EXCHANGE_OAUTH',
  /** With the consent of the mailbox's owner. */
  GMAIL: 'GMAIL',
} as const;

/** For whom a connection is tested. Only the result of "PRIMARY" is shown on the page of the main mailbox. */
export const EMAIL_TEST_CONTEXTS = { CASE: 'CASE', PRIMARY: 'PRIMARY' } as const;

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
  readonly sys_date_created?: string;
}

/** What is sent for a new one. */
export type NewCredential = Pick<EmailCredential, 'name' | 'email_address' | 'email_type'> &
  Partial<EmailCredential>;

export type CredentialChanges = Partial<EmailCredential> & Pick<EmailCredential, 'id'>;

/** The same on one level, as forms have it. */
export type FlatCredential = {
  readonly name: string;
  readonly email_address: string;
  readonly email_type: string;
  readonly primary: boolean;
  readonly password: string;
  readonly domain: string;
  readonly server_name: string;
  readonly app_id: string;
  readonly tenant_id: string;
  readonly client_secret: string;
  readonly use_autodiscover: boolean;
};

export const EMPTY_EMAIL_CREDENTIAL: FlatCredential = {
  name: '',
  email_address: '',
  email_type: EMAIL_ACCOUNT_TYPES.EXCHANGE_OAUTH,
  primary: false,
  password: '',
  domain: '',
  server_name: '',
  app_id: '',
  tenant_id: '',
  client_secret: '',
  use_autodiscover: false,
};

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

/** A mailbox that the virtual agent reads, for one department or for all. Two of them may read the same account. */
export interface TellwynInbox extends CaseGenerator {
  /** Absent where nobody has listed it. */
  readonly credential?: EmailCredential;
}
