import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';

/** The name under which an address keeps its field errors: ".../api/qvruser/v0.1/users/12/" gives "qvruser.v0.1.users.12". */
export function createApiUrlKey(url: string): string {
  const server = apiEndpoints.getApiServer();
  const start = url.indexOf(server);
  if (start < 0) return url;
  return url
    .slice(start + server.length)
    .split('/')
    .filter((segment) => segment !== '' && segment !== 'api')
    .join('.');
}
