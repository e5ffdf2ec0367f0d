import type { RouteQuery } from '#/core/routes/routeLocation';

/** What a link into a conversation proposes to say there. */
export function readProposedText({ message }: RouteQuery): string | undefined {
  return typeof message === 'string' ? message : message?.[0];
}
