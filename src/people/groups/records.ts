/** A saved audience, as announcements address it. */
export interface UserGroup {
  readonly id: number;
  readonly name: string;
  readonly active?: boolean;
  /** Whom it means: see `groupExpression`. */
  readonly filter?: string | null;
  /** Who made it, and alone may change it. */
  readonly owner?: { readonly id: number; readonly email?: string | null } | null;
  readonly sys_date_created?: string;
}

/** The parts of a group's `filter`, each as it is written there. */
export interface GroupParts {
  /** People who were picked by hand. */
  readonly users: readonly string[];
  readonly filters: readonly string[];
}

/** Somebody whom a group means. */
export interface GroupMember {
  readonly id: number;
  readonly first_name?: string | null;
  readonly last_name?: string | null;
  readonly email?: string | null;
}
