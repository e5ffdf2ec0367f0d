import { orNotFound, requireGroup } from '../engine/call';
import { answerList } from '../engine/list';
import { Table } from '../engine/records';
import type { World } from '../world';

/** Matti looks after every building, and one of each house's people after its post. */
const POST = [145, 142, 134, 117, 130];

/** Who looks after which place, and in what. Fire safety is still open in the first house. */
export function addSiteManagerRoutes({ locations, routes, users }: World): void {
  const buildings = locations.all().filter(({ location_type_name: type }) => type === 'building');
  const managers = new Table(
    buildings.flatMap(({ id: location }, index) => [
      { id: location * 10, label: 'Site manager', location, user: 143 },
      { id: location * 10 + 1, label: 'Post and visitors', location, user: POST[index] ?? 143 },
      ...(index === 0
        ? [{ id: location * 10 + 2, label: 'Fire safety', location, user: null }]
        : []),
    ]),
  );
  const describe = (row: { readonly user: number | null }) => ({
    ...row,
    user_full_name: users.get(row.user)?.full_name ?? null,
  });
  const path = 'case_mgmt/v0.1/location_user';
  routes.get(path, ({ address }) => answerList(managers.all().map(describe), address));
  routes.patch(`${path}/:id`, (call) => {
    requireGroup(call, 'ADMIN');
    const { id } = orNotFound(users.get(Number(call.body.user)));
    return describe(orNotFound(managers.change(call.params.id ?? '', { user: id })));
  });
}
