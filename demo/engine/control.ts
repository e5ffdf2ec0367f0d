import type { Fields } from './records';
import { matchPath } from './routes';
import type { Sockets } from './sockets';

export interface ReceivedRequest {
  readonly method: string;
  /** Below "/api/", without slashes at its ends. */
  readonly path: string;
  readonly query: Readonly<Record<string, string>>;
  readonly body: Fields;
}

/** How a request goes wrong. What isn't given stays as it is on a good day. */
export interface Trouble {
  readonly delay?: number;
  readonly until?: Promise<unknown>;
  /** Answers this instead of doing anything. */
  readonly status?: number;
  readonly body?: unknown;
  /** Breaks the connection off without an answer. */
  readonly isCut?: boolean;
  /** How many requests meet it; all of them when not given. */
  readonly times?: number;
}

interface Rule {
  readonly method: string;
  readonly path: string;
  readonly trouble: Trouble;
  timesLeft: number;
}

/** Lets journeys see what the company was asked, and give it bad days. */
export class Control {
  readonly requests: ReceivedRequest[] = [];
  readonly frames: Fields[] = [];
  /** What was asked for, but no endpoint knows: the company can't do it yet, or a page asks wrongly. */
  readonly unknown = new Set<string>();
  /** One-time codes of password resets, by e-mail address. */
  readonly codes = new Map<string, string>();
  /** How people sign in: by password, or by one of the two ways back from the identity provider. */
  signOn: 'password' | 'oauth' | 'saml' = 'password';
  /** Says something to whoever runs the company by hand. */
  tell: (text: string) => void = () => {};
  /** Number of the build that the page and the server say they are. */
  build = '1';
  readonly sockets: Sockets;
  #rules: Rule[] = [];

  constructor(sockets: Sockets) {
    this.sockets = sockets;
  }

  /**
   * Gives trouble to one endpoint, such as "POST chat/v0.1/messages", "cards/v0.1/card/:id" for every method, "FRAME
   * chat/v0.1/messages" for the socket, or "*" for all. The newest rule that fits counts. Returns how to take it back.
   */
  trouble(endpoint: string, trouble: Trouble): () => void {
    const [method, path] = endpoint.includes(' ') ? endpoint.split(' ') : ['*', endpoint];
    const rule = {
      method: method ?? '*',
      path: path ?? '*',
      trouble,
      timesLeft: trouble.times ?? Infinity,
    };
    this.#rules.unshift(rule);
    return () => {
      this.#rules = this.#rules.filter((other) => other !== rule);
    };
  }

  /** Keeps the answers of an endpoint back until the function that this returns is called. */
  hold(endpoint: string): () => void {
    let release = () => {};
    const until = new Promise<void>((resolve) => {
      release = resolve;
    });
    const takeBack = this.trouble(endpoint, { until });
    return () => {
      takeBack();
      release();
    };
  }

  /** Good weather again. What was received stays listed. */
  calm(): void {
    this.#rules = [];
    this.sockets.disturbance = {};
    this.sockets.isRefusing = false;
  }

  note(request: ReceivedRequest): void {
    const body = { ...request.body };
    for (const field of Object.keys(body)) if (field.includes('password')) delete body[field];
    this.requests.push({ ...request, body });
  }

  takeTrouble(method: string, path: string): Trouble | undefined {
    // Or nobody could end it by hand.
    if (path === 'demo/control') return undefined;
    const rule = this.#rules.find(
      (candidate) =>
        candidate.timesLeft > 0 &&
        ['*', method].includes(candidate.method) &&
        (candidate.path === '*' || matchPath(candidate.path, path)),
    );
    if (rule) rule.timesLeft -= 1;
    return rule?.trouble;
  }

  /** The requests that came for an endpoint so far. */
  requestsTo(endpoint: string): ReceivedRequest[] {
    const [method, path = ''] = endpoint.split(' ');
    return this.requests.filter(
      (request) => request.method === method && matchPath(path, request.path),
    );
  }
}
