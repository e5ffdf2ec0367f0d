import type { RouteLocation } from '#/core/routes/routeLocation';

/** The role whose activities the address of a person's page asks for. */
export function readRole({ query }: RouteLocation): string | undefined {
  return typeof query.type === 'string' && query.type ? query.type : undefined;
}
