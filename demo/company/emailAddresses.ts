/*
 * Serves the rules for new addresses and the company's domains, each from a table made when the
 * routes are added. Rules are handled by the general resource helper, domains by routes of their
 * own. Both adding and patching a domain go through choose, which keeps exactly one of them marked
 * for e-mail.
 */
import { orNotFound, Refusal, Reply, requireGroup } from '../engine/call';
import { answerList } from '../engine/list';
import { Table, toText } from '../engine/records';
import { addResource, nextId } from '../engine/resource';
import type { World } from '../world';

type Domain = {
  readonly id: number;
  readonly domain: string;
  readonly is_primary: boolean;
  readonly is_primary_for_email: boolean;
  readonly tenant: string;
};

type AddressPolicy = { readonly id: number; readonly address_rules: readonly string[] };

/**
 * Templates, kept as plain text; no code here fills in the braces.
 */
const RULES = [
  '{{first_name}}.{{last_name}}',
  '{{first_name[0:1]}}{{last_name}}',
  '{{nickname}}_{{last_name}}{{$$seq}}',
];

/** How new e-mail addresses are made. */
export function addEmailAddressRoutes({ open, routes, tenants }: World): void {
  addResource(
    routes,
    'qvruser/v0.1/email/address_policy',
    new Table<AddressPolicy>([{ id: 1, address_rules: RULES }]),
    {
      editors: ['ADMIN'],
      // Anything but a list gives a policy without rules.
      create: ({ body }, id) => ({
        id,
        address_rules: Array.isArray(body.address_rules) ? body.address_rules.map(toText) : [],
      }),
    },
  );

  const [tenant] = tenants.all();
  const domains = new Table<Domain>(
    ['aldermoor.example', 'workshop.aldermoor.example'].map((domain, index) => ({
      id: index + 1,
      domain,
      is_primary: index === 0,
      is_primary_for_email: index === 0,
      tenant: tenant?.url ?? '',
    })),
  );
  /** Only one of them is used for e-mail. */
  const choose = (chosen: Domain) => {
    // All marks are cleared before the chosen one is set; the other way round the loop would wipe
    // it again.
    for (const domain of domains.all()) domains.put({ ...domain, is_primary_for_email: false });
    return domains.put({ ...chosen, is_primary_for_email: true });
  };
  // Whatever host somebody opens the application on is the company's first.
  open.get('tenants/v0.1/domain', ({ address }) => {
    // With a name in the query the first record is answered under that name, and nothing is
    // stored. Without one the whole list comes back.
    const domain = address.searchParams.get('domain');
    const all = domains.all();
    return answerList(
      domain ? all.slice(0, 1).map((first) => ({ ...first, domain })) : all,
      address,
    );
  });
  routes.post('tenants/v0.1/domain', (call) => {
    requireGroup(call, 'ADMIN');
    const domain = toText(call.body.domain);
    const isTaken = domains.all().some((other) => other.domain === domain);
    if (isTaken) throw new Refusal(400, 'This domain is taken.', 'domain');
    const added = {
      id: nextId(domains),
      domain,
      is_primary: true,
      tenant: toText(call.body.tenant),
    };
    // The new domain is stored by choose itself, which also takes the mark from the one before.
    return new Reply(201, choose({ ...added, is_primary_for_email: true }));
  });
  routes.patch('tenants/v0.1/domain/:id', (call) => {
    requireGroup(call, 'ADMIN');
    // The body is not read: patching a domain means choosing it for e-mail.
    return choose(orNotFound(domains.get(call.params.id)));
  });
}
