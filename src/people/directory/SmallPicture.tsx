import type { User } from '#/core/users/records';
import { findUserImage } from '../avatars/findUserImage';
import { getUserInitials } from '../avatars/getUserInitials';
import { PersonPicture } from '../avatars/PersonPicture';

/** For long lists: somebody's small picture from the record at hand. */
export function SmallPicture({ user }: { readonly user: User }) {
  const image = findUserImage(user, 'PROFILE');
  return (
    <PersonPicture
      userId={user.id}
      initials={getUserInitials(user)}
      addresses={[image?.thumbnail, image?.picture]}
    />
  );
}
