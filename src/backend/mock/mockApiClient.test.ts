import { beforeEach, expect, test, vi } from 'vitest';
import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import { CART_STATUS } from '#/catalog/records';
import { mockAPIcall } from './mockApiClient';
import { mockResponseQueue } from './mockResponseQueue';
import { MOCK_RESPONSES } from './mockResponses';

const TEAMS = apiEndpoints.genPath('qvrCaseMgmt.serviceTeam');
const USER = apiEndpoints.genPath('qvrUser.users.instance', { userID: 8 });
const findSample = (key: string) => ({ body: MOCK_RESPONSES[key], status: 200 });

beforeEach(() => mockResponseQueue.resetCall());

test('what was queued is answered first, in its order, whatever is asked for', async () => {
  mockResponseQueue.setOrderedResponse({ first: true });
  expect(() => mockAPIcall.get()).toThrow('url not found');
  mockResponseQueue.setOrderedErrorResponse({ detail: 'No' });
  mockResponseQueue.setOrderedErrorResponse();
  mockResponseQueue.setResponse(4, { last: true });
  expect(await mockAPIcall.post({ url: USER })).toEqual({ body: { first: true }, status: 200 });
  const success = vi.fn<() => void>();
  await expect(mockAPIcall.get({ url: TEAMS, success })).rejects.toEqual({
    response: { body: { detail: 'No' } },
  });
  expect(success).not.toHaveBeenCalled();
  expect(mockAPIcall.get({ url: TEAMS, error: (failure) => failure })).toEqual({
    response: { body: undefined },
  });
  expect(await mockAPIcall.get({ url: USER })).toEqual(findSample('api_qvruser_v0_1_users_8'));
  expect(mockAPIcall.get({ url: USER, success: ({ body }) => body })).toEqual({ last: true });
  expect(() => mockResponseQueue.setOrderedResponse('')).toThrow('The response cannot be null');
  expect(() => mockResponseQueue.setResponse('x', {})).toThrow('Wrong position passed');
});

test('samples are found by method, for a list, and by the plain address', async () => {
  const prefix = 'api_case_mgmt_v0_1_service_team';
  expect(await mockAPIcall.post({ url: TEAMS })).toEqual(findSample(`${prefix}_post`));
  expect(await mockAPIcall.get({ url: TEAMS })).toEqual(findSample(`${prefix}_query`));
  expect(await mockAPIcall.get({ url: USER.slice(0, -1), query: { a: 1 } })).toEqual(
    findSample('api_qvruser_v0_1_users_8'),
  );
  expect(() => mockAPIcall.del({ url: 'https://else.example/x.y/' })).toThrow(
    'Mock not found! url:"https://else.example/x.y/" key:"https:__else_example_x_y"',
  );
  expect(() => mockAPIcall.get({ url: 'constructor' })).toThrow('Mock not found!');
});

test('the table holds each sample once, and some answer at several addresses', () => {
  const keys = Object.keys(MOCK_RESPONSES);
  expect(keys).toHaveLength(171);
  const [faq] = keys.filter((key) => key.endsWith('_answers'));
  const sharing = keys.filter((key) => MOCK_RESPONSES[key] === MOCK_RESPONSES[faq!]);
  expect(sharing).toHaveLength(6);
  expect(MOCK_RESPONSES.api_catalog_v0_1_cart).toMatchObject({
    results: [{ status: CART_STATUS.SUBMITTED }],
  });
});
