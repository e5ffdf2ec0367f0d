/*
 * Lets people in and out by password, by a one-time code or through a small identity provider that
 * runs here too. `control.signOn` decides which way the login and logout endpoints point. The ways
 * in all end in `sessions.open`, whose result is the key or token for later requests. Changed
 * passwords, locks and hand-over codes are held in memory by the closures, while one-time codes
 * lie in `control`.
 */
import { Refusal, Reply, orNotFound, requireGroup, sendHtml } from '../engine/call';
import { answerList } from '../engine/list';
import { toText } from '../engine/records';
import { everybody, PASSWORD } from '../people';
import type { World } from '../world';
import { SIGNED_OUT, signOnPage } from './signOnPage';

export function addSignInRoutes(world: World): void {
  const { clock, control, open, routes, sessions, users } = world;
  // Holds only passwords that were changed; whoever has no entry signs in with PASSWORD.
  const passwords = new Map<number, string>();
  const locked = new Set(
    everybody.filter(({ account }) => account === 'locked').map(({ id }) => id),
  );
  /** "maya.lindqvist" will do, too. */
  const findByEmail = (email: unknown) => {
    // Without the domain the first person whose address starts with that name is taken, so names
    // before the @ should be unique.
    const name = toText(email).trim().toLowerCase();
    return users.all().find((user) => user.email === name || user.email.split('@')[0] === name);
  };

  // An empty answer means there is nowhere to redirect to, as the password is asked for directly.
  open.get('authentication/v0.1/auth/login', ({ address }) =>
    control.signOn === 'password'
      ? {}
      : { redirect_uri: `${address.origin}/api/demo/sign-on/?client_id=aldermoor` },
  );
  open.post('authentication/v0.1/auth/login', ({ body }) => {
    const user = findByEmail(body.email);
    // The lock is checked before the password, so a locked account gets 401 even with the right
    // one. An unknown name and a wrong password share the same answer below.
    if (user && locked.has(user.id))
      throw new Refusal(401, 'This account is locked after too many attempts.');
    if (!user || (passwords.get(user.id) ?? PASSWORD) !== body.password)
      throw new Refusal(400, 'Unable to log in with the credentials provided.');
    return { key: sessions.open(user.id, clock.now()) };
  });
  open.post('authentication/v0.1/auth/logout', ({ address, token }) => {
    // The session is closed first, whichever of the three answers follows.
    sessions.close(token);
    // The identity provider wants to hear of it too, in the way of its protocol.
    if (control.signOn === 'oauth') return { logout_url: `${address.origin}/api/demo/signed-out/` };
    return control.signOn === 'saml' ? sendHtml(SIGNED_OUT) : new Reply(204);
  });
  open.get('demo/signed-out', () => sendHtml(SIGNED_OUT));

  // The identity provider: a page where one chooses who one is, and the way back.
  const handOvers = new Map<string, number>();
  // Called twice in one sign-in: first without `user`, which shows the choice of people, then with
  // the id of the one chosen.
  open.get('demo/sign-on', ({ address }) => {
    const userId = address.searchParams.get('user');
    if (!userId) return sendHtml(signOnPage(users.all()));
    const user = orNotFound(users.get(userId));
    if (control.signOn === 'saml') {
      const token = sessions.open(user.id, clock.now());
      return sendHtml(landingPage(token));
    }
    // The browser carries only this code back; it is exchanged for a session key at
    // `azure_get_token`.
    const code = clock.newId();
    handOvers.set(code, user.id);
    return new Reply(302, '', { location: `/auth/oauth?code=${code}&state=aldermoor` });
  });
  open.get('authentication/v0.1/auth/login/azure_get_token', ({ address }) => {
    const code = address.searchParams.get('code') ?? '';
    const userId = handOvers.get(code);
    // Deleted before it is checked, so a code works once and a second try ends in the refusal
    // below.
    handOvers.delete(code);
    if (userId === undefined)
      throw new Refusal(400, 'Unable to login with the credentials provided');
    return { key: sessions.open(userId, clock.now()) };
  });

  open.post('qvruser/v0.1/users/send_otp', ({ address }) => {
    const user = findByEmail(address.searchParams.get('email'));
    if (!user) throw new Refusal(400, 'Nobody here has this e-mail address.', 'email');
    const code = String(100_000 + clock.pick(900_000));
    // Stored under the full address, so asking with the short name and verifying with the long one
    // works. A newer code replaces the older.
    control.codes.set(user.email, code);
    control.tell(`Code for ${user.email}: ${code}`);
    return {};
  });
  open.post('qvruser/v0.1/users/verify_otp', ({ address, body }) => {
    const user = findByEmail(address.searchParams.get('email'));
    if (!user || !body.code || control.codes.get(user.email) !== toText(body.code).trim())
      throw new Refusal(400, 'This code is wrong or was used before.', 'code');
    // Used up only on success; a mistyped code can be corrected.
    control.codes.delete(user.email);
    return { key: sessions.open(user.id, clock.now()) };
  });
  routes.post('qvruser/v0.1/users/:id/reset_password', (call) => {
    const user = orNotFound(users.get(call.params.id));
    if (user.id !== call.user.id) requireGroup(call, 'ADMIN');
    passwords.set(user.id, toText(call.body.new_password));
    // A new password also lifts the lock, and does nothing here for accounts that weren't locked.
    locked.delete(user.id);
    return {};
  });

  routes.get('authentication/v0.1/active_sessions', (call) => {
    requireGroup(call, 'ADMIN');
    // Everybody is looked up first, then those without an open session are dropped.
    const active = users.all().map(({ id, username }) => ({
      user: { username },
      username,
      details: sessions.listFor(id),
    }));
    return answerList(
      active.filter(({ details }) => details.length > 0),
      call.address,
    );
  });
  routes.post('authentication/v0.1/auth/logoutallasadmin', (call) => {
    requireGroup(call, 'ADMIN');
    sessions.closeAllOf(Number(call.body.user));
    return {};
  });
}

/** Leaves the token where the application looks for it when it is opened at this address. */
function landingPage(token: string): string {
  // The index is made from the first eight characters, so a token starting "abcdefgh" gives
  // "demo-abcdefgh".
  const values = { authToken: token, session_index: `demo-${token.slice(0, 8)}` };
  return `<!doctype html><title>Signing in</title><script>
    for (const [key, value] of Object.entries(${JSON.stringify(values)})) localStorage.setItem(key, value);
    location.replace('/auth/saml');
  </script>`;
}
