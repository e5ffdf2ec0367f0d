import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import { FilterQueryBuilder } from '#/backend/filters/FilterQueryBuilder';
import { fetchList } from '#/backend/http/fetchList';
import { forExtras } from '#/backend/http/forExtras';
import type { Command } from '#/core/store/command';
import type { TenantConfigValue } from './records';

/** Reads one value of the company's configuration. Rejects when there is none under the key. */
export function getConfigByKey({
  key,
}: {
  readonly key: string;
}): Command<Promise<TenantConfigValue>> {
  return async (_dispatch, _getState, { APIcall }) => {
    if (!key) throw new Error('Which configuration value?');
    const answer = await fetchList<TenantConfigValue>(forExtras(APIcall), {
      url: apiEndpoints.genPath('qvrConfig'),
      query: { qvr_filters: new FilterQueryBuilder().equalTo('key', key).asQueryString() },
      token: true,
    });
    const [value] = answer.results;
    if (!value) throw new Error(`The company has no configuration value "${key}".`);
    return value;
  };
}
