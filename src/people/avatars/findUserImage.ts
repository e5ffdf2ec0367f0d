import type { ProfileImageType, User, UserImage } from '#/core/users/records';

/** A person's picture of a type. The one that the company chose stands in for their own background. */
export function findUserImage(
  user: Partial<User> | null | undefined,
  type: ProfileImageType,
): UserImage | undefined {
  const find = (wanted: ProfileImageType) => user?.images?.find((image) => image.type === wanted);
  return find(type) ?? (type === 'BACKGROUND' ? find('DEF_BACKGROUND') : undefined);
}
