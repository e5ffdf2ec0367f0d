import { expect, test } from 'vitest';
import { sessionActions } from '#/backend/session/sessionActions';
import { ACTION_TYPES } from '#/core/actionTypes';
import { appUIActions } from '#/core/appUI/appUIActions';
import { appBootstrapActions } from '#/core/appUI/bootstrapActions';
import type { Effect } from '#/core/store/effect';
import { TestServer } from '#/testing/TestServer';
import { createAppStore } from './createAppStore';

const start = appBootstrapActions.appBootstrapSuccess(
  { virtual_assistant: 7, environment: 'production', menu_customizations: { shop_label: 'Store' } },
  { id: 12 },
);

test.each(['USER_LOGOUT', 'IMPERSONATING_START'] as const)(
  '%s leaves the company, its agent and the address to return to, and nothing else',
  (type) => {
    const store = createAppStore({ APIcall: new TestServer() });
    const fresh = store.getState();
    store.dispatch(start);
    store.dispatch({ type: ACTION_TYPES.CHANGE_TENANT_NOT_FOUND, errorMsg: 'Tenant not found' });
    store.dispatch({ type: ACTION_TYPES.SET_ADMIN_SEARCH_TERM, context: 'dpc', searchTerm: 'x' });
    store.dispatch(sessionActions.userSetPreviousUrl('/app/shop'));
    const { tenant, tellwyn } = store.getState();
    expect(store.getState().appUI.menuCustomization).toEqual({ shopLabel: 'Store' });

    store.dispatch({ type });

    expect(tellwyn.tellwynID).toBe(7);
    expect(tenant).not.toEqual(fresh.tenant);
    expect(store.getState()).toEqual({
      ...fresh,
      tenant,
      tellwyn,
      session: { ...fresh.session, previousUrl: '/app/shop' },
    });
  },
);

test('a command gives its caller its promise, and an effect sees what the reducers have done', async () => {
  const server = new TestServer({ 'GET /version/': { django: {} } });
  const countOnOpening: Effect = (startListening) =>
    startListening({
      type: ACTION_TYPES.APP_UI_OPEN_FEEDBACK_MODAL,
      effect: async (_action, store) => {
        await store.extra.APIcall.get({ url: 'http://localhost/api/version/', token: false });
        if (store.getState().appUI.isFeedbackModalOpen)
          store.dispatch(appUIActions.toggleMoreMenu());
      },
    });
  const store = createAppStore({ APIcall: server }, [countOnOpening]);

  store.dispatch(appUIActions.openFeedbackModal());
  const answer = await store.dispatch((_dispatch, _getState, { APIcall }) =>
    APIcall.get({ url: 'http://localhost/api/version/', token: false }),
  );

  expect(answer.status).toBe(200);
  expect(server.requests).toHaveLength(2);
  expect(store.getState().appUI.isMoreMenuOpen).toBe(true);
});

test('an action that concerns one slice leaves all others the very same', () => {
  const store = createAppStore({ APIcall: new TestServer() });
  const before = Object.entries(store.getState());
  store.dispatch(appUIActions.openFeedbackModal());
  const after = new Set<unknown>(Object.values(store.getState()));
  expect(before.filter(([, slice]) => !after.has(slice)).map(([name]) => name)).toEqual(['appUI']);
});
