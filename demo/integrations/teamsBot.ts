/*
 * Keeps a pretend Teams connection in three variables that live as long as the routes registered
 * over them: the installed flag, the token and the settings. Fetching the package sets the flag,
 * the remove route clears it, and report puts the present values into an answer. The routes under
 * BOT call requireGroup before they read or change anything; its result is ignored, so it can stop
 * a call only by throwing.
 */
import { Reply, requireGroup } from '../engine/call';
import { isRecord, type Fields } from '../engine/records';
import type { World } from '../world';

const BOT = 'tellwynbot/v0.1';

/** The agent in Microsoft Teams. Whoever downloads its package has installed it there, too. */
export function addTeamsBotRoutes({ clock, open, routes }: World): void {
  let isInstalled = false;
  let token = clock.newId();
  let settings: Fields = { display_approvals_on_app_home: true, language: 'en' };
  // A function rather than an object, so that each answer shows the flag and token of that moment.
  // An object built once would go on showing the first token after a new one was drawn.
  const report = () => ({
    status: isInstalled ? 'Connected' : 'Not connected',
    token,
    package_url: '/api/demo/teams-package/',
  });

  open.get('demo/teams-package', () => {
    isInstalled = true;
    return new Reply(200, 'The bot for Microsoft Teams.', {
      'content-type': 'text/plain; charset=utf-8',
      'content-disposition': 'attachment; filename="tellwyn-bot.txt"',
    });
  });
  routes.get(`${BOT}/t/add`, (call) => {
    requireGroup(call, 'ADMIN');
    return report();
  });
  routes.post(`${BOT}/t/add`, (call) => {
    requireGroup(call, 'ADMIN');
    // Only the token changes here. The status stays what it was, because the download alone sets
    // the flag.
    token = clock.newId();
    return report();
  });
  routes.post(`${BOT}/t/remove`, (call) => {
    requireGroup(call, 'ADMIN');
    isInstalled = false;
    return report();
  });
  routes.get(`${BOT}/integrations/TEAMS`, (call) => {
    requireGroup(call, 'ADMIN');
    return { integration_settings: settings };
  });
  routes.patch(`${BOT}/integrations/TEAMS`, (call) => {
    requireGroup(call, 'ADMIN');
    // The sent record replaces the old settings as a whole: a body with nothing but a language
    // leaves no display_approvals_on_app_home behind. Anything that isn't a record is passed over,
    // and the answer then shows the settings as they were.
    if (isRecord(call.body.integration_settings)) settings = call.body.integration_settings;
    return { integration_settings: settings };
  });
}
