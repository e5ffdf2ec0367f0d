import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import { forExtras } from '#/backend/http/forExtras';
import type { ListAnswer } from '#/backend/http/httpTypes';
import { readList } from '#/backend/http/readList';
import type { Command } from '#/core/store/command';
import type { AddressQuery } from '#/core/urls/queryText';
import {
  attributeFilterOptions,
  type FieldDescription,
} from '#/lumeno/admin/filter/attributeFilterOptions';
import type { AttributeFilterOption } from '#/lumeno/admin/filter/filterRecords';
import { filtersToQvrFilters } from '#/lumeno/admin/filter/filtersToQvrFilters';
import { knowledgeArticleThunks } from '../knowledgeArticleCommands';

/** What nobody filters articles by. */
const EXCLUDED_ATTRIBUTES = ['sys_custom_fields'];

/** Fills the table with the articles that its address asks for. */
export function listArticles(
  { searchValue: keyword, ...conditions }: AddressQuery,
  { limit, offset }: { readonly limit: number; readonly offset: number },
): Command<Promise<unknown>> {
  return async (dispatch) => {
    const load = knowledgeArticleThunks.loadKbSupport({
      ...filtersToQvrFilters({
        filters: conditions,
        fieldsIgnoredFilter: EXCLUDED_ATTRIBUTES,
        fieldsToReplace: { total_suggestions: 'kb_articles_metrics.total_suggestions' },
      }),
      query: typeof keyword === 'string' && keyword ? keyword : null,
      limit,
      offset,
    });
    return dispatch(load);
  };
}

/** What articles can be filtered by. The client tells of a failure: the list itself does without. */
export function loadArticleAttributes(): Command<Promise<readonly AttributeFilterOption[]>> {
  return async (_dispatch, _getState, { APIcall }) => {
    const answer = await forExtras(APIcall).get<
      ListAnswer<{ readonly fields_info?: readonly FieldDescription[] }>
    >({
      url: apiEndpoints.genPath('commons.object_mapping'),
      query: { fields_info: true, model: 'knowledgebasearticles,knowledgebasearticlesmetrics' },
      token: true,
    });
    const fields = readList(answer).results.flatMap(({ fields_info: known = [] }) => known);
    return attributeFilterOptions(fields, EXCLUDED_ATTRIBUTES);
  };
}
