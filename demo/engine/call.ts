import type { Fields } from './records';

/** A request as the endpoints read it. Who sent it is known once its token has been checked. */
export interface Call<User> {
  readonly method: string;
  /** The whole address that was called. */
  readonly address: URL;
  /** What the path's ":names" stand for. */
  readonly params: Readonly<Record<string, string>>;
  /** The JSON record or the form's fields. */
  readonly body: Fields;
  readonly files: Readonly<Record<string, File>>;
  readonly user: User;
  /** The access token that came with the call, checked or not. */
  readonly token: string;
}

/** An answer that isn't plain JSON with the status 200. */
export class Reply {
  readonly status: number;
  readonly body: unknown;
  readonly headers: Readonly<Record<string, string>>;

  constructor(status: number, body: unknown = {}, headers = JSON_HEADERS) {
    this.status = status;
    this.body = body;
    this.headers = headers;
  }
}

const JSON_HEADERS: Readonly<Record<string, string>> = { 'content-type': 'application/json' };

export function sendHtml(html: string): Reply {
  return new Reply(200, html, { 'content-type': 'text/html; charset=utf-8' });
}

/** Ends a call; the client shows the message to the person, or at the field that it names. */
export class Refusal extends Error {
  readonly reply: Reply;

  constructor(status: number, message: string, parameterName?: string) {
    super(message);
    this.reply = new Reply(status, { errors: [{ message, parameterName }] });
  }
}

export function orNotFound<Row>(row: Row | undefined): Row {
  if (row === undefined) throw new Refusal(404, 'Not found.');
  return row;
}

interface Member {
  readonly groups: readonly string[];
}

/** Refuses what the person has no role for. The client leaves the page on 403, so only pages of that role may ask. */
export function requireGroup({ user }: { readonly user: Member }, ...groups: string[]): void {
  if (!groups.some((group) => user.groups.includes(group)))
    throw new Refusal(403, 'You have no permission to do this.');
}
