import type { EntityId } from '#/core/entities/entityRecords';

/** A place, department, job role or kind of device. */
export interface AudienceEntry {
  readonly id: EntityId | null;
  /** Empty until somebody has looked it up. */
  readonly name: string;
  /** Of places. */
  readonly code?: string;
}

/** In the order in which people read them. */
export const AUDIENCE_LISTS = [
  'locations',
  'departments',
  'job_roles',
  'computerType',
  'mobileType',
  'deviceType',
] as const;

export type AudienceList = (typeof AUDIENCE_LISTS)[number];

/** An empty one means everybody. */
export type AudienceCondition = {
  readonly [List in AudienceList]?: readonly AudienceEntry[];
} & {
  readonly include_new_hire?: boolean;
  readonly include_remote?: boolean;
} & {
  /** What nobody can read is a key of its own, word for word. */
  readonly [term: string]: readonly AudienceEntry[] | boolean | undefined;
};

/** Everything that carries an audience, such as a line of an answer. */
export interface AudienceHolder {
  readonly locationdeptrole?: AudienceCondition | null;
}

export function isAudienceList(key: string): key is AudienceList {
  return (AUDIENCE_LISTS as readonly string[]).includes(key);
}

/** What is a condition besides the lists. A flag that is off is none. */
export function listCustomConditions(condition: AudienceCondition): readonly string[] {
  return Object.entries(condition)
    .filter(([key, value]) => !isAudienceList(key) && (Array.isArray(value) || value === true))
    .map(([key]) => key);
}
