import type { UnknownRecord } from '#/core/entities/entityRecords';

/** The two trees that the server keeps. */
export const HIERARCHY_TYPES = {
  DEPARTMENTS: 'DEPARTMENTS',
  LOCATIONS: 'LOCATIONS',
} as const;

export type HierarchyType = keyof typeof HIERARCHY_TYPES;

/** The field in which the nodes of a tree carry the name of their type. */
export type TypeNameField = 'department_type_name' | 'location_type_name';

/** A place or a department as the server sends it. */
export interface HierarchyNode {
  readonly id: number;
  readonly name: string;
  readonly code?: string;
  /** Absolute address of the record, ending in "/". */
  readonly url?: string;
  /** Empty at the top. */
  readonly parent?: number | null;
  /** Records, or their bare ids. */
  readonly children?: readonly ({ readonly id: number } | number)[];
  /** Such as "country", "city", "building" or "floor". */
  readonly location_type_name?: string;
  readonly department_type_name?: string;
  /** What people should know of a place. */
  readonly note?: string | null;
  readonly ancestry?: {
    readonly city?: string | null;
    readonly state?: string | null;
    readonly ancestry_id_list?: readonly number[];
  };
}

/** A node with those of its children that are loaded. */
export interface HierarchyTreeNode extends Omit<HierarchyNode, 'children'> {
  readonly children: readonly HierarchyTreeNode[];
  /** Absent when the server didn't tell the children. */
  readonly isLeaf?: boolean;
}

export type NodesByID = Readonly<Record<number, HierarchyTreeNode>>;

/** A kind of place or department. */
export interface HierarchyNodeType extends UnknownRecord {
  /** What the nodes of this type carry in their type field. */
  readonly name: string;
  /** Empty for the type at the top. */
  readonly parent?: unknown;
  /** The type below it; none at the bottom. */
  readonly child_type?: { readonly name: string } | null;
}

declare module '#/core/entities/entityRecords' {
  interface EntityRecords {
    readonly departments: HierarchyNode;
    readonly locations: HierarchyNode;
  }
}
