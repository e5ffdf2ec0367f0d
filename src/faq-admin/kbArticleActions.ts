import { ACTION_TYPES } from '#/core/actionTypes';
import type { LoadedKbArticle } from '#/agent/records';

export const kbArticleActions = {
  loadKBArticleStart: () => ({ type: ACTION_TYPES.TELLWYN_KB_LOAD_START }),
  loadKBArticleSuccess: (article: LoadedKbArticle) => ({
    type: ACTION_TYPES.TELLWYN_KB_LOAD_SUCCESS,
    ...article,
  }),
  loadKBArticleError: (error: unknown) => ({ type: ACTION_TYPES.TELLWYN_KB_LOAD_ERROR, error }),
  openKBArticleModal: () => ({ type: ACTION_TYPES.TELLWYN_KB_MODAL_OPEN }),
  closeKBArticleModal: () => ({ type: ACTION_TYPES.TELLWYN_KB_MODAL_CLOSE }),
};
