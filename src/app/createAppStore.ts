import { configureStore } from '@reduxjs/toolkit';
import type { CommandTools } from '#/core/store/command';
import { rootReducer } from './rootReducer';

/** A store of its own for each caller: the application has one, every test its own. */
export function createAppStore(tools: CommandTools) {
  return configureStore({
    reducer: rootReducer,
    middleware: (getDefault) =>
      getDefault({
        serializableCheck: false,
        immutableCheck: false,
        thunk: { extraArgument: tools },
      }),
  });
}
