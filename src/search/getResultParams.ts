import { APP_MODELS, type ResultsByModel, type SearchResult } from './records';
import type { SearchContext } from './searchContexts';
import { findOtherParticipant } from './findOtherParticipant';

type Params = Readonly<Record<string, string | number | null | undefined>>;
type ReadParams<Result> = (result: Result, viewerId: number | null) => Params;

const PARAMS: { readonly [Model in keyof ResultsByModel]: ReadParams<ResultsByModel[Model]> } = {
  [APP_MODELS.USER]: ({ pk }) => ({ userID: pk }),
  [APP_MODELS.CATALOG_PRODUCT]: ({ pk, category }) => ({
    categoryID: category?.[0]?.parent,
    subcategoryID: category?.[0]?.pk,
    catalogID: pk,
  }),
  [APP_MODELS.EQUIPMENT]: ({ pk }) => ({ equipmentID: pk }),
  [APP_MODELS.DIRECT_CHAT_CHANNEL]: (result, viewerId) => ({
    userID: findOtherParticipant(result, viewerId)?.id,
  }),
  [APP_MODELS.SCOPED_CHAT_CHANNEL]: ({ pk }) => ({ channelID: pk }),
  [APP_MODELS.CASES]: ({ pk }) => ({ caseID: pk }),
};

/** What the address of a found thing holds. */
export function getResultParams(
  { appModel }: SearchContext,
  result: SearchResult,
  viewerId: number | null,
): Params {
  const read = PARAMS[appModel as keyof ResultsByModel] as ReadParams<SearchResult> | undefined;
  return read?.(result, viewerId) ?? {};
}
