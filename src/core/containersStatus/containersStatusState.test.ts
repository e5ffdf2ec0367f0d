import { expect, test } from 'vitest';
import { ACTION_TYPES } from '#/core/actionTypes';
import { containersStatusReducer } from './containersStatusState';

const reduce = (...actions: { type: string; [field: string]: unknown }[]) =>
  actions.reduce<ReturnType<typeof containersStatusReducer> | undefined>(
    containersStatusReducer,
    undefined,
  );

test('a person who comes after a failed load is no longer in error', () => {
  const state = reduce(
    { type: ACTION_TYPES.ADD_USER_ENTITY_START, userId: 1 },
    { type: ACTION_TYPES.ADD_USER_ENTITY_FAIL, userId: 1 },
    { type: ACTION_TYPES.ADD_USER_ENTITY_START, userId: 1 },
    { type: ACTION_TYPES.ADD_USER_ENTITY_SUCCESS, userId: 1, user: { id: 1 }, timestamp: 5 },
  );
  expect(state?.users).toEqual({ 1: { loading: false, error: false, timestamp: 5 } });
});

test.each([
  ['no picture', undefined, ['bot']],
  ['a picture without a type', {}, ['bot', 'empty']],
  ['the picture', { type: 'bot' }, ['bot']],
])('an answer with %s ends the load', (_name, tenantImage, expected) => {
  const state = reduce(
    { type: ACTION_TYPES.GET_TENANT_ONE_IMAGE_START, imgType: 'bot' },
    { type: ACTION_TYPES.GET_TENANT_ONE_IMAGE_SUCCESS, imgType: 'bot', tenantImage, timestamp: 5 },
  );
  expect(Object.keys(state?.tenantImages ?? {})).toEqual(expected);
  expect(state?.tenantImages['bot']?.loading).toBe(false);
});
