import { ACTION_TYPES } from '#/core/actionTypes';
import type { HierarchyNode, HierarchyType } from './records';

type Nodes = readonly HierarchyNode[];

export const locationHierarchyActions = {
  getRootLocationsStart: () => ({ type: ACTION_TYPES.GET_ROOT_LOCATIONS_START }),
  getRootLocationsSuccess: (rootLocations: Nodes) => ({
    type: ACTION_TYPES.GET_ROOT_LOCATIONS_SUCCESS,
    rootLocations,
  }),
  getRootLocationsFail: () => ({ type: ACTION_TYPES.GET_ROOT_LOCATIONS_FAIL }),
  getChildrenLocationsStart: () => ({ type: ACTION_TYPES.GET_CHILDREN_LOCATIONS_START }),
  /** `next` leads to the next page of places without children. */
  getChildrenLocationsSuccess: (childrenLocations: Nodes, next: string | null = null) => ({
    type: ACTION_TYPES.GET_CHILDREN_LOCATIONS_SUCCESS,
    childrenLocations,
    next,
  }),
  getChildrenLocationsFail: () => ({ type: ACTION_TYPES.GET_CHILDREN_LOCATIONS_FAIL }),
  getDefaultSelectedLocationStart: () => ({
    type: ACTION_TYPES.GET_DEFAULT_SELECTED_LOCATION_START,
  }),
  getDefaultSelectedLocationSuccess: (locations: Nodes) => ({
    type: ACTION_TYPES.GET_DEFAULT_SELECTED_LOCATION_SUCCESS,
    locations,
  }),
  getDefaultSelectedLocationFail: () => ({
    type: ACTION_TYPES.GET_DEFAULT_SELECTED_LOCATION_FAIL,
  }),
};

export const departmentHierarchyActions = {
  getRootDepartmentsStart: () => ({ type: ACTION_TYPES.GET_ROOT_DEPARTMENTS_START }),
  getRootDepartmentsSuccess: (rootDepartments: Nodes) => ({
    type: ACTION_TYPES.GET_ROOT_DEPARTMENTS_SUCCESS,
    rootDepartments,
  }),
  getRootDepartmentsFail: () => ({ type: ACTION_TYPES.GET_ROOT_DEPARTMENTS_FAIL }),
  getChildrenDepartmentsStart: () => ({ type: ACTION_TYPES.GET_CHILDREN_DEPARTMENTS_START }),
  getChildrenDepartmentsSuccess: (childrenDepartments: Nodes) => ({
    type: ACTION_TYPES.GET_CHILDREN_DEPARTMENTS_SUCCESS,
    childrenDepartments,
  }),
  getChildrenDepartmentsFail: () => ({ type: ACTION_TYPES.GET_CHILDREN_DEPARTMENTS_FAIL }),
  getDefaultSelectedDepartmentStart: () => ({
    type: ACTION_TYPES.GET_DEFAULT_SELECTED_DEPARTMENT_START,
  }),
  getDefaultSelectedDepartmentSuccess: (departments: Nodes) => ({
    type: ACTION_TYPES.GET_DEFAULT_SELECTED_DEPARTMENT_SUCCESS,
    departments,
  }),
  getDefaultSelectedDepartmentFail: () => ({
    type: ACTION_TYPES.GET_DEFAULT_SELECTED_DEPARTMENT_FAIL,
  }),
};

/** Note which parts of a tree are loaded. */
export const hierarchySelectActions = {
  cacheRootNodes: (hierarchyType: HierarchyType) => ({
    type: ACTION_TYPES.HIERARCHY_SELECT_CACHE_ROOT_NODES,
    hierarchyType,
  }),
  cacheChildrenNodes: (hierarchyType: HierarchyType, parentID: number) => ({
    type: ACTION_TYPES.HIERARCHY_SELECT_CACHE_CHILDREN_NODES,
    hierarchyType,
    parentID,
  }),
  cacheDefaultSelectedNode: (hierarchyType: HierarchyType, nodeID: number) => ({
    type: ACTION_TYPES.HIERARCHY_SELECT_CACHE_DEFAULT_SELECTED_NODE,
    hierarchyType,
    nodeID,
  }),
};
