import { expect, test } from 'vitest';
import { createAppStore } from '#/app/createAppStore';
import { bundleActions } from '#/catalog/bundles/bundleActions';
import { sessionActions } from '#/backend/session/sessionActions';
import { catalogActions } from '#/catalog/catalogActions';
import { appHistory } from '#/core/routes/appHistory';
import { TestServer, type TestAnswer } from '#/testing/TestServer';
import { bundleThunks } from './bundleCommands';
import { bundleItemThunks } from './bundleItemCommands';
import { bundlePermissionThunks } from './bundlePermissionCommands';
import { findJobRoleRule, findOwnRule, writeJobRoleRule } from './jobRoleRuleTexts';
import { BUNDLE_KINDS } from './records';

const RULES = [
  { id: 1, url: '/r/1/', rule: 'user.job_role.name != "Manager"' },
  { id: 2, url: '/r/2/', rule: 'user.job_role.name == "Chef" or user.job_role.name == "Manager"' },
  { id: 3, url: '/r/3/', rule: 'user.job_role.name=="Senior Manager"' },
];
const ROLES = [
  { id: 61, name: 'Manager' },
  { id: 62, name: 'Senior Manager' },
];

test('a job role only takes a rule for its own that admits exactly its people', () => {
  const named = (rule: string) => [...RULES, { id: 9, url: '/r/9/', rule }];
  expect(findOwnRule('Manager', RULES)).toBeUndefined();
  expect(findOwnRule('Senior Manager', RULES)?.id).toBe(3);
  for (const name of ['Manager', 'Chef (head)+.', 'The "boss"']) {
    expect(findJobRoleRule(name, named(writeJobRoleRule(name)))?.id).toBe(9);
  }
  // What was granted before may hang on another rule.
  expect(findJobRoleRule('Manager', RULES)?.id).toBe(1);
});

function open(answers: Readonly<Record<string, TestAnswer>>) {
  const server = new TestServer({
    'GET /qvruser/v0.1/job_role/': { count: 2, results: ROLES },
    'GET /qvruser/v0.1/job_role/permissions/': {
      job_role_permissions: { 'Senior Manager': { id: 62, bundles: [5] } },
    },
    'GET /rbac/v0.1/user_rule/': { count: 3, results: RULES },
    'POST /rbac/v0.1/user_rule/': ({ data }) => ({ id: 7, url: '/r/7/', ...(data as object) }),
    ...answers,
  });
  const store = createAppStore({ APIcall: server });
  const listChanges = () =>
    server.requests
      .filter(({ method }) => method !== 'GET')
      .map(({ method, path, data }) => [`${method} ${path.replace(/^.*v0\.1/, '')}`, data]);
  return { server, store, dispatch: store.dispatch, listChanges };
}

test('one more job role sees a bundle by a rule of its own, and a refused change frees the choice', async () => {
  const { store, dispatch, listChanges } = open({
    'POST /rbac/v0.1/entity_permissions/': { id: 1 },
  });
  await dispatch(bundlePermissionThunks.loadBundleJobRoles());
  const add = (newValues: readonly number[]) =>
    dispatch(bundlePermissionThunks.addBundlePermission({ bundleID: 5, newValues }));
  await expect(add([62])).rejects.toThrow('One role at the time');
  await expect.poll(() => store.getState().bundles.isLoadingPermissions).toBe(false);
  await add([62, 61]);
  expect(listChanges()).toEqual([
    ['POST /user_rule/', { rule: 'user.job_role.name == "Manager"' }],
    [
      'POST /entity_permissions/',
      expect.objectContaining({ entity_filter: { id: 5 }, rule: '/r/7/' }),
    ],
  ]);
});

