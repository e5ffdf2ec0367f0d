import type { ReactNode } from 'react';
import type { User } from '#/core/users/records';
import { findUserImage } from '../avatars/findUserImage';
import { UserPicture } from '../avatars/UserPicture';

/** The person's own picture for the `background` of their banner; nothing where they have none. */
export function drawBackground(user: User): ReactNode {
  return findUserImage(user, 'BACKGROUND') && <UserPicture user={user} type="BACKGROUND" />;
}
