import { expect, test } from 'vitest';
import { createAppStore } from '#/app/createAppStore';
import { TestServer } from '#/testing/TestServer';
import { excerptAroundTerm } from './excerptAroundTerm';
import { searchActions } from './searchActions';
import { searchThunks } from './searchCommands';
import { getSearchContextForRoute } from './searchContexts';

test.each([
  ['one two six ten old new', 'ten', '...one two six ten old new...'],
  ['Printer on fire', 'Printer', 'Printer on fire...'],
  ['Today the lift stops, then the light', 'light', '...the lift stops, then the light'],
  ['A report, late', 'port', '...A report, late...'],
  ['The message says "paper jam"', 'paper', '...The message says "paper jam"...'],
  ['Nothing here', 'lamp', 'Nothing here'],
])('of "%s" with "%s" stays "%s"', (text, term, excerpt) => {
  expect(excerptAroundTerm(text, term, 25)).toBe(excerpt);
});

test.each([
  ['/app/contacts/12', 'DIRECTORY'],
  ['/app/shop/1/2/8', 'CATALOG'],
  ['/app/messages/n/d', 'DIRECT_CHATS'],
  ['/app/search/messages/s', 'SCOPED_CHATS_FULL_RESULTS'],
  ['/app/home', 'FEED'],
  ['/app/about-tellwyn', undefined],
])('at %s one searches %s', (pathname, name) => {
  expect(getSearchContextForRoute(pathname)?.name).toBe(name);
});

test('a picker that was emptied stays empty, whatever is still answered', async () => {
  const server = new TestServer({
    'GET /search/v0.1/typeahead/qvruser.Qvruser/': [{ pk: 11 }],
    'POST /qvruser/v0.1/users/find_user_with_remote_id/': { id: 12 },
  });
  const store = createAppStore({ APIcall: server });
  store.dispatch(searchActions.setUserSearchInput('ada'));
  const search = store.dispatch(searchThunks.searchUsers(7));
  store.dispatch(searchActions.setUserSearchInput(' '));
  await search;
  expect(server.requests[0]?.query).toEqual({ q: 'ada', qvr_filters: 'groups__EQ=7' });
  expect(store.getState().search.userSearch).toMatchObject({ results: null, isLoading: false });

  expect(await store.dispatch(searchThunks.findSnowUser('s-1'))).toEqual({ id: 12 });
  expect(store.getState().search.userSearch.results).toEqual([{ id: 12 }]);
});
