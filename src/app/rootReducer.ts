import { combineReducers } from '@reduxjs/toolkit';
import { appVersionReducer } from '#/core/version/versionState';

export const rootReducer = combineReducers({
  appVersion: appVersionReducer,
});
