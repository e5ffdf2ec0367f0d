import type { ThunkDispatch, UnknownAction } from '@reduxjs/toolkit';
import type { ApiClient } from '#/backend/http/httpTypes';
import type { RootState } from './rootState';

/** What a command is handed beside the store; a test hands it its own. */
export interface CommandTools {
  readonly APIcall: ApiClient;
}

export type AppDispatch = ThunkDispatch<RootState, CommandTools, UnknownAction>;

/** Something that happens over time: it calls the server, dispatches actions and tells its caller how it ended. */
export type Command<Result = void> = (
  dispatch: AppDispatch,
  getState: () => RootState,
  tools: CommandTools,
) => Result;
