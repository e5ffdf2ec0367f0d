/*
 * Builds the action that carries user rules into the store.
 */
import { ACTION_TYPES } from '#/core/actionTypes';
import type { UserRule } from './records';

export const userRuleActions = {
  setUserRules: (userRules: readonly UserRule[]) => ({
    type: ACTION_TYPES.USER_RULES_SUCCESS,
    userRules,
  }),
};
