/*
 * Joins the permission groups in the store with the nodes of places and departments, which are
 * kept by id, so that a view gets names and not just numbers. createSelector remembers its last
 * result: the same array comes back until the groups or one of the two node maps change.
 */
import { createSelector } from '@reduxjs/toolkit';
import type { RootState } from '#/core/store/rootState';
import { selectDepartmentsById, selectLocationsById } from '#/people/hierarchy/hierarchySelectors';
import type { HierarchyTreeNode, NodesByID } from '#/people/hierarchy/records';
import type { ProductPermissionGroup } from '../productPermissionsState';

/** A group with the places and departments themselves in place of their ids. */
export interface ShownPermissionGroup extends Omit<ProductPermissionGroup, 'parsedRule'> {
  /**
   * Only these two lists are exchanged; job roles stay ids, and ruleID is kept.
   */
  readonly parsedRule: Omit<ProductPermissionGroup['parsedRule'], 'departments' | 'locations'> & {
    readonly departments: readonly HierarchyTreeNode[];
    readonly locations: readonly HierarchyTreeNode[];
  };
}

/** Null while they aren't loaded. */
export const selectProductPermissionGroups: (
  state: RootState,
) => readonly ShownPermissionGroup[] | null = createSelector(
  [
    ({ productPermissions }: RootState) => productPermissions.permissionGroups.values,
    selectLocationsById,
    selectDepartmentsById,
  ],
  (groups, locations, departments) =>
    groups?.map((group) => ({
      ...group,
      parsedRule: {
        ...group.parsedRule,
        locations: find(locations, group.parsedRule.locations),
        departments: find(departments, group.parsedRule.departments),
      },
    })) ?? null,
);

/** What has been deleted since is left out. */
function find(nodes: NodesByID, ids: readonly number[]): readonly HierarchyTreeNode[] {
  // The result can be shorter than ids, so positions in the two don't correspond; the order of the
  // rest is kept.
  return ids.map((id) => nodes[id]).filter((node) => node !== undefined);
}
