import type { MessageId } from '#/i18n/messageIds';

/** How somebody has signed in, as it is stored. */
export const KIT_AUTH_TYPES = {
  BASIC: '4241534943',
  OAUTH: '4f41555448',
  SAML: '0053414d4c',
} as const;

export type KitAuthType = (typeof KIT_AUTH_TYPES)[keyof typeof KIT_AUTH_TYPES];

export interface KitSession {
  /** Null while nobody is signed in. */
  readonly accessToken: string | null;
  readonly authType: KitAuthType;
  readonly sessionIndex?: string;
}

/** What people are told: words of ours, those of a failure, or nothing. */
export type KitMessage = MessageId | Error | null;

export interface KitTenant {
  readonly id?: number;
  readonly name?: string;
  readonly domain?: string;
  readonly is_primary?: boolean;
  readonly is_primary_for_email?: boolean;
  readonly branding_obj?: { readonly color_primary?: string; readonly header_color?: string };
  /** Where the company's identity provider signs people in, if it has one. */
  readonly authorizationEndpoint?: string;
  /** Addresses of pictures, by their type. */
  readonly images?: Readonly<Record<string, string>>;
  readonly theme?: { readonly color: { readonly primary: string; readonly secondary: string } };
}

/** Stands in until the company is known. */
export const KIT_DEFAULT_TENANT = {
  branding_obj: { color_primary: '#2db59e', header_color: '#e59925' },
} as const satisfies KitTenant;
