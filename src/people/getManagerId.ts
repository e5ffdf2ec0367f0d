import type { User } from '#/core/users/records';
import { getIdFromAddress } from './getIdFromAddress';

/** The server gives the manager's record, or its address. */
export function getManagerId(user: Pick<User, 'manager'> | null | undefined): number | undefined {
  const manager = user?.manager;
  return typeof manager === 'string' ? getIdFromAddress(manager) : manager?.id;
}
