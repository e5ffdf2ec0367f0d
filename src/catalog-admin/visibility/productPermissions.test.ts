/*
 * Runs thunks, reducer rules and selector together on a store whose APIcall is a TestServer with
 * prepared answers. Each test that needs a store gets a fresh one from open(), usually loads the
 * groups of products 3 and 5, dispatches a change, and then compares the requests sent and the
 * groups shown. The order of POST and DELETE is checked closely, because it decides who can see a
 * product between two requests.
 */
import { expect, test } from 'vitest';
import { createAppStore } from '#/app/createAppStore';
import { TestServer, type TestAnswer } from '#/testing/TestServer';
import { productPermissionActions } from './productPermissionActions';
import { productPermissionThunks } from './productPermissionCommands';
import { selectProductPermissionGroups } from './productPermissionSelectors';
import { productRuleExpression } from './productRuleExpression';

const { fromExpression, toExpression } = productRuleExpression;

// Ids come out in ascending order, so [10, 9] and [9, 10] give the same text. findOrCreateRule
// depends on that, as it looks a rule up by its text.
test.each([
  [[], [], [], '1==2'],
  [[10, 9], [], [], '(user.is_in_location(9) or user.is_in_location(10))'],
  [[], [], [5, 2], 'user.job_role_id in [2,5]'],
  [
    [7],
    [3],
    [4],
    '(user.is_in_location(7)) and (user.is_in_department(3)) and user.job_role_id in [4]',
  ],
])('places %j, departments %j and job roles %j are written as %s', (places, teams, roles, rule) => {
  expect(toExpression(places, teams, roles)).toBe(rule);
  // Reading a rule back yields the sorted ids, not the order given. The comparison is by number,
  // since the default sort would put 10 before 9.
  const sorted = [places, teams, roles].map((ids) => ids.toSorted((a, b) => a - b));
  const { departments, jobRoles, locations } = fromExpression(rule);
  expect([locations, departments, jobRoles]).toEqual(sorted);
});

const BERLIN = {
  id: 4,
  url: '/r/4/',
  rule: '(user.is_in_location(203) or user.is_in_location(299))',
};
const JOBS = { id: 6, url: '/r/6/', rule: 'user.job_role_id in [61]' };
const RBAC = '/rbac/v0.1';

/** Products 3 and 5 are variants that people in Berlin see, beside product 8. */
function open(answers: Readonly<Record<string, TestAnswer>> = {}) {
  // Product 8 is never loaded as a variant here, so each change to rule 4 has to carry it over
  // into the new permission.
  const permission = { id: 40, entity_filter: { pk__in: [8, 3, 5] } };
  const server = new TestServer({
    'GET /catalog/v0.1/product/3/permission_groups/': { groups: [4, 9] },
    'GET /catalog/v0.1/product/5/permission_groups/': { groups: [4] },
    [`GET ${RBAC}/group/4/rule/`]: BERLIN,
    [`GET ${RBAC}/group/9/rule/`]: { id: 9, rule: 'user.job_role.name == "Designer"' },
    'GET /places/v0.1/locations/203/': { id: 203, name: 'Harbour House', parent: 200 },
    'GET /places/v0.1/locations/200/': { id: 200, name: 'Berlin', children: [{ id: 203 }] },
    'GET /places/v0.1/locations/299/': 404,
    // Finds a rule only by its exact text, so saving with BERLIN.rule or JOBS.rule reuses rule 4
    // or 6 and creates none.
    [`GET ${RBAC}/user_rule/`]: ({ query }) => ({
      results: [BERLIN, JOBS].filter(({ rule }) => rule === (query as { rule: string }).rule),
    }),
    [`GET ${RBAC}/user_rule/4/entity_filters/`]: { results: [permission] },
    [`POST ${RBAC}/entity_permissions/`]: { id: 50 },
    ...answers,
  });
  const store = createAppStore({ APIcall: server });
  const load = () => store.dispatch(productPermissionThunks.getProductPermissionGroups([3, 5]));
  const listChanges = () =>
    server.requests
      .filter(({ method }) => method !== 'GET')
      .map(({ data, method, path }) => {
        // The rule is sent as a URL, of which only the id before the last slash is kept. A DELETE
        // carries no data, so its filter and rule are both undefined.
        const { entity_filter: filter, rule } = (data ?? {}) as Record<string, unknown>;
        return [
          `${method} ${path.replace(RBAC, '')}`,
          filter,
          String(rule).match(/\d+(?=\/$)/)?.[0],
        ];
      });
  return { store, load, listChanges, show: () => selectProductPermissionGroups(store.getState()) };
}

// Products 3 and 5 both name rule 4, which makes one group, 4-[3,5]. Rule 9 yields no ids and
// isn't the rule that nobody satisfies, so isOurs drops it.
test('variants that one rule unlocks stand in one group, without rules of others and places that are gone', async () => {
  const { load, show } = open();
  await load();
  expect(show()).toMatchObject([
    { id: '4-[3,5]', productIDs: [3, 5], parsedRule: { locations: [{ id: 203 }], ruleID: 4 } },
  ]);
  // Place 299 answers 404, and 200 was fetched only as the parent of 203, so one of the two places
  // in the rule is left.
  expect(show()?.[0]?.parsedRule.locations).toHaveLength(1);
});

