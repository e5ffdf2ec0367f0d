import { combineReducers, type Reducer } from '@reduxjs/toolkit';
import { tellwynReducer } from '#/agent/tellwynState';
import { errorsApiReducer } from '#/backend/errorsApi/errorsApiState';
import { sessionReducer } from '#/backend/session/sessionState';
import { mobileShellStateReducer } from '#/backend/shells/mobileShellState';
import { wsReducer } from '#/backend/socket/wsState';
import { toastNotificationsReducer } from '#/backend/toasts/toastNotificationsState';
import { ACTION_TYPES } from '#/core/actionTypes';
import { appUIReducer } from '#/core/appUI/appUIState';
import { containersStatusReducer } from '#/core/containersStatus/containersStatusState';
import { entitiesReducer } from '#/core/entities/entitiesState';
import { routerLocationReducer } from '#/core/routes/routerLocationState';
import type { RootState } from '#/core/store/rootState';
import { compatibilityCheckReducer } from '#/core/version/compatibilityState';
import { appVersionReducer } from '#/core/version/versionState';
import { intlReducer } from '#/i18n/intlState';
import { profileReducer } from '#/people/profileState';
import { usersAdminReducer } from '#/people/usersAdminState';
import { tenantReducer } from '#/tenant/tenantState';

const reducers = {
  appUI: appUIReducer,
  appVersion: appVersionReducer,
  tellwyn: tellwynReducer,
  compatibilityCheck: compatibilityCheckReducer,
  containersStatus: containersStatusReducer,
  mobileShellState: mobileShellStateReducer,
  entities: entitiesReducer,
  errorsApi: errorsApiReducer,
  intl: intlReducer,
  profile: profileReducer,
  routerLocation: routerLocationReducer,
  session: sessionReducer,
  tenant: tenantReducer,
  toastNotifications: toastNotificationsReducer,
  usersAdmin: usersAdminReducer,
  ws: wsReducer,
};

const reduceSlices = combineReducers(reducers) as unknown as Reducer<RootState>;

const RESETS: readonly string[] = [ACTION_TYPES.USER_LOGOUT, ACTION_TYPES.IMPERSONATING_START];

/**
 * Another person begins with a new state: every slice starts over, as of this moment.
 * The company, its agent and the address to return to stay.
 */
export const rootReducer: Reducer<RootState> = (state, action) => {
  if (!state || !RESETS.includes(action.type)) return reduceSlices(state, action);
  const fresh = reduceSlices(undefined, action);
  const { tenant, tellwyn } = state;
  const { previousUrl } = state.session;
  return { ...fresh, tenant, tellwyn, session: { ...fresh.session, previousUrl } };
};
