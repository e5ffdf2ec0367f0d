/*
 * Lets administrators connect the sources of the company's articles, set when they are read, and
 * start a reading. Each source gets its own content routes, and one with an `id` also gets routes
 * for its credentials. What changes is kept in variables that the handlers of one source share, so
 * sources don't affect each other. No site is contacted: validity is judged from the values alone,
 * and reports are made from fixed numbers.
 */
import { Refusal, requireGroup } from '../engine/call';
import { isRecord, toText, type Fields } from '../engine/records';
import type { World } from '../world';

interface Source {
  /** In the addresses of its content. */
  readonly path: string;
  /** In the addresses of its connection; the service desk has pages of its own for that. */
  readonly id?: string;
  /** None as long as nobody has connected it. */
  readonly credentials?: Fields;
  /**
   * What the source starts with; a `scheduled_sync` of null means that no time is set.
   */
  readonly settings: Fields;
  /**
   * Reported as the number found by each reading.
   */
  readonly articles: number;
  /** How many days ago it was read. */
  readonly lastRead?: number;
}

const SOURCES: readonly Source[] = [
  {
    path: 'confluence_kb',
    id: '6ffd0f03-13ba-4d46-a7e8-fa92d2ef6b49',
    credentials: {
      url: 'https://workshop-wiki.aldermoor.example',
      username: 'wiki.reader@aldermoor.example',
      api_token: 'wiki-token-2024',
    },
    settings: { scheduled_sync: { days: ['mon', 'thu'], time: '02:30' }, spaces: 'EN,HR' },
    articles: 148,
    lastRead: 2,
  },
  {
    path: 'sharepoint_kb',
    id: 'f6ff385e-da8d-42d8-a302-349895a9438f',
    settings: { scheduled_sync: null, sites: '' },
    articles: 36,
  },
  {
    path: 'servicenow_kb',
    settings: { scheduled_sync: null },
    articles: 412,
    lastRead: 9,
  },
];

/** Where the company's articles come from. Everybody is let in there whose secret isn't "expired". */
export function addContentSourceRoutes(world: World): void {
  for (const source of SOURCES) {
    addContentRoutes(world, source);
    if (source.id) addConnectionRoutes(world, source.id, source.credentials);
  }
}

function addConnectionRoutes({ routes }: World, id: string, first: Fields = {}): void {
  // Replaced as a whole, never changed in place, so SOURCES keeps its first values.
  let stored = first;
  const path = `integration/v0.1/integrations/${id}`;
  const letsIn = (credentials: Fields) => {
    const values = Object.values(credentials).map(toText);
    // The length is needed because `every` is true for an empty list: without it, no credentials
    // at all would count as valid. One empty or "expired" value is enough to fail.
    return values.length > 0 && values.every((value) => value !== '' && value !== 'expired');
  };
  routes.get(`${path}/set_credential`, (call) => {
    requireGroup(call, 'ADMIN');
    return stored;
  });
  routes.post(`${path}/set_credential`, (call) => {
    requireGroup(call, 'ADMIN');
    // An empty body changes nothing and is answered with what is stored.
    if (Object.keys(call.body).length > 0) stored = call.body;
    return stored;
  });
  routes.post(`${path}/is_active`, (call) => {
    requireGroup(call, 'ADMIN');
    // Credentials in the body are tried without being stored. For a source with none stored, good
    // ones give a valid connection that isn't set yet.
    const isValid = letsIn(Object.keys(call.body).length > 0 ? call.body : stored);
    return {
      CONNECTION_IS_SET: Object.keys(stored).length > 0,
      CONNECTION_IS_VALID: isValid,
      message: isValid ? 'Connected.' : 'The site has refused the credentials.',
    };
  });
}

function addContentRoutes({ clock, routes }: World, source: Source): void {
  let { settings } = source;
  const path = `integration/v0.1/${source.path}`;
  const report = (datetime: string, added: number) => ({
    datetime,
    results: { found: source.articles, added, updated: 5, archived: 2, deleted: 1 },
  });
  // Compared with undefined, so that a `lastRead` of 0 would still count as read today. A source
  // never read answers with an empty record.
  let lastSync: Fields =
    source.lastRead === undefined ? {} : report(clock.ago({ days: source.lastRead }), 12);

  routes.get(`${path}/set`, (call) => {
    requireGroup(call, 'ADMIN');
    return settings;
  });
  routes.post(`${path}/set`, (call) => {
    requireGroup(call, 'ADMIN');
    // Null is refused here as well; a schedule is ended through `cancel_scheduled_syncs`.
    if (!isRecord(call.body.scheduled_sync)) throw new Refusal(400, 'Choose a day and a time.');
    // Keys missing from the body stay, so sending only a new time keeps the `spaces`. The schedule
    // itself is replaced whole, not merged.
    settings = { ...settings, ...call.body };
    return settings;
  });
  routes.post(`${path}/cancel_scheduled_syncs`, (call) => {
    requireGroup(call, 'ADMIN');
    settings = { ...settings, scheduled_sync: null };
    return {};
  });
  routes.get(`${path}/last_sync`, (call) => {
    requireGroup(call, 'ADMIN');
    return lastSync;
  });
  routes.post(`${path}/run_sync`, (call) => {
    requireGroup(call, 'ADMIN');
    lastSync = report(clock.now(), 3);
    return lastSync;
  });
}
