import type { User } from '#/core/users/records';
import { findUserImage } from '#/ui/avatars/findUserImage';
import { getUserInitials } from '#/ui/avatars/getUserInitials';
import { PersonPicture } from '#/ui/avatars/PersonPicture';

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
