import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import { fetchList } from '#/backend/http/fetchList';
import type { Command } from '#/core/store/command';
import { createHierarchyThunks } from './createHierarchyThunks';
import { departmentHierarchyActions, locationHierarchyActions } from './hierarchyActions';
import type { HierarchyNode } from './records';

export const locationHierarchyThunks = {
  ...createHierarchyThunks({
    nodesCollectionEndpoint: 'qvrPlaces.locations',
    nodeTypeEndpoint: 'qvrPlaces.types',
    getNodeUrl: (locationID) =>
      apiEndpoints.genPath('qvrPlaces.locations.instance', { locationID }),
    typeNameField: 'location_type_name',
    getRootNodes: {
      start: locationHierarchyActions.getRootLocationsStart,
      success: locationHierarchyActions.getRootLocationsSuccess,
      fail: locationHierarchyActions.getRootLocationsFail,
    },
    getChildrenNodes: {
      start: locationHierarchyActions.getChildrenLocationsStart,
      success: locationHierarchyActions.getChildrenLocationsSuccess,
      fail: locationHierarchyActions.getChildrenLocationsFail,
    },
    getDefaultSelectedNode: {
      start: locationHierarchyActions.getDefaultSelectedLocationStart,
      success: locationHierarchyActions.getDefaultSelectedLocationSuccess,
      fail: locationHierarchyActions.getDefaultSelectedLocationFail,
    },
  }),

  /** The next page of places of one type, or of all that have nothing below them; after the last page, the first again. */
  getLeafNodes:
    ({ initial = false, locationType = '' } = {}): Command<Promise<readonly HierarchyNode[]>> =>
    async (dispatch, getState, { APIcall }) => {
      const { next } = getState().hierarchySelect.leaftNodesPagination;
      const filter = locationType
        ? `location_type.name__IEQ=${encodeURIComponent(locationType)}`
        : 'children__ISNULL=True';
      const firstPage = `${apiEndpoints.genPath('qvrPlaces.locations')}?qvr_filters=${filter}`;
      dispatch(locationHierarchyActions.getChildrenLocationsStart());
      try {
        const answer = await fetchList<HierarchyNode>(APIcall, {
          url: (!initial && next) || firstPage,
          token: true,
        });
        const page = answer;
        dispatch(locationHierarchyActions.getChildrenLocationsSuccess(page.results, page.next));
        return page.results;
      } catch (error) {
        dispatch(locationHierarchyActions.getChildrenLocationsFail());
        throw error;
      }
    },
};

export const departmentHierarchyThunks = createHierarchyThunks({
  nodesCollectionEndpoint: 'qvrUser.department',
  nodeTypeEndpoint: 'qvrUser.departmentType',
  getNodeUrl: (departmentID) =>
    apiEndpoints.genPath('qvrUser.department.instance', { departmentID }),
  typeNameField: 'department_type_name',
  getRootNodes: {
    start: departmentHierarchyActions.getRootDepartmentsStart,
    success: departmentHierarchyActions.getRootDepartmentsSuccess,
    fail: departmentHierarchyActions.getRootDepartmentsFail,
  },
  getChildrenNodes: {
    start: departmentHierarchyActions.getChildrenDepartmentsStart,
    success: departmentHierarchyActions.getChildrenDepartmentsSuccess,
    fail: departmentHierarchyActions.getChildrenDepartmentsFail,
  },
  getDefaultSelectedNode: {
    start: departmentHierarchyActions.getDefaultSelectedDepartmentStart,
    success: departmentHierarchyActions.getDefaultSelectedDepartmentSuccess,
    fail: departmentHierarchyActions.getDefaultSelectedDepartmentFail,
  },
});