test('a new bundle gets its items and job roles, and stays when one of them is refused', async () => {
  const { dispatch, listChanges } = open({
    'POST /catalog/v0.1/bundle/': { id: 8, role_bundle: true },
    'POST /catalog/v0.1/bitem/': ({ data }) => ((data as { weight: number }).weight ? {} : 500),
  });
  await dispatch(bundlePermissionThunks.loadBundleJobRoles());
  dispatch(catalogActions.loadProductsSuccess([{ id: 3, product_family: 30 }]));
  dispatch(bundleActions.addTemporaryBundleItem({ bundleItemType: 'PRODUCT_BUNDLE', bundle: 5 }));
  dispatch(bundleActions.addTemporaryBundleItem({ bundleItemType: 'PRODUCT', product: 3 }));
  dispatch(bundleActions.setBundleJobRoleTemporaryPermissions([61, 62]));
  const values = { name: 'A desk', role_bundle: true, status: 'ACTIVE' };
  const create = () => dispatch(bundleThunks.createNewBundle(values));
  await Promise.all([create(), create()]);
  expect(listChanges()).toMatchObject([
    ['POST /bundle/', values],
    ['POST /bitem/', { parent: 8, type: 'BUNDLE', bundle: 5, weight: 0 }],
    ['POST /bitem/', { type: 'PRODUCT_FAMILY', product: null, product_family: 30, weight: 1 }],
    ['POST /user_rule/', {}],
    ['POST /entity_permissions/', { rule: '/r/7/' }],
    ['POST /entity_permissions/', { rule: '/r/3/' }],
  ]);
  expect(appHistory.location.pathname).toBe('/admin/role-bundle/detail/8');
});

test('a bundle that is still being created keeps its items, and whoever begins another one stays there', async () => {
  const { dispatch, listChanges } = open({ 'POST /catalog/v0.1/bundle/': { id: 8 } });
  dispatch(bundleActions.addTemporaryBundleItem({ bundleItemType: 'PRODUCT', product: 3 }));
  const creating = dispatch(bundleThunks.createNewBundle({ name: 'A desk', status: 'DRAFT' }));
  appHistory.push('/admin/bundle/new');
  dispatch(bundleActions.clearTemporaryBundleItem());
  await creating;
  expect(listChanges()).toMatchObject([
    ['POST /bundle/', {}],
    ['POST /bitem/', { parent: 8, product: 3 }],
  ]);
  expect(appHistory.location.pathname).toBe('/admin/bundle/new');
});

test('an item is put back when nothing can take its place', async () => {
  const { dispatch, listChanges } = open({
    'POST /catalog/v0.1/bitem/': ({ data }) =>
      (data as { product: number }).product === 4 ? 500 : {},
  });
  const old = { id: 51, parent: 5, type: 'PRODUCT', product: 3, weight: 2 };
  const replacing = bundleItemThunks.replaceBundleItem(old, { parent: 5, product: 4, weight: 2 });
  await expect(dispatch(replacing)).rejects.toThrow('Status 500');
  expect(listChanges()).toMatchObject([
    ['DELETE /bitem/51/', undefined],
    ['POST /bitem/', { product: 4, weight: 2 }],
    ['POST /bitem/', { product: 3, weight: 2, display: true }],
  ]);
});

test('what ends late leaves the bundle that is open by then', async () => {
  const bundle = { id: 5, name: 'Old', items: [] };
  const { store, dispatch } = open({
    'GET /catalog/v0.1/bundle/5/': bundle,
    'GET /catalog/v0.1/bundle/7/': { id: 7, items: [] },
    'PATCH /catalog/v0.1/bundle/5/': { ...bundle, name: 'New' },
  });
  await dispatch(bundleThunks.loadBundleDetailAdmin(5));
  const saving = dispatch(bundleThunks.updateBundle(5, { name: 'New' }));
  const late = dispatch(bundleThunks.loadBundleDetailAdmin(5));
  dispatch(bundleActions.clearCurrentBundleDetail());
  await Promise.all([dispatch(bundleThunks.loadBundleDetailAdmin(7)), saving, late]);
  expect(store.getState().bundles.currentBundle.id).toBe(7);
});