// Rule 6 gets product 3 first. Then rule 4 loses 3 and also the unticked 5, because what to take
// away is read from the id 4-[3,5]; from [8, 3, 5] only [8] remains, posted before permission 40
// is deleted.
test('new people see the products before the former ones stop to, so that they never stand open', async () => {
  const { load, listChanges, show, store } = open();
  await load();
  store.dispatch(productPermissionActions.toggleProduct('4-[3,5]', 5));
  const { saveProductPermissionGroup: save } = productPermissionThunks;
  expect(await store.dispatch(save('4-[3,5]', JOBS.rule))).toBe('saved');
  expect(listChanges()).toEqual([
    ['POST /entity_permissions/', { pk__in: [3] }, '6'],
    ['POST /entity_permissions/', { pk__in: [8] }, '4'],
    ['DELETE /entity_permissions/40/', undefined, undefined],
  ]);
  expect(show()).toMatchObject([{ id: '6-[3]', parsedRule: { jobRoles: [61], locations: [] } }]);
});

// With the same rule, old and new products are exchanged in one step: [8, 3, 5] without 3 and 5 is
// [8], and the ticked 3 is added.
test('a change of the ticks alone takes one permission, and without a tick the group goes', async () => {
  const { load, listChanges, show, store } = open();
  await load();
  store.dispatch(productPermissionActions.toggleProduct('4-[3,5]', 5));
  const { saveProductPermissionGroup: save } = productPermissionThunks;
  await store.dispatch(save('4-[3,5]', BERLIN.rule));
  expect(listChanges()).toEqual([
    ['POST /entity_permissions/', { pk__in: [8, 3] }, '4'],
    ['DELETE /entity_permissions/40/', undefined, undefined],
  ]);
  // The first save renamed the group to 4-[3]. Unticking 3 leaves it empty, and the save then
  // passes it to removeProductPermissionGroup.
  store.dispatch(productPermissionActions.toggleProduct('4-[3]', 3));
  await store.dispatch(save('4-[3]', BERLIN.rule));
  expect(show()).toEqual([]);
});

test('what another group of the same people holds, too, stays theirs', async () => {
  const { removeProductPermissionGroup: remove } = productPermissionThunks;
  const { listChanges, load, show, store } = open();
  await load();
  // One of the two was just made, for one variant alone.
  const [group] = store.getState().productPermissions.permissionGroups.values ?? [];
  if (!group) throw new Error('no group');
  // The id has to change along with productIDs, because readGroup takes the products of other
  // groups from their ids.
  const second = { ...group, id: '4-[3]', productIDs: [3] };
  store.dispatch(productPermissionActions.addGroupSuccess(second));
  await store.dispatch(remove('4-[3,5]'));
  // Product 3 is also held by 4-[3], so removing 4-[3,5] takes only 5 away from rule 4.
  expect(listChanges()[0]).toEqual(['POST /entity_permissions/', { pk__in: [8, 3] }, '4']);
  expect(show()?.map(({ id }) => id)).toEqual(['4-[3]']);
});

test('a change that stops halfway shows both groups, and one that never began leaves all as it was', async () => {
  const { saveProductPermissionGroup: save } = productPermissionThunks;
  // Rule 6 already has both products when the DELETE for rule 4 fails. Permission 40 still lists 3
  // and 5, which the new [8] doesn't, so the failure counts and the save answers "both".
  const half = open({ [`DELETE ${RBAC}/entity_permissions/40/`]: 500 });
  await half.load();
  expect(await half.store.dispatch(save('4-[3,5]', JOBS.rule))).toBe('both');
  expect(half.show()?.map(({ id }) => id)).toEqual(['6-[3,5]', '4-[3,5]']);

  // The product is hidden already, so its group has to be there.
  const added = open({
    [`GET ${RBAC}/user_rule/`]: { results: [{ id: 4, url: '/r/4/', rule: '1==2' }] },
    [`DELETE ${RBAC}/entity_permissions/40/`]: 500,
  });
  // Here the failed DELETE is passed over: the new permission lists 8, 3, 5 and 7, so the old one
  // only repeats part of it.
  await added.store.dispatch(productPermissionThunks.addProductPermissionGroup(7));
  expect(added.show()?.map(({ id }) => id)).toEqual(['4-[7]']);

  // The first POST fails, so nothing of rule 4 has been touched and the error reaches the caller;
  // that POST is the only change sent.
  const refused = open({ [`POST ${RBAC}/entity_permissions/`]: 500 });
  await refused.load();
  await expect(refused.store.dispatch(save('4-[3,5]', JOBS.rule))).rejects.toThrow('500');
  expect(refused.listChanges()).toHaveLength(1);
  const { productPermissions } = refused.store.getState();
  expect(productPermissions.savePermissionGroup.isLoading).toBe(false);
});
