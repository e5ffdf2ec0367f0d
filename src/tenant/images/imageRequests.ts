import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import { fetchList } from '#/backend/http/fetchList';
import { forChanges } from '#/backend/http/forChanges';
import type { ApiCallOptions, ApiClient, CommandCallOptions } from '#/backend/http/httpTypes';
import { readChanged } from '#/backend/http/readChanged';
import type { TenantImageRecord, TenantImageType } from '../records';

/** All pictures of the company, as the server has them now. Pages before the sign-in ask without a token. */
export async function fetchTenantImages(
  APIcall: ApiClient,
  { token }: Pick<CommandCallOptions, 'token'>,
): Promise<readonly TenantImageRecord[]> {
  const answer = await fetchList<TenantImageRecord>(APIcall, {
    url: apiEndpoints.genPath('qvrImage.tenantImages'),
    query: { limit: 1000 },
    // What stands in for a missing picture says enough.
    preventShowError: true,
    preventKickOut: token ? 403 : true,
    token,
  });
  return answer.results;
}

export async function addTenantImage(
  APIcall: ApiClient,
  type: TenantImageType,
  file: File,
  options?: Pick<ApiCallOptions, 'preventShowError'>,
): Promise<TenantImageRecord> {
  const data = new FormData();
  data.append('type', type);
  data.append(file.type === 'image/svg+xml' ? 'svg' : 'image', file);
  const url = apiEndpoints.genPath('qvrImage.tenantImages');
  const answer = await forChanges(APIcall).post<TenantImageRecord>({
    url,
    data,
    token: true,
    ...options,
  });
  return readChanged(APIcall, answer, {
    find: async () => {
      const images = await fetchTenantImages(APIcall, { token: true });
      return images.findLast((image) => image.type === type);
    },
  });
}

export async function deleteTenantImage(
  APIcall: ApiClient,
  tenantImageID: number,
  options?: Pick<ApiCallOptions, 'preventShowError'>,
): Promise<void> {
  const url = apiEndpoints.genPath('qvrImage.tenantImages.instance', { tenantImageID });
  await forChanges(APIcall).del({ url, token: true, ...options });
}
