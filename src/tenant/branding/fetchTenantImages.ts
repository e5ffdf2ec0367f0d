import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import type { ApiClient, ListAnswer } from '#/backend/http/httpTypes';
import type { TenantImageRecord } from '../records';

/** All pictures of the company, as the server has them now. */
export async function fetchTenantImages(APIcall: ApiClient): Promise<readonly TenantImageRecord[]> {
  const { body } = await APIcall.get<ListAnswer<TenantImageRecord>>({
    url: apiEndpoints.genPath('qvrImage.tenantImages'),
    query: { limit: 1000 },
    token: true,
    preventShowError: true,
  });
  return body.results;
}
