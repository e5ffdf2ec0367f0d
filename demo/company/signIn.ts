/*
 * Signs people in and out of the demo by password, by an identity provider's page or by a code
 * sent to them, and sets new passwords. Each way in ends with sessions.open, whose token goes back
 * to the browser. control.signOn is read at each request, so a switch of method counts at once.
 * Two steps depend on an earlier one: a hand-over code comes from the sign-on page, and a one-time
 * code from send_otp.
 */
import { Refusal, Reply, orNotFound, requireGroup, sendHtml, type Call } from '../engine/call';
import { toText } from '../engine/records';
import { everybody, PASSWORD } from '../people/people';
import type { World } from '../world';
import { SIGNED_OUT, signOnPage } from './signOnPage';

export function addSignInRoutes(world: World): void {
  const { clock, control, open, passwords, routes, sessions, users } = world;
  // Collected once, when the routes are added; after that only a new password takes somebody out
  // of it.
  const locked = new Set(
    everybody.filter(({ account }) => account === 'locked').map(({ id }) => id),
  );
  /** "maya.lindqvist" will do, too. */
  const findByEmail = (email: unknown) => {
    const name = toText(email).trim().toLowerCase();
    // Only the typed name is put in lower case, so the stored names must be in lower case already.
    // If two people match, the first one counts.
    return users
      .all()
      .find(({ email: known, username }) => [known, known.split('@')[0], username].includes(name));
  };

  open.get('authentication/v0.1/auth/login', ({ address }) =>
    control.signOn === 'password'
      ? {}
      : { redirect_uri: `${address.origin}/api/demo/sign-on/?client_id=aldermoor` },
  );
  open.post('authentication/v0.1/auth/login', ({ body }) => {
    const user = findByEmail(body.email ?? body.username);
    // Comes before the password check, so even the right password is refused while the account is
    // locked.
    if (user && locked.has(user.id))
      throw new Refusal(401, 'This account is locked after too many attempts.');
    // The map holds changed passwords only; whoever has no entry there still signs in with the
    // common one.
    if (!user || (passwords.get(user.id) ?? PASSWORD) !== body.password)
      throw new Refusal(400, 'Unable to log in with the credentials provided.');
    return { key: sessions.open(user.id, clock.now()) };
  });
  open.post('authentication/v0.1/auth/logout', ({ address, token }) => {
    sessions.close(token);
    // The identity provider wants to hear of it too, in the way of its protocol.
    if (control.signOn === 'oauth') return { logout_url: `${address.origin}/api/demo/signed-out/` };
    return control.signOn === 'saml' ? sendHtml(SIGNED_OUT) : new Reply(204);
  });
  open.get('demo/signed-out', () => sendHtml(SIGNED_OUT));

  // The identity provider: a page where one chooses who one is, and the way back.
  const handOvers = new Map<string, number>();
  open.get('demo/sign-on', ({ address }) => {
    const userId = address.searchParams.get('user');
    // The links on this page lead back to this same route with a user id, and then the code below
    // runs.
    if (!userId) return sendHtml(signOnPage(users.all()));
    const user = orNotFound(users.get(userId));
    if (control.signOn === 'saml') {
      const token = sessions.open(user.id, clock.now());
      return sendHtml(landingPage(token));
    }
    const code = clock.newId();
    // The address carries only this code; the application swaps it for a token in the next route.
    handOvers.set(code, user.id);
    return new Reply(302, '', { location: `/auth/oauth?code=${code}&state=aldermoor` });
  });
  open.get('authentication/v0.1/auth/login/azure_get_token', ({ address }) => {
    const code = address.searchParams.get('code') ?? '';
    const userId = handOvers.get(code);
    // Taken out before the check, so a code works once and a repeated request gets the 400.
    handOvers.delete(code);
    if (userId === undefined)
      throw new Refusal(400, 'Unable to login with the credentials provided');
    return { key: sessions.open(userId, clock.now()) };
  });

  /** Whoever is signed in already says no address. */
  const findReader = ({ address, token }: Call<undefined>) => {
    const email = address.searchParams.get('email');
    return email ? findByEmail(email) : users.get(sessions.findUserId(token));
  };
  open.post('qvruser/v0.1/users/send_otp', (call) => {
    const user = findReader(call);
    if (!user) throw new Refusal(400, 'Nobody here has this e-mail address.', 'email');
    // With an address, 100,000 plus a pick out of 900,000 makes six digits; without one, the same
    // sum makes eight.
    const least = call.address.searchParams.has('email') ? 100_000 : 10_000_000;
    const code = String(least + clock.pick(9 * least));
    control.codes.set(user.email, code);
    control.tell(`Code for ${user.email}: ${code}`);
    return {};
  });
  open.post('qvruser/v0.1/users/verify_otp', (call) => {
    const { body } = call;
    const user = findReader(call);
    if (!user || !body.code || control.codes.get(user.email) !== toText(body.code).trim())
      throw new Refusal(400, 'This code is wrong or was used before.', 'code');
    // Forgotten before the session opens, so that the same code cannot be used twice.
    control.codes.delete(user.email);
    return { key: sessions.open(user.id, clock.now()) };
  });
  for (const name of ['reset_password', 'set_password']) {
    routes.post(`qvruser/v0.1/users/:id/${name}`, (call) => {
      const user = orNotFound(users.get(call.params.id));
      if (user.id !== call.user.id) requireGroup(call, 'ADMIN');
      passwords.set(user.id, toText(call.body.new_password));
      // Without this, the login would go on answering 401 in spite of the new password.
      locked.delete(user.id);
      return {};
    });
  }
}

/** Leaves the token where the application looks for it when it is opened at this address. */
function landingPage(token: string): string {
  const values = { authToken: token, session_index: `demo-${token.slice(0, 8)}` };
  // The values must be stored before the page moves on, and replace keeps this page out of the
  // browser's history.
  return `<!doctype html><title>Signing in</title><script>
    for (const [key, value] of Object.entries(${JSON.stringify(values)})) localStorage.setItem(key, value);
    location.replace('/auth/saml');
  </script>`;
}
