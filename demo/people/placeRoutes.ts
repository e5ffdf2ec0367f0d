/*
 * Serves locations and departments through the same pair of routes, one for the list and one for a
 * single node, and lists the types of both trees. The trees can only be read here, apart from the
 * note on a location.
 */
import { orNotFound, requireGroup, type Call } from '../engine/call';
import { answerList } from '../engine/list';
import { toText, type Table } from '../engine/records';
import { DEPARTMENT_TYPES, LOCATION_TYPES, type TreeNode } from './places';
import type { World } from '../world';

export function addPlaceRoutes({ departments, locations, routes }: World): void {
  const addTree = (path: string, nodes: Table<TreeNode>) => {
    routes.get(path, ({ address }: Call<unknown>) => {
      const onlyRoots = address.searchParams.get('roots') === 'yes';
      // Without `roots=yes` every node passes; with it, only those without a parent, such as the
      // countries.
      return answerList(
        nodes.all().filter(({ parent }) => !onlyRoots || parent === null),
        address,
        { isFilterEncodedTwice: true },
      );
    });
    routes.get(`${path}/:id`, ({ params }) => orNotFound(nodes.get(params.id)));
  };
  addTree('places/v0.1/locations', locations);
  addTree('qvruser/v0.1/department', departments);
  routes.patch('places/v0.1/locations/:id', (call) => {
    requireGroup(call, 'ADMIN');
    // Only `note` is taken from the body, so anything else sent along is ignored.
    return orNotFound(locations.change(call.params.id ?? '', { note: toText(call.body.note) }));
  });
  routes.get('places/v0.1/types', ({ address }) => answerList(LOCATION_TYPES, address));
  routes.get('qvruser/v0.1/department_type', ({ address }) =>
    answerList(DEPARTMENT_TYPES, address),
  );
}
