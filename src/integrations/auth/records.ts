/** One way to sign in, as `AUTH_BACKEND_TYPES` tells them apart. */
export interface AuthBackend {
  readonly id: number;
  /** Its own address: there it is changed and deleted. */
  readonly url: string;
  readonly name: string;
  readonly auth_backend: string;
  readonly enabled: boolean;
  /** The lowest is tried first. Numbers may repeat, and may be negative. */
  readonly ordering: number;
  readonly azure_client_id?: string;
  readonly azure_client_secret?: string;
  readonly azure_tenant_id?: string;
  readonly azure_login_via_oauth?: boolean;
  readonly base_url?: string;
  readonly api_key?: string;
  readonly enable_saml?: boolean;
}

/** Whether the agent may give people a new password at Azure. */
export interface RemoteUserCreateFlag {
  readonly value?: boolean;
}

/** An organisation that the server has opened at Okta for the company. */
export interface OktaTenant {
  readonly id: number;
  readonly url: string;
  readonly company_name: string;
  readonly okta_subdomain: string;
  readonly sys_date_created?: string;
}
