import { useState } from 'react';
import { useAppDispatch } from '#/core/store/hooks';
import { classNames } from '#/ui/kit/classNames';
import { IMAGE_ASSETS } from '#/ui/pictures/imageAssets';
import styles from './avatars.module.css';
import { InitialsAvatar } from './InitialsAvatar';
import { renewUserPicture } from './renewUserPicture';

interface PersonPictureProps {
  readonly userId: number;
  readonly initials: string;
  /** The first that works is shown. */
  readonly addresses: readonly (string | null | undefined)[];
  /** The person's record is on its way. */
  readonly isLoading?: boolean;
  readonly hasFailed?: boolean;
}

/** The initials, and over them the picture as soon as it is there. */
export function PersonPicture({
  userId,
  initials,
  addresses,
  isLoading = false,
  hasFailed = false,
}: PersonPictureProps) {
  const dispatch = useAppDispatch();
  const [failed, setFailed] = useState<readonly string[]>([]);
  const [isShown, setShown] = useState(false);
  const address = addresses.find((one) => one && !failed.includes(one));

  const handleError = () => {
    if (address) setFailed([...failed, address]);
    setShown(false);
    dispatch(renewUserPicture(userId));
  };

  if (!address && !isLoading && (hasFailed || failed.length > 0)) {
    return <img className={styles.avatar} src={IMAGE_ASSETS.BROKEN} alt="" />;
  }
  return (
    <span
      className={classNames(styles.avatar, isLoading && !address && !initials && styles.waiting)}
    >
      {!(address && isShown) && (
        <InitialsAvatar backgroundSeed={userId} initials={initials} responsive />
      )}
      {address && (
        <img
          // A picture that the browser still has is there before the first drawing.
          ref={(image) => {
            if (image?.complete && image.naturalWidth > 0) setShown(true);
          }}
          className={classNames(styles.picture, isShown && styles.shown)}
          src={address}
          alt=""
          loading="lazy"
          decoding="async"
          onLoad={() => setShown(true)}
          onError={handleError}
        />
      )}
    </span>
  );
}
