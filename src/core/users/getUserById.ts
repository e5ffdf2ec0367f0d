import { selectEntity } from '#/core/entities/entitySelectors';
import type { RootState } from '#/core/store/rootState';
import type { User } from './records';

/** A person whose record is loaded. The text "5" finds nobody: ids are numbers. */
export function getUserById(
  state: RootState,
  id: number | string | null | undefined,
): User | undefined {
  const user = selectEntity(state, 'users', id);
  return user?.id === id ? user : undefined;
}
