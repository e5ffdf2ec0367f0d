import type { TypedStartListening } from '@reduxjs/toolkit';
import type { AppDispatch, CommandTools } from './command';
import type { RootState } from './rootState';

/**
 * Something that a feature does after certain actions, whoever dispatched them. It sees the state after the reducers,
 * and is handed the same tools as a command, in `extra`.
 */
export type Effect = (
  startListening: TypedStartListening<RootState, AppDispatch, CommandTools>,
) => void;
