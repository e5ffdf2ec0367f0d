import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { APIcall } from '#/backend/apiClient';
import { impersonateUser } from '#/backend/session/impersonateUser';
import { sessionActions } from '#/backend/session/sessionActions';
import { signInThunks } from '#/backend/session/signInCommands';
import { mobileShell } from '#/backend/shells/mobileShell';
import { mobileShellActions } from '#/backend/shells/mobileShellActions';
import { channelThunks } from '#/chat/channelCommands';
import { chatMessageThunks } from '#/chat/chatMessageCommands';
import { postTellwynWidgetResponse } from '#/chat/message/postTellwynWidgetResponse';
import { unreadThunks } from '#/chat/unreadCommands';
import { appSettingsThunks } from '#/core/appSettings/appSettingsCommands';
import { appHistory } from '#/core/routes/appHistory';
import type { Command } from '#/core/store/command';
import type { User } from '#/core/users/records';
import { downloadUpstreamIndex } from '#/core/version/updateCheck';
import { versionThunks } from '#/core/version/versionCommands';
import { feedThunks } from '#/feed/feedCommands';
import { loadShownUser } from '#/people/users/loadShownUser';
import { teamContextThunks } from '#/service-desk/teamContextCommands';
import { anonResetPasswordThunks } from '#/sign-in/anonResetPasswordCommands';
import { executeDeepLink } from '#/sign-in/deepLink/executeDeepLink';
import { tenantThunks } from '#/tenant/tenantCommands';
import { sendAppLink } from '#/workflow/blocks/accounts/sendAppLink';
import { workflowStartThunks } from '#/workflow/workflowStartCommands';
import { createAppStore } from './createAppStore';
import { sendFeedback } from './feedback/sendFeedback';

const formerStore = APIcall.store;

let store: ReturnType<typeof createAppStore>;
let status: number;

beforeEach(() => {
  store = createAppStore({ APIcall });
  APIcall.setStore(store);
  appHistory.replace('/here');
  const refuse = () => Response.json({ errors: [{ message: 'Not for you.' }] }, { status });
  vi.stubGlobal('fetch', vi.fn(refuse));
});

afterEach(() => {
  APIcall.store = formerStore;
  appHistory.replace('/');
  vi.unstubAllGlobals();
});

/** Where people are once it was refused, and how many notices they have read. */
async function run(command: Command<unknown>) {
  await Promise.resolve(store.dispatch(command)).catch(() => undefined);
  await new Promise((resolve) => setTimeout(resolve));
  expect(fetch).toHaveBeenCalled();
  return [appHistory.location.pathname, store.getState().toastNotifications.length];
}

function signIn() {
  status = 403;
  store.dispatch(sessionActions.setToken('token'));
  store.dispatch(sessionActions.userLoginSuccess({ id: 5 } as User, 0));
}

const leaveColleague: Command<unknown> = (dispatch) => {
  dispatch(sessionActions.impersonatingSet(7, 'e7'));
  return dispatch(impersonateUser(5));
};

const endNotifications: Command<unknown> = (dispatch) => {
  dispatch(mobileShellActions.registerNotificationsSuccess('r1'));
  return dispatch(mobileShell.deRegisterAPNS());
};

const request = { assignedTo: 5, owner: 5, requestedFor: 5, startingWorkflow: 1 } as never;

test.each<[string, Command<unknown>, number]>([
  ['a file', chatMessageThunks.sendFile(new Blob(['x']), 'c1'), 1],
  ['a press on a message', chatMessageThunks.confirmClick('m1'), 1],
  ['an answer to a survey', postTellwynWidgetResponse('c1', 'm1', 'w1', {}), 1],
  ['feedback', sendFeedback({ typeFeedback: 'Bug', msgFeedback: 'It hums.' }), 1],

  ['a setting of their own', appSettingsThunks.saveUserSettings(5, {}), 1],
  ['a setting of the company', appSettingsThunks.saveTenant(1, {}), 1],
  ['a new password', anonResetPasswordThunks.changePassword({ password1: 'x' }), 1],
  ["a colleague's place", impersonateUser(7), 1],
  ['their own place again', leaveColleague, 1],
  ["one of the agent's links", executeDeepLink({}), 1],
  // Their views tell of it.
  ['a workflow', workflowStartThunks.addWorkflowRequest(request), 0],
  ['a conversation', channelThunks.loadDirectChannelForUserId(7), 0],
  ['a text message', sendAppLink('IOS'), 0],
  // Nobody has asked for it.
  ['a look for a newer build', downloadUpstreamIndex(), 0],
  ['the end of their notifications', endNotifications, 0],
  ['the mark "read"', teamContextThunks.setFeedRead(3), 0],
])('whoever is refused %s stays where they are', async (_name, command, toasts) => {
  signIn();
  expect(await run(command)).toEqual(['/here', toasts]);
});

test.each<[string, Command<unknown>]>([
  ['the pictures', tenantThunks.getTenantImages()],
  ['the own words', tenantThunks.loadTenantLabelConfiguration()],
  ['the allowed files', tenantThunks.getAllowedExtensions()],
  ['the role groups', tenantThunks.getTenantUserGroupPermissions()],
  ['the settings', appSettingsThunks.readUserSettings(5)],
  ['the order of the feed', feedThunks.setInitialHomeFilters()],
  ['the unread messages', unreadThunks.refreshUnreadTotals()],
  ["a colleague's name", loadShownUser(7)],
])('a page goes on without %s', async (_name, command) => {
  signIn();
  expect(await run(command)).toEqual(['/here', 0]);
});

test.each<[string, Command<unknown>]>([
  ['the domain', tenantThunks.checkTenantDomain()],
  ['the company', tenantThunks.getTenant()],
  ['its settings', appSettingsThunks.readTenant()],
  ['its pictures', tenantThunks.getTenantImages()],
  ["the agent's picture", tenantThunks.loadChatbotImage()],
  ['the version', versionThunks.getVersion()],
  ['the way to sign in', signInThunks.getAuthLogin()],
])('the login stays without %s', async (_name, command) => {
  status = 401;
  expect(await run(command)).toEqual(['/here', 0]);
});

test.each([401, 403])(
  'whoever is refused on the way in (%s) stays and reads why',
  async (refusal) => {
    status = refusal;
    const [path] = await run(anonResetPasswordThunks.validateCode('123456', 'jo@acme.example'));
    expect(path).toBe('/here');
    expect(store.getState().anonResetPassword.validateCode.error).toBe('Invalid code');

    vi.useFakeTimers({ toFake: ['setTimeout'] });
    const signOn = store.dispatch(signInThunks.authenticateWithOAuth('code=1'));
    await vi.runAllTimersAsync();
    vi.useRealTimers();
    await signOn;
    expect(appHistory.location.pathname).toBe('/here');
    expect(store.getState().session.auth_error_msg).toBe('Not for you.');
  },
);
