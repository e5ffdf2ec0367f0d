/*
 * Keeps the company's mail accounts and the readers that turn to them, and plays the mail
 * provider's part when consent is asked for. `makeAccount` and `makeReader` bring loose fields
 * into their full form before they are stored. For Gmail, `oauth_connect` gives the address of the
 * consent page, that page links to `agreed`, and `agreed` fills the `extra_creds` that
 * `test_connection` looks for. The two consent routes are on `open` and use no signed-in user, so
 * the name of whoever agrees travels in the query.
 */
import { DEPARTMENT_KINDS } from '../desk/kinds';
import { orNotFound, Refusal, Reply, requireGroup, sendHtml } from '../engine/call';
import { escapeHtml } from '../engine/escapeHtml';
import { isRecord, Table, toText, type Fields } from '../engine/records';
import { addResource, nextId } from '../engine/resource';
import type { World } from '../world';

const ACCOUNTS = 'emails/v0.1/credentials';
const READERS = 'email_sensor/v0.1/case_generators';
const CONSENT = 'demo/mailbox-consent';

type Account = Fields & {
  readonly id: number;
  readonly email_address: string;
  readonly email_type: string;
  readonly is_primary: boolean;
};

/**
 * `email_account` is the id of an account; several readers may share one.
 */
type Reader = Fields & { readonly id: number; readonly email_account: number };

/**
 * Readers hold the whole department, not its id. An unknown or missing id becomes null.
 */
const toDepartment = (value: unknown) => DEPARTMENT_KINDS.find(({ id }) => id === value) ?? null;

/**
 * The company's mailboxes, the mail servers behind them, and the page on which the owner of a Gmail account agrees. The
 * servers know the mailboxes of the company alone, and let everybody in whose secret isn't "expired".
 */
