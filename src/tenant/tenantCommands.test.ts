import { afterEach, describe, expect, it } from 'vitest';
import { createAppStore } from '#/app/createAppStore';
import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import { sessionActions } from '#/backend/session/sessionActions';
import { appStorage } from '#/backend/storage/appStorage';
import { getTenantFeatureFlags, getTenantRecord } from '#/core/tenant/tenantSelectors';
import { TENANT_UI_CONFIG_DEFAULTS } from '#/core/tenant/uiConfigDefaults';
import { TestServer, type TestAnswer } from '#/testing/TestServer';
import { isConfigOn } from './isConfigOn';
import { tenantActions } from './tenantActions';
import { tenantThunks } from './tenantCommands';

const TENANT = 'GET /tenants/v0.1/tenant/';
const IMAGES = '/images/v0.1/tenant_images/';

function open(answers: Record<string, TestAnswer> = {}) {
  const server = new TestServer(answers);
  return { server, store: createAppStore({ APIcall: server }) };
}

const list = (...results: object[]) => ({ count: results.length, next: null, results });

describe('settings', () => {
  const stored = {
    theme: 'dark',
    displayMenu: { store: true, customBranding: true, ofAnotherClient: 1 },
    newFeature: null,
    privacystatementsettings: 'none',
    locale: 'fr',
  };

  it('keeps what it knows, and saves without losing what it does not know', async () => {
    const { server, store } = open({
      [TENANT]: list({ id: 4, url: 'u', name: 'Acme', ui_config: stored }),
      'PATCH /tenants/v0.1/tenant/4/': ({ data }) =>
        Object.assign({ id: 4, url: 'u', name: 'Acme' }, data),
    });
    await store.dispatch(tenantThunks.getTenant());
    expect(getTenantRecord(store.getState())?.ui_config).toEqual({
      ...TENANT_UI_CONFIG_DEFAULTS,
      displayMenu: { store: true, customBranding: true },
      newFeature: undefined,
      privacystatementsettings: [],
      locale: 'fr',
    });

    await store.dispatch(
      tenantThunks.setTenantMenuConfiguration([
        { key: 'store', value: '' },
        { key: 'my_requests', value: 'yes' },
      ]),
    );
    const links = [{ label: 'Privacy', url: 'https://acme.example' }];
    await store.dispatch(tenantThunks.saveTenantPrivacyStatement(links));

    const sent = server.requests.at(-1)?.data;
    expect(sent).toMatchObject({
      ui_config: {
        theme: 'dark',
        displayMenu: { ofAnotherClient: 1, customBranding: true, store: false, my_requests: true },
        newFeature: null,
        privacystatementsettings: links,
        locale: 'fr',
      },
    });
    expect(getTenantFeatureFlags(store.getState())).toMatchObject({ store: false });
  });

  it('saves nothing without a company or a locale', async () => {
    const { server, store } = open();
    await expect(store.dispatch(tenantThunks.saveTenantLocale('de'))).rejects.toThrow('company');
    await expect(store.dispatch(tenantThunks.saveTenantLocale(''))).rejects.toThrow('locale');
    expect(server.requests).toEqual([]);
  });
});

it('keeps what may be attached, however late the domain is answered', async () => {
  const { store } = open({
    'GET /tenants/v0.1/domain/': list({ id: 1, domain: 'acme' }),
    'GET /config/v0.1/config/': list({ value: 'png' }),
  });
  await store.dispatch(tenantThunks.getAllowedExtensions());
  const { allowedExtensions } = store.getState().tenant.entity;
  await store.dispatch(tenantThunks.checkTenantDomain());
  await expect
    .poll(() => store.getState().tenant.entity.allowedExtensions)
    .toEqual(allowedExtensions);
  expect(allowedExtensions).not.toEqual([]);
});

describe('changeTenant', () => {
  const before = apiEndpoints.getApiServer();
  afterEach(() => {
    apiEndpoints.setDomainResolution(before);
    appStorage.remove('TENANT_URL');
  });

  it('moves to the company of the typed name and remembers its address', async () => {
    const { store } = open({ [TENANT]: list({ id: 4, url: 'https://acme.example/4/' }) });
    const tenant = await store.dispatch(tenantThunks.changeTenant({ tenantName: ' ACME ' }));
    expect(tenant.id).toBe(4);
    expect(apiEndpoints.getDomain()).toMatch(/^acme/);
    expect(appStorage.get('TENANT_URL')).toBe('https://acme.example/4/');
  });

  it('goes without an answer about the host that was left for it', async () => {
    const { store } = open({ 'GET /tenants/v0.1/domain/': list() });
    const check = store.dispatch(tenantThunks.checkTenantDomain());
    apiEndpoints.setDomainResolution('https://acme.example');
    store.dispatch(
      tenantActions.getTenantSuccess({ id: 4, name: 'Acme', url: 'https://acme.example/4/' }),
    );
    await check;
    expect(store.getState().tenant.entity.value).toMatchObject({ id: 4 });
  });

  it.each([
    ['nobody', 'not found', {}],
    ['down', '500', { [TENANT]: 500 }],
    ['evil.example/', 'not found', { [TENANT]: list({ id: 6, url: 'https://evil.example/' }) }],
  ])('finds no company "%s", and keeps no address', async (tenantName, reason, answers) => {
    const { store } = open(answers);
    await expect(store.dispatch(tenantThunks.changeTenant({ tenantName }))).rejects.toThrow(reason);
    expect(store.getState().tenant).toMatchObject({
      formErrorMsg: 'Tenant not found',
      entity: { isLoading: false, value: null },
    });
    expect(appStorage.get('TENANT_URL')).toBeNull();
  });
});

