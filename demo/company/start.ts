/*
 * Answers what the application asks for first: version, languages, who is signed in, and the start
 * data. The settings of each user live in one map inside addStartRoutes; the POST route writes it,
 * and both the start data and the GET route read it. They last as long as the routes of that one
 * call, and a new call begins with none.
 */
import { orNotFound, type Call } from '../engine/call';
import { answerList } from '../engine/list';
import { isRecord, type Fields } from '../engine/records';
import { people } from '../people/people';
import { introduction } from '../workflows/introduction';
import type { World } from '../world';
import type { User } from '../people/users';

/** What the application asks for while it starts. */
export function addStartRoutes({ control, open, routes }: World): void {
  // By user id. An entry appears with the first POST, which is why the readers fall back to an
  // empty object.
  const settings = new Map<number, Fields>();

  open.get('version', () => ({ django: { BRANCH: 'main', BUILD_NUMBER: control.build } }));
  open.get('common/v0.1/version', () => ({
    compatible: 'Supported',
    clients: [`main/${control.build}`],
    backend: `main/${control.build}`,
  }));
  open.get('common/v0.1/supported_languages', ({ address }) =>
    answerList(LANGUAGES, address, { pageSize: 50 }),
  );

  routes.get('qvruser/v0.1/whoami', ({ user }) => ({ ...user, is_superuser: user.is_admin }));
  routes.get('bootstrap/v0.1/start', ({ user }) => ({
    current_user: user,
    user_settings: settings.get(user.id) ?? {},
    environment: 'production',
    analytics_enabled: false,
    rollbar_enabled: false,
    menu_customizations: {},
    employee_onboarded: false,
    workflow_id: introduction.eid,
    s3_signed_url_cfg: { enabled: false, sign_buffer_duration: 300, sign_duration: 3600 },
    virtual_assistant: people.virtualAgent.id,
    multi_language_support_enabled: true,
  }));

  // The id in the path is text, so "118" becomes 118 before it is compared. Somebody else's id
  // turns into undefined and is treated as not found.
  const checkIsOwn = ({ params, user }: Call<User>) =>
    orNotFound(Number(params.id) === user.id ? user.id : undefined);
  routes.get('qvruser/v0.1/users/:id/user_settings', (call) => ({
    user_settings: settings.get(checkIsOwn(call)) ?? {},
  }));
  routes.post('qvruser/v0.1/users/:id/user_settings', (call) => {
    const id = checkIsOwn(call);
    const { body } = call;
    // Anything but a record counts as no change, and the answer then shows the settings as they
    // were.
    const changed = isRecord(body.user_settings) ? body.user_settings : {};
    // Merged at the top level only: { a: 1, b: { x: 1 } } with { b: { y: 2 } } becomes { a: 1, b:
    // { y: 2 } }. Spreading the missing entry of a new user adds nothing.
    settings.set(id, { ...settings.get(id), ...changed });
    return { user_settings: settings.get(id) };
  });
}

/** By which older records know a language. */
const LEGACY_CODES: Readonly<Record<string, string>> = { de: 'de-de', 'pt-br': 'br' };

/**
 * Ids follow the order, so "en-us" is 1 and "de" is 2; a language put in the middle shifts the ids
 * after it. The list is built at load and has to stay below LEGACY_CODES.
 */
const LANGUAGES = [
  ['en-us', 'English'],
  ['de', 'Deutsch'],
  ['fr', 'Français'],
  ['es', 'Español'],
  ['es-mx', 'Español (México)'],
  ['pt', 'Português'],
  ['pt-br', 'Português (Brasil)'],
  ['it', 'Italiano'],
  ['nl', 'Nederlands'],
  ['sv', 'Svenska'],
  ['fi', 'Suomi'],
  ['pl', 'Polski'],
  ['cs', 'Čeština'],
  ['hu', 'Magyar'],
  ['sl', 'Slovenščina'],
  ['uk', 'Українська'],
  ['ru', 'Русский'],
  ['ja', '日本語'],
  ['ko', '한국어'],
  ['zh-hans', '简体中文'],
  ['zh-tw', '繁體中文'],
  ['th', 'ไทย'],
  ['vi', 'Tiếng Việt'],
  ['ta', 'தமிழ்'],
].map(([code = '', language], index) => ({
  id: index + 1,
  code,
  language,
  legacy_code: LEGACY_CODES[code] ?? null,
}));
