import type { RootState } from '#/core/store/rootState';
import { getTenantRecord } from '#/core/tenant/tenantSelectors';
import { appRoutes } from './appRoutes';

/** Where a signed-in person lands when nothing else was asked for. The company may choose its own page. */
export function genLandingPath(state?: RootState): string {
  const custom: unknown = state && getTenantRecord(state)?.ui_config?.newFeature?.customLandingPath;
  return typeof custom === 'string' && custom ? custom : appRoutes.genPath('app.toDo');
}