test('what a bundle holds is loaded once, and no longer comes to whoever signs in next', async () => {
  const { server, store, dispatch } = open({
    'GET /catalog/v0.1/bundle/5/': { id: 5, items: [{ id: 51, product: 3 }] },
    'GET /catalog/v0.1/product/3/': { id: 3, name: 'For directors' },
  });
  const ask = () => dispatch(bundleThunks.loadBundleDetailAdmin(5));
  const countProducts = () => store.getState().entities.products.ids.length;
  const late = ask();
  await expect.poll(() => server.requests.at(-1)?.path).toContain('/product/3/');
  dispatch(sessionActions.userLogout());
  await late;
  expect(countProducts()).toBe(0);

  await ask();
  expect(countProducts()).toBe(1);
  await dispatch(bundleThunks.reloadBundle(5));
  expect(server.requests.at(-1)?.path).toBe('/catalog/v0.1/bundle/5/');
});

test('the products of a bundle come by themselves, or with their variants', async () => {
  const { server, store, dispatch } = open({
    'GET /catalog/v0.1/product/': { results: [{ id: 3 }] },
  });
  const items = [
    { id: 51, type: 'PRODUCT', product: 3 },
    { id: 52, type: 'PRODUCT_FAMILY', product_family: 30 },
  ];
  const bundle = { id: 5, items };
  expect(await dispatch(bundleThunks.loadBundleItemsProducts(bundle))).toBe(bundle);
  expect(await dispatch(bundleThunks.loadBundleItemsProductFamilies(bundle))).toBe(bundle);
  expect(server.requests).toMatchObject([
    { query: { qvr_filters: 'id__EQ=3' } },
    { query: { qvr_filters: 'product_family__EQ=30' } },
  ]);
  expect(store.getState().entities.products.ids).toEqual([3]);
});

test('items get their places at once, and people hear once of what is refused', async () => {
  const { server, dispatch } = open({ 'PATCH /catalog/v0.1/bitem/52/': 500 });
  const items = [51, 52, 53].map((id, weight) => ({ id, weight }));
  await expect(dispatch(bundleItemThunks.reOrderBundleItems(items))).rejects.toThrow('500');
  const sent = server.requests.map(({ data, path }) => [path.match(/\d+(?=\/$)/)?.[0], data]);
  expect(sent).toEqual([
    ['51', { weight: 0 }],
    ['52', { weight: 1 }],
    ['53', { weight: 2 }],
    ['52', { weight: 1 }],
  ]);
});

test('one bundle without a name, pictures and items leaves the others in their list', async () => {
  const { dispatch } = open({
    'GET /catalog/v0.1/bundle/': {
      count: 1,
      results: [{ id: 5, name: { en: 'A desk' }, images: null, items: null }],
    },
  });
  const answer = await dispatch(bundleThunks.searchBundles({ kind: BUNDLE_KINDS.BUNDLE }));
  expect(answer).toMatchObject({
    results: [{ name: undefined, images: undefined, items: undefined }],
  });
});

test('a typed "&" stays in the search, and the older search changes nothing', async () => {
  const { server, store, dispatch } = open({
    'GET /catalog/v0.1/bundle/': ({ query }) => {
      const { qvr_filters: filter } = query as { qvr_filters: string };
      return { count: 1, results: [{ id: filter.includes('status') ? 1 : 2 }] };
    },
  });
  const search = { kind: BUNDLE_KINDS.ROLE_BUNDLE, page: 3 } as const;
  const older = dispatch(bundleThunks.searchBundles(search));
  const newer = dispatch(
    bundleThunks.searchBundles({ ...search, term: 'x&OR', status: 'DRAFT', order: 'name' }),
  );
  expect(await older).toBe('dropped');
  await newer;
  expect(server.requests.at(-1)?.query).toEqual({
    qvr_filters: 'role_bundle__EQ=1&name__IC=x%26OR&status__EQ=DRAFT',
    limit: 24,
    offset: 48,
    order_by: 'name',
  });
  expect(store.getState().bundles.searchResultsRoleBundles).toMatchObject({
    isLoadingRoleBundles: false,
    searchResults: [{ id: 1 }],
  });
});
