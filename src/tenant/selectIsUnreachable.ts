import { isHttpFailure } from '#/backend/http/httpFailure';
import type { RootState } from '#/core/store/rootState';

/** Whether nobody answered when the page asked for its company, or only a server in trouble. */
export function selectIsUnreachable({ tenant }: RootState): boolean {
  const { error, value } = tenant.entity;
  return !value && isHttpFailure(error) && !(error.status && error.status < 500);
}
