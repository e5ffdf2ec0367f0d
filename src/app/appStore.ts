import { APIcall } from '#/backend/apiClient';
import { createAppStore } from './createAppStore';

/** The page's one store. */
export const appStore = createAppStore({ APIcall });

APIcall.setStore(appStore);
