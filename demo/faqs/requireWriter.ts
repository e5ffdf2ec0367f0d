import { requireGroup, type Call } from '../engine/call';
import type { User } from '../people/users';

/** Refuses whoever may not change questions. */
export function requireWriter(call: Call<User>): void {
  requireGroup(call, 'SERVICE_AGENT', 'SERVICE_LEAD', 'ADMIN');
}
