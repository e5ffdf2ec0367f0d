/*
 * Keeps handlers under a method and a path pattern and finds the one that answers a request.
 * Patterns and paths are cut into segments by the same helper, so they compare piece by piece. The
 * list is sorted again after each addition, and the search relies on that order because it takes
 * the first route that matches. An OPTIONS request has no route of its own: its answer is derived
 * from the GET and POST routes of the same path.
 */
import type { Call } from './call';
import { describeFields } from './describeFields';

/** Answers with a record, a `Reply`, or a promise of one. */
export type Handler<User> = (call: Call<User>) => unknown;

interface Route<User> {
  readonly method: string;
  readonly segments: readonly string[];
  readonly handler: Handler<User>;
}

interface Found<User> {
  readonly handler: Handler<User>;
  readonly params: Readonly<Record<string, string>>;
}

/** The endpoints of one kind, by method and path. A path such as "users/:id" names its changing parts. */
export class Routes<User> {
  readonly #routes: Route<User>[] = [];

  get = (path: string, handler: Handler<User>) => this.#add('GET', path, handler);
  post = (path: string, handler: Handler<User>) => this.#add('POST', path, handler);
  put = (path: string, handler: Handler<User>) => this.#add('PUT', path, handler);
  patch = (path: string, handler: Handler<User>) => this.#add('PATCH', path, handler);
  delete = (path: string, handler: Handler<User>) => this.#add('DELETE', path, handler);

  /**
   * Params without entries are still an object, so a route with no changing parts counts as found.
   */
  find(method: string, path: string): Found<User> | undefined {
    const segments = split(path);
    for (const route of this.#routes) {
      const params = route.method === method ? match(route.segments, segments) : undefined;
      if (params) return { handler: route.handler, params };
    }
    return method === 'OPTIONS' ? this.#findDescription(path) : undefined;
  }

  /** Every list says which fields its records have. */
  #findDescription(path: string): Found<User> | undefined {
    const list = this.find('GET', path);
    if (!list) return undefined;
    const isOpen = this.find('POST', path) !== undefined;
    const handler: Handler<User> = async (call) => {
      // The new query replaces the one the caller sent, so the caller's own filters don't narrow
      // the records from which the fields are described.
      const address = new URL('?limit=1000', call.address);
      const answer = await list.handler({ ...call, method: 'GET', address });
      return { actions: { POST: describeFields(answer, isOpen) } };
    };
    return { handler, params: list.params };
  }

  #add(method: string, path: string, handler: Handler<User>) {
    this.#routes.push({ method, segments: split(path), handler });
    // "users/user_count" is asked before "users/:id", in whatever order they were written.
    this.#routes.sort((left, right) => compareSegments(left.segments, right.segments));
  }
}

/**
 * Empty pieces are dropped, so "/users/5/" and "users/5" give the same two segments.
 */
function split(path: string): string[] {
  return path.split('/').filter(Boolean);
}

export function matchPath(pattern: string, path: string) {
  return match(split(pattern), split(path));
}

/**
 * With "users/:id" and "users/5" the result is { id: '5' }. A different number of segments or a
 * differing fixed part gives undefined.
 */
function match(pattern: readonly string[], segments: readonly string[]) {
  if (pattern.length !== segments.length) return undefined;
  const params: Record<string, string> = {};
  for (const [index, part] of pattern.entries()) {
    const segment = segments[index] ?? '';
    if (part.startsWith(':')) params[part.slice(1)] = decodeURIComponent(segment);
    else if (part !== segment) return undefined;
  }
  return params;
}

/**
 * Shorter paths come first, then the first position where just one side has a changing part
 * decides, the fixed part going ahead. Equal shapes give 0, and the stable sort leaves them in the
 * order they were added.
 */
function compareSegments(left: readonly string[], right: readonly string[]): number {
  if (left.length !== right.length) return left.length - right.length;
  for (const [index, part] of left.entries()) {
    const order = Number(part.startsWith(':')) - Number(right[index]?.startsWith(':') ?? false);
    if (order !== 0) return order;
  }
  return 0;
}
