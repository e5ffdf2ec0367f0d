import { combineReducers } from '@reduxjs/toolkit';
import { appUIReducer } from '#/core/appUI/appUIState';
import { containersStatusReducer } from '#/core/containersStatus/containersStatusState';
import { compatibilityCheckReducer } from '#/core/version/compatibilityState';
import { appVersionReducer } from '#/core/version/versionState';

export const rootReducer = combineReducers({
  appUI: appUIReducer,
  appVersion: appVersionReducer,
  compatibilityCheck: compatibilityCheckReducer,
  containersStatus: containersStatusReducer,
});
