/*
 * Builds one Redux store and fills it while the module loads, so whoever imports it finds the
 * people and the tenant image already there. The records go in as dispatched actions, so the same
 * reducers that serve the views decide how they are kept. All importers share this store, and what
 * one of them changes the others see.
 */
import { configureStore } from '@reduxjs/toolkit';
import { tellwynReducer } from '#/agent/tellwynState';
import { APIcall } from '#/backend/apiClient';
import { sessionReducer } from '#/backend/session/sessionState';
import { wsReducer } from '#/backend/socket/wsState';
import { appUIReducer } from '#/core/appUI/appUIState';
import { containersStatusReducer } from '#/core/containersStatus/containersStatusState';
import { createEntitiesReducer } from '#/core/entities/createEntitiesReducer';
import type { User } from '#/core/users/records';
import { departmentRules, locationRules } from '#/people/hierarchy/hierarchyRules';
import { hierarchySelectReducer } from '#/people/hierarchy/hierarchySelectState';
import { userEntityActions } from '#/people/users/userEntityActions';
import { userRules } from '#/people/users/userRules';
import { usersAdminReducer } from '#/people/users/usersAdminState';
import { tenantActions } from '#/tenant/tenantActions';
import { tenantReducer } from '#/tenant/tenantState';
import { PORTRAIT } from './portrait';

/**
 * Without a picture the list of images is empty, not missing. The image borrows the id of its
 * person.
 */
const createPerson = (id: number, nickname: string, last_name: string, picture?: string): User => ({
  id,
  nickname,
  last_name,
  images: picture ? [{ id, type: 'PROFILE', picture }] : [],
});

/**
 * Covers a picture that loads, none at all (2 and 3), and an address whose data is no PNG, so that
 * loading it fails (4).
 */
const PEOPLE = [
  createPerson(1, 'Ada', 'Okafor', PORTRAIT),
  createPerson(2, 'Jonas', 'Lindqvist'),
  createPerson(3, 'Wanda', 'Wójcik'),
  createPerson(4, 'Théo', 'Marchand', 'data:image/png,broken'),
];

/** What views that know people read, with a few people in it. */
export const sampleStore = configureStore({
  reducer: {
    appUI: appUIReducer,
    containersStatus: containersStatusReducer,
    entities: createEntitiesReducer({
      departments: departmentRules,
      locations: locationRules,
      users: userRules,
    }),
    hierarchySelect: hierarchySelectReducer,
    session: sessionReducer,
    tellwyn: tellwynReducer,
    tenant: tenantReducer,
    usersAdmin: usersAdminReducer,
    ws: wsReducer,
  },
  // Thunks receive `APIcall` in their third argument and would find nothing there without this.
  // The two development checks of state and actions are off.
  middleware: (getCommands) =>
    getCommands({
      immutableCheck: false,
      serializableCheck: false,
      thunk: { extraArgument: { APIcall } },
    }),
});

for (const person of PEOPLE) {
  sampleStore.dispatch(userEntityActions.addUserEntitySuccess(person.id, person));
}
sampleStore.dispatch(
  tenantActions.getTenantImagesSuccess([
    { id: 1, type: 'bot', url: '', ordering: 0, image: '', svg: null },
  ]),
);
