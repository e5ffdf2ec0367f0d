import { fitShape } from '#/core/utilities/fitShape';
import type { User } from './records';

const FIELDS = {
  delegate_of: ['id'],
  department: 'text',
  groups: ['text'],
  images: [{ picture: 'text', thumbnail: 'text' }],
  preferred_language_id: 'text',
  title: 'text',
} as const;

/** The signed-in person's record without what is malformed: every page stands on it. */
export function readUser(user: User): User {
  return fitShape(user, FIELDS) ?? user;
}