export function addMailboxRoutes({ clock, open, routes }: World): void {
  // Defaults come before `fields`, while `id`, `eid` and `is_primary` come after it and can't be
  // set by a body. `is_primary` follows `primary`, and only a real true counts, not the text
  // "true".
  const makeAccount = (id: number, fields: Fields): Account => ({
    name: '',
    email_address: '',
    email_type: 'EXCHANGE',
    extra_creds: {},
    sys_custom_fields: {},
    primary: false,
    sys_date_created: clock.now(),
    ...fields,
    id,
    eid: `mailbox-${id}`,
    is_primary: fields.primary === true,
  });
  const accounts = new Table<Account>([
    makeAccount(1, {
      name: 'Aldermoor',
      email_address: 'tellwyn@aldermoor.example',
      email_type: 'EXCHANGE_OAUTH',
      primary: true,
      text_creds: { app_id: 'aldermoor-mail', tenant_id: 'aldermoor' },
      secret_creds: { client_secret: 'mail-secret-2024' },
    }),
    makeAccount(2, {
      name: 'Human Resources',
      email_address: 'hr@aldermoor.example',
      password: 'hr-password-2024',
      domain: 'aldermoor',
      server_name: 'mail.aldermoor.example',
    }),
    makeAccount(3, {
      name: 'Purchasing',
      email_address: 'purchasing@aldermoor.example',
      email_type: 'GMAIL',
    }),
    makeAccount(4, {
      name: 'Front desk',
      email_address: 'front.desk@aldermoor.example',
      password: 'desk-password-2024',
      domain: 'aldermoor',
      server_name: 'mail.aldermoor.example',
    }),
  ]);
  const makeReader = (id: number, fields: Fields): Reader => ({
    active: true,
    ...fields,
    id,
    eid: `reader-${id}`,
    email_account: Number(fields.email_account),
    qvr_service_department: toDepartment(fields.qvr_service_department),
  });
  // Turns a name into the id that `makeReader` expects.
  const readFor = (department: string) => ({
    qvr_service_department: DEPARTMENT_KINDS.find(({ name }) => name === department)?.id,
  });
  const lastScan = { last_email_scan_time: clock.ago({ hours: 1 }) };
  const readers = new Table<Reader>([
    makeReader(1, { email_account: 1, ...lastScan }),
    makeReader(2, { email_account: 2, ...readFor('HR'), ...lastScan }),
    makeReader(3, { email_account: 3, ...readFor('PROCUREMENT') }),
    // One account, two departments.
    makeReader(4, { email_account: 4, ...readFor('FACILITIES'), ...lastScan }),
    makeReader(5, { email_account: 4, ...readFor('IT'), ...lastScan }),
  ]);

  /** There is one main mailbox. */
  const settle = (account: Account) => {
    // Has to run after the account is stored. A main account takes the mark from all others, in
    // both fields that carry it; any other account leaves them as they are.
    if (!account.is_primary) return account;
    for (const other of accounts.all()) {
      if (other.id !== account.id) accounts.change(other.id, { is_primary: false, primary: false });
    }
    return account;
  };
  // With `known`, fields missing from the body are taken from the stored account, so a change may
  // send just one field. Without it, a missing name or address counts as blank.
  const check = (body: Fields, known?: Account) => {
    for (const name of ['name', 'email_address']) {
      if (!toText(body[name] ?? known?.[name]).trim())
        throw new Refusal(400, 'This field may not be blank.', name);
    }
    // The account being changed is left out: number 2 may send its own address again, but number 4
    // sending that of number 2 is refused.
    const address = toText(body.email_address ?? known?.email_address);
    if (
      accounts.all().some(({ email_address, id }) => email_address === address && id !== known?.id)
    )
      throw new Refusal(400, `There is an account for ${address} already.`, 'email_address');
  };
  routes.post(ACCOUNTS, (call) => {
    requireGroup(call, 'ADMIN');
    check(call.body);
    return new Reply(201, settle(accounts.put(makeAccount(nextId(accounts), call.body))));
  });
  routes.patch(`${ACCOUNTS}/:id`, (call) => {
    requireGroup(call, 'ADMIN');
    const account = orNotFound(accounts.get(call.params.id));
    check(call.body, account);
    // The default applies only if the body doesn't mention `primary`, so renaming account 1 leaves
    // it the main one. `is_primary` is worked out anew to agree with it.
    const { primary = account.primary } = call.body;
    const isPrimary = primary === true;
    return settle(
      accounts.put({ ...account, ...call.body, id: account.id, is_primary: isPrimary }),
    );
  });
  addResource(routes, ACCOUNTS, accounts, { editors: ['ADMIN'] });

  routes.post(`${ACCOUNTS}/:id/test_connection`, (call) => {
    requireGroup(call, 'ADMIN');
    const { email_type, extra_creds, password, secret_creds } = orNotFound(
      accounts.get(call.params.id),
    );
    // An account without a client secret puts false or undefined into the list, which does no
    // harm, as only "expired" is looked for.
    const secrets = [password, isRecord(secret_creds) && secret_creds.client_secret];
    // Only Gmail needs consent, and any entry in `extra_creds` counts as having it.
    const hasConsent =
      email_type !== 'GMAIL' || (isRecord(extra_creds) && Object.keys(extra_creds).length > 0);
    // Looks at the address in the body, not at the stored one.
    const isKnown = toText(call.body.email_address).endsWith('@aldermoor.example');
    if (!hasConsent || !isKnown || secrets.includes('expired'))
      throw new Refusal(400, 'The mail server has refused the connection.');
    return {};
  });
  routes.post(`${ACCOUNTS}/:id/oauth_connect`, (call) => {
    requireGroup(call, 'ADMIN');
    const { id } = orNotFound(accounts.get(call.params.id));
    // Encoded, because an address with its own "?" or "&" would otherwise break up the query.
    const landing = encodeURIComponent(toText(call.body.landing_uri));
    const user = encodeURIComponent(call.user.email);
    const query = `?landing=${landing}&user=${user}`;
    // The slash before the query matters: from `mailbox-consent/3/` the page's relative link leads
    // to `mailbox-consent/3/agreed/`. Without it, "agreed" would take the place of the 3.
    return { redirect_uri: `${call.address.origin}/api/${CONSENT}/${id}/${query}` };
  });
  routes.post(`${ACCOUNTS}/:id/oauth_disconnect`, (call) => {
    requireGroup(call, 'ADMIN');
    // Emptying this withdraws the consent: a Gmail account fails its connection test until
    // somebody agrees again.
    accounts.change(orNotFound(accounts.get(call.params.id)).id, { extra_creds: {} });
    return {};
  });
  open.get(`${CONSENT}/:id`, ({ address, params }) => {
    const { email_address } = orNotFound(accounts.get(params.id));
    return sendHtml(consentPage(email_address, `agreed/${address.search}`));
  });
  open.get(`${CONSENT}/:id/agreed`, ({ address, params }) => {
    const { id } = orNotFound(accounts.get(params.id));
    // A relative landing is resolved against this address, and a missing one leads to the root of
    // the site.
    const landing = new URL(address.searchParams.get('landing') ?? '/', address);
    // Stands before the change, so a refused landing leaves the account without consent.
    if (landing.host !== address.host) throw new Refusal(400, 'This page leads elsewhere.');
    // The date is what makes `extra_creds` non-empty, and so what `test_connection` takes for
    // consent.
    accounts.change(id, {
      extra_creds: { updated_at: clock.now() },
      sys_custom_fields: { oauth_authorized_by: address.searchParams.get('user') },
    });
    return new Reply(302, '', { location: landing.href });
  });

  routes.patch(`${READERS}/:id`, (call) => {
    requireGroup(call, 'ADMIN');
    const reader = orNotFound(readers.get(call.params.id));
    const { qvr_service_department: department = reader.qvr_service_department } = call.body;
    // The stored reader holds a whole department, while a body may hold a department or just its
    // id; `makeReader` wants the id. A body with only `active` therefore keeps the department, and
    // one with null clears it.
    const id = isRecord(department) ? department.id : department;
    const fields = { ...reader, ...call.body, qvr_service_department: id };
    return readers.put(makeReader(reader.id, fields));
  });
  addResource(routes, READERS, readers, {
    editors: ['ADMIN'],
    isFilterEncodedTwice: true,
    create: ({ body }, id) => makeReader(id, body),
  });
}

/**
 * Both values come from outside and go into markup, so both are escaped. The "&" between the
 * query's parts becomes an entity, which the browser turns back when the link is followed.
 */
const consentPage = (address: string, agreed: string) => `<!doctype html>
<html lang="en"><title>Mail account</title>
<h1>May Tellwyn read ${escapeHtml(address)}?</h1>
<p><a href="${escapeHtml(agreed)}">Allow</a></p></html>`;
