import type { Draft } from '@reduxjs/toolkit';
import type { IntegrationState } from './integrationState';

type State = Draft<IntegrationState>;

/** For rules: `GET_AUTH_BE_SUCCESS: (state, { results }) => put(state, { authBackends: results })`. */
export function put(state: State, changes: Partial<IntegrationState>): void {
  Object.assign(state, changes);
}

/** A rule that only says how something stands: `GET_AUTH_BE_START: always({ isLoadingAuthBackedns: true })`. */
export function always(changes: Partial<IntegrationState>) {
  return (state: State) => put(state, changes);
}
