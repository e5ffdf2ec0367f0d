/*
 * Hands out random access tokens and remembers, in memory, whose they are and since when. One
 * person may hold several at once.
 */
import { randomBytes } from 'node:crypto';

/** Who is signed in, by access token. A token that isn't here is worth nothing. */
export class Sessions {
  readonly #users = new Map<string, { readonly userId: number; readonly since: string }>();

  open(userId: number, since: string): string {
    // Twenty random bytes become forty hex characters.
    const token = randomBytes(20).toString('hex');
    this.#users.set(token, { userId, since });
    return token;
  }

  findUserId(token: string): number | undefined {
    return this.#users.get(token)?.userId;
  }

  listFor(userId: number): { readonly last_logged_in: string }[] {
    return [...this.#users.values()]
      .filter((session) => session.userId === userId)
      .map(({ since }) => ({ last_logged_in: since }));
  }

  close(token: string): void {
    this.#users.delete(token);
  }

  closeAllOf(userId: number): void {
    // A Map may lose the current entry during iteration; the loop still reaches the rest.
    for (const [token, session] of this.#users) {
      if (session.userId === userId) this.#users.delete(token);
    }
  }
}
