import { ACTION_TYPES } from '#/core/actionTypes';
import type { Intent } from '#/agent/records';

export const intentActions = {
  loadIntentError: () => ({ type: ACTION_TYPES.TELLWYN_LOAD_INTENT_ERROR }),
  loadIntentStart: () => ({ type: ACTION_TYPES.TELLWYN_LOAD_INTENT_START }),
  loadIntentSuccess: (intent: readonly Intent[]) => ({
    type: ACTION_TYPES.TELLWYN_LOAD_INTENT_SUCCESS,
    intent,
  }),
  loadIntentsError: () => ({ type: ACTION_TYPES.TELLWYN_LOAD_INTENTS_ERROR }),
  loadIntentsStart: () => ({ type: ACTION_TYPES.TELLWYN_LOAD_INTENTS_START }),
  loadIntentsSuccess: (intents: readonly Intent[]) => ({
    type: ACTION_TYPES.TELLWYN_LOAD_INTENTS_SUCCESS,
    intents,
  }),
};
