import { memo } from 'react';
import type { ProfileImageType, User } from '#/core/users/records';
import { classNames } from '#/ui/kit/classNames';
import { Image, type ImageProps } from '#/ui/kit/Image';
import { IMAGE_ASSETS } from '#/ui/pictures/imageAssets';
import styles from './avatars.module.css';
import { findUserImage } from './findUserImage';
import { getUserInitials } from './getUserInitials';
import { InitialsAvatar } from './InitialsAvatar';
import { ProfileLink } from './ProfileLink';

/** In pixels, where nobody gives a size. */
const SIDE = 96;

export interface UserPictureProps extends Omit<
  ImageProps,
  'src' | 'alt' | 'circular' | 'rounded' | 'fallback'
> {
  /** Nothing while the record is on its way. */
  readonly user?: User | null;
  readonly type?: ProfileImageType;
  /** The small file is enough. */
  readonly thumb?: boolean;
  /** Leads to the person's page. Not inside another link. */
  readonly useLink?: boolean;
  /** Overrules `useLink`. */
  readonly noAvatarLinks?: boolean;
  /** The record could not be loaded. */
  readonly error?: boolean;
}

/**
 * A picture of somebody whose record is at hand: `<UserPicture user={user} thumb avatar />`, or the background of their
 * page: `<UserPicture user={user} type="BACKGROUND" />`. Of somebody without a picture it shows the initials.
 */
export const UserPicture = memo(function UserPicture({
  user,
  type = 'PROFILE',
  thumb = false,
  useLink = false,
  noAvatarLinks = false,
  error = false,
  ...rest
}: UserPictureProps) {
  const image = findUserImage(user, type);
  const address = (thumb && image?.thumbnail) || image?.picture;
  if (type !== 'PROFILE') {
    const preset = IMAGE_ASSETS.USER_BACKGROUND;
    return (
      <Image
        {...rest}
        src={address ?? preset}
        alt=""
        fallback={<Image {...rest} src={preset} alt="" />}
      />
    );
  }

  const { avatar, width = avatar ? undefined : SIDE } = rest;
  const initials = (
    <InitialsAvatar
      backgroundSeed={user?.id}
      initials={getUserInitials(user)}
      size={width}
      className={classNames(
        'ui circular',
        avatar && 'avatar',
        'image',
        !user && !error && styles.waiting,
        rest.className,
      )}
      style={rest.style}
    />
  );
  const picture = (
    <Image {...rest} width={width} src={address} alt="" circular fallback={initials} />
  );
  return useLink && !noAvatarLinks ? <ProfileLink user={user}>{picture}</ProfileLink> : picture;
});
