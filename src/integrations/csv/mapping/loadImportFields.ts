import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import { fetchList } from '#/backend/http/fetchList';
import type { Command } from '#/core/store/command';
import type { FieldDescription } from '#/lumeno/admin/filter/attributeFilterOptions';
import type { MappingKind } from './mappingKinds';

const MODELS = { people: 'qvruser', asset: 'asset' } as const;

/** What the server can take of each record. Whoever asks tells of a failure. */
export function loadImportFields(kind: MappingKind): Command<Promise<readonly FieldDescription[]>> {
  return async (_dispatch, _getState, { APIcall }) => {
    const { results } = await fetchList<{ readonly fields_info?: readonly FieldDescription[] }>(
      APIcall,
      {
        url: apiEndpoints.genPath('commons.object_mapping'),
        query: { fields_info: true, model: MODELS[kind] },
        token: true,
        preventShowError: true,
      },
    );
    return results[0]?.fields_info ?? [];
  };
}
