import { orNotFound, requireGroup, Reply, type Call } from './call';
import { answerList, type ListOptions } from './list';
import type { Fields, Id, Table } from './records';
import type { Routes } from './routes';

interface ResourceOptions<Row, User> extends ListOptions {
  /** Role groups that may add, change and remove; nobody when not given. */
  readonly editors?: readonly string[];
  /** Makes a whole record out of what was sent; the table's next id comes with it. */
  readonly create?: (call: Call<User>, id: number) => Row;
  /** Which of the records the person gets to see; all when not given. */
  readonly isVisible?: (row: Row, user: User) => boolean;
}

/** Lets a table of records be listed and read, and by some people changed, below one path. */
export function addResource<
  Row extends Fields & { readonly id: Id },
  User extends { readonly groups: readonly string[] },
>(
  routes: Routes<User>,
  path: string,
  table: Table<Row>,
  { editors = [], create, isVisible = () => true, ...listOptions }: ResourceOptions<Row, User> = {},
): void {
  const find = ({ params, user }: Call<User>) => {
    const row = orNotFound(table.get(params.id));
    return orNotFound(isVisible(row, user) ? row : undefined);
  };
  const change = (call: Call<User>) => {
    requireGroup(call, ...editors);
    const { id } = find(call);
    return table.change(id, { ...call.body, id } as Partial<Row>);
  };
  routes.get(path, ({ address, user }) =>
    answerList(
      table.all().filter((row) => isVisible(row, user)),
      address,
      listOptions,
    ),
  );
  routes.get(`${path}/:id`, find);
  if (editors.length === 0) return;
  routes.patch(`${path}/:id`, change);
  routes.put(`${path}/:id`, change);
  routes.delete(`${path}/:id`, (call) => {
    requireGroup(call, ...editors);
    table.remove(find(call).id);
    return new Reply(204);
  });
  if (!create) return;
  routes.post(path, (call) => {
    requireGroup(call, ...editors);
    return new Reply(201, table.put(create(call, nextId(table))));
  });
}

export function nextId(table: Table<{ readonly id: Id }>): number {
  return Math.max(0, ...table.all().map(({ id }) => Number(id) || 0)) + 1;
}
