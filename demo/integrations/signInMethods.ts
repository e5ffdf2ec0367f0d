/*
 * Keeps the sign-in methods and the Okta tenants, and sets the flag for creating remote users to
 * false at the start. Stored methods begin in `makeMethod`, which fills in what is missing. Adding
 * a tenant does two things: the tenant goes into a list of its own, and a matching method goes
 * into the table of methods.
 */
import { Refusal, requireGroup } from '../engine/call';
import { answerList } from '../engine/list';
import { Table, toText, type Fields } from '../engine/records';
import { addResource, nextId } from '../engine/resource';
import type { World } from '../world';

const METHODS = 'authentication/v0.1/auth_backend';

type Method = Fields & {
  readonly id: number;
  readonly url: string;
  readonly name: string;
  readonly auth_backend: string;
  readonly enabled: boolean;
  readonly ordering: number;
};

/**
 * `fields` may replace the defaults but not `id` and `url`, which have to agree. Without an
 * `ordering` of its own a method gets its id as one.
 */
const makeMethod = (id: number, fields: Fields): Method => ({
  name: '',
  auth_backend: 'LOCAL',
  enabled: false,
  ordering: id,
  ...fields,
  id,
  url: `/api/${METHODS}/${id}/`,
});

/** What checks the company's passwords. Signing in to the demo doesn't ask them. */
export function addSignInMethodRoutes({ clock, routes, settings }: World): void {
  const methods = new Table<Method>([
    makeMethod(1, { name: 'Aldermoor login', enabled: true }),
    makeMethod(2, {
      name: 'Azure',
      auth_backend: 'AZURE',
      enabled: true,
      ordering: 3,
      azure_client_id: '4e1f7a52-0c3b-4a7e-9d55-1f2b7c90a611',
      azure_client_secret: 'azure-secret-2024',
      azure_tenant_id: '9b8f4c1d-77aa-4d0e-8a3c-5f0d2e6b1c44',
      azure_login_via_oauth: true,
    }),
    makeMethod(3, {
      name: 'Okta Integration',
      auth_backend: 'OKTA',
      ordering: 2,
      base_url: 'https://aldermoor.okta.example',
      api_key: 'okta-key-2024',
      enable_saml: true,
    }),
  ]);
  routes.patch(`${METHODS}/:id`, (call) => {
    requireGroup(call, 'ADMIN');
    const id = Number(call.params.id);
    // The method itself doesn't count among those left. With 1 and 2 enabled, 1 can be switched
    // off, but switching off 2 after that is refused.
    const others = methods.all().filter((method) => method.id !== id);
    if (call.body.enabled === false && !others.some(({ enabled }) => enabled))
      throw new Refusal(400, 'Nobody could sign in any more.', 'enabled');
    // `id` comes last and as a number, so a body can't give the method another one.
    return methods.change(id, { ...call.body, id });
  });
  addResource(routes, METHODS, methods, {
    editors: ['ADMIN'],
    create: ({ body }, id) => makeMethod(id, body),
  });

  const tenants: Fields[] = [];
  routes.get('authentication/v0.1/okta_tenant', ({ address }) => answerList(tenants, address));
  routes.post('authentication/v0.1/okta_tenant', (call) => {
    requireGroup(call, 'ADMIN');
    // The password and the security answer are taken out here, so they are neither stored nor sent
    // back.
    const { admin_password: _secret, security_answer: _answer, ...known } = call.body;
    const subdomain = toText(known.okta_subdomain);
    if (tenants.some((tenant) => tenant.okta_subdomain === subdomain))
      throw new Refusal(400, 'This subdomain is taken.', 'okta_subdomain');
    // Counting gives a free id because tenants are only ever added.
    const tenant = { ...known, id: tenants.length + 1, sys_date_created: clock.now() };
    tenants.push(tenant);
    // `enabled` isn't given, so the new method starts switched off and has to be enabled by a
    // later change.
    const fields = {
      name: 'Okta Integration',
      auth_backend: 'OKTA',
      base_url: `https://${subdomain}.okta.example`,
      api_key: `okta-key-${tenant.id}`,
      enable_saml: known.enable_saml,
    };
    methods.put(makeMethod(nextId(methods), fields));
    return tenant;
  });

  const key = 'remote_user_create_flag';
  settings.put({ id: key, key, value: false });
}
