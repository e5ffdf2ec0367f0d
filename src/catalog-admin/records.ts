/** A role bundle is offered to people by their job role; any other is a part of such a bundle. */
export const BUNDLE_KINDS = { BUNDLE: 'bundle', ROLE_BUNDLE: 'role_bundle' } as const;

export type BundleKind = (typeof BUNDLE_KINDS)[keyof typeof BUNDLE_KINDS];

/** What people are at work, as the company's list of people calls it. */
export interface JobRole {
  readonly id: number;
  readonly name: string;
  readonly url?: string;
}

/** A job role, and the ids of the bundles from which its people choose. */
export interface JobRoleWithBundles extends JobRole {
  readonly url: string;
  readonly availableBundles: readonly number[];
}

/** Says by an expression whom a permission is for: `user.job_role.name == "Designer"`. */
export interface UserRule {
  readonly id: number;
  /** Permissions name the rule by this address. */
  readonly url: string;
  readonly rule: string;
}

/** Lets the people of a rule see things of the catalog. */
export interface EntityPermission {
  readonly id: number;
  readonly url: string;
  readonly rule: string;
  readonly entity_app_label: 'catalog';
  readonly entity_model: 'qvrbundle' | 'qvrproduct';
  readonly entity_filter: { readonly id: number } | { readonly pk__in: readonly number[] };
  readonly obj_permissions: readonly string[];
}

declare module '#/core/entities/entityRecords' {
  interface EntityRecords {
    jobRoles: JobRole;
    userRules: UserRule;
  }
}