describe('images', () => {
  const logo = { id: 1, url: 'https://x/1/', type: 'logo', ordering: 0 };
  const bot = { id: 2, url: 'https://x/2/', type: 'bot', ordering: 0 };

  it('loads the list once for all pictures of a screen, then only what may have expired', async () => {
    const { server, store } = open({ [`GET ${IMAGES}`]: list(logo, bot), 'GET https://x/1/': 500 });
    const draw = () => store.dispatch(tenantThunks.loadTenantImages('logo'));
    await Promise.all([draw(), draw(), store.dispatch(tenantThunks.loadTenantImages('bot'))]);
    expect(server.requests).toHaveLength(1);

    await draw();
    expect(server.requests.map(({ path }) => path).slice(1)).toEqual(['https://x/1/', IMAGES]);
    expect(store.getState().tenant.images.values).toHaveLength(2);
  });

  it('replaces the picture of one type and keeps the others', async () => {
    const uploaded = { ...logo, id: 3 };
    const { server, store } = open({
      [`GET ${IMAGES}`]: list(logo, bot),
      [`POST ${IMAGES}`]: uploaded,
    });
    await store.dispatch(tenantThunks.getTenantImages());
    await store.dispatch(tenantThunks.uploadTenantImage('logo', new File([], 'a.png')));
    expect(server.requests).toContainEqual(
      expect.objectContaining({ method: 'DELETE', path: `${IMAGES}1/` }),
    );
    expect(store.getState().tenant.images.values).toEqual([bot, uploaded]);
  });
});

it('knows what it has saved though the server confirms it without a word and can not be asked', async () => {
  const { store } = open({
    [TENANT]: list({ id: 4, name: 'Acme' }),
    'PATCH /tenants/v0.1/tenant/4/': null,
  });
  await store.dispatch(tenantThunks.getTenant());
  await store.dispatch(tenantThunks.updateTenant(4, { description: 'Lamps' }));
  expect(getTenantRecord(store.getState())).toMatchObject({ name: 'Acme', description: 'Lamps' });
});

it('reads the extensions that may be attached, or takes the usual ones', async () => {
  const read = async (answers: Record<string, TestAnswer>) => {
    const { store } = open(answers);
    await store.dispatch(tenantThunks.getAllowedExtensions());
    return store.getState().tenant.entity.allowedExtensions;
  };
  const config = (value: string) => ({ 'GET /config/v0.1/configuration/': list({ value }) });
  expect(await read(config('jpg, png'))).toEqual(['.jpg', '.png']);
  expect(await read(config('*.pdf'))).toEqual(['*']);
  expect((await read({})).slice(0, 2)).toEqual(['.jpg', '.gif']);
});

it.each([true, 'true', 'True', 1, 'x'])('takes the setting %o for on', (value) => {
  expect(isConfigOn(value)).toBe(true);
});
it.each([false, 'false', 'False', '', null, undefined])('takes the setting %o for off', (value) => {
  expect(isConfigOn(value)).toBe(false);
});

it('knows the newest words of the company alone, and none that a colleague has deleted', async () => {
  const words = [[{ id: 8, key: 'mentor' }], [{ id: 9, key: 'mentor' }], []];
  const { store } = open({
    'GET /common/v0.1/localization/': () => list(...(words.shift() ?? [])),
  });
  store.dispatch(sessionActions.setToken('x'));
  const seen = [];
  while (words.length > 0) {
    await store.dispatch(tenantThunks.loadTenantLabelConfiguration());
    seen.push(store.getState().tenant.localization.list.map(({ id }) => id));
  }
  expect(seen).toEqual([[8], [9], []]);
});

it('changes labels one after another, and sends nothing for one that is not stored', async () => {
  const url = '/common/v0.1/localization/';
  const mentor = {
    application: 'label',
    key: 'label.custom.mentor',
    language: 'en',
    text: 'Buddy',
  };
  const { server, store } = open({ [`POST ${url}`]: { id: 8, ...mentor }, [`PUT ${url}8/`]: 500 });
  await store.dispatch(
    tenantThunks.setTenantLabelConfiguration([{ ...mentor, update: true }, mentor]),
  );
  expect(server.requests).toEqual([expect.objectContaining({ method: 'POST', data: mentor })]);

  const failing = tenantThunks.setTenantLabelConfiguration([
    { ...mentor, update: true },
    { ...mentor, delete: true },
  ]);
  await expect(store.dispatch(failing)).rejects.toThrow('500');
  expect(server.requests).toHaveLength(2);
  expect(store.getState().tenant.localization).toMatchObject({
    isLoading: false,
    list: [{ id: 8 }],
  });
});
