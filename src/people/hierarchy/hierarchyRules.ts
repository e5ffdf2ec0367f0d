import { entityRules } from '#/core/entities/entityRules';
import { putRecords } from '#/core/entities/entityTable';
import type { departmentHierarchyActions, locationHierarchyActions } from './hierarchyActions';
import type { HierarchyNode } from './records';

type Nodes = readonly HierarchyNode[];

export const departmentRules = entityRules<HierarchyNode, typeof departmentHierarchyActions>({
  GET_ROOT_DEPARTMENTS_SUCCESS: (departments, { rootDepartments }) =>
    putRecords(departments, rootDepartments),
  GET_CHILDREN_DEPARTMENTS_SUCCESS: (departments, { childrenDepartments }) =>
    putRecords(departments, childrenDepartments),
  GET_DEFAULT_SELECTED_DEPARTMENT_SUCCESS: (departments, { departments: loaded }) =>
    putRecords(departments, loaded),
  GET_PRODUCT_PERMISSION_GROUPS_SUCCESS: (
    departments,
    { departments: loaded }: { readonly departments: Nodes },
  ) => putRecords(departments, loaded),
});

export const locationRules = entityRules<HierarchyNode, typeof locationHierarchyActions>({
  GET_ROOT_LOCATIONS_SUCCESS: (locations, { rootLocations }) =>
    putRecords(locations, rootLocations),
  GET_CHILDREN_LOCATIONS_SUCCESS: (locations, { childrenLocations }) =>
    putRecords(locations, childrenLocations),
  GET_DEFAULT_SELECTED_LOCATION_SUCCESS: (locations, { locations: loaded }) =>
    putRecords(locations, loaded),
  GET_PRODUCT_PERMISSION_GROUPS_SUCCESS: (
    locations,
    { locations: loaded }: { readonly locations: Nodes },
  ) => putRecords(locations, loaded),
});
