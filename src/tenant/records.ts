import type { TenantLabel } from '#/core/tenant/records';

export const TENANT_IMAGE_TYPES = {
  ALTERNATE_LOGO: 'alternate_logo',
  AVATAR: 'avatar',
  BACKGROUND: 'background',
  BOT: 'bot',
  FAVICON: 'favicon',
  LOGO: 'logo',
  META: 'meta',
} as const;

export type TenantImageType = (typeof TENANT_IMAGE_TYPES)[keyof typeof TENANT_IMAGE_TYPES];

export interface TenantImageRecord {
  readonly id: number;
  /** Address of this record, asked again when its signed links may have expired. */
  readonly url: string;
  readonly type: TenantImageType;
  readonly image?: string | null;
  /** Preferred to `image`. */
  readonly svg?: string | null;
  /** Among images of one type the lowest is drawn. */
  readonly ordering: number;
  readonly width?: number | null;
  readonly height?: number | null;
}

/** A host name of the company. */
export interface TenantDomain {
  readonly id: number;
  readonly domain: string;
  readonly is_primary: boolean;
  readonly is_primary_for_email: boolean;
  /** Address of the company's record. */
  readonly tenant: string;
}

export interface TenantLabelChange extends Omit<TenantLabel, 'id'> {
  readonly update?: boolean;
  /** Wins over `update`. */
  readonly delete?: boolean;
}

/** One value of the company's configuration. */
export interface TenantConfigValue {
  readonly key: string;
  /** `isConfigOn` reads what switches something on. */
  readonly value: string | number | boolean;
}
