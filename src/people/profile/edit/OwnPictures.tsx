import type { User } from '#/core/users/records';
import { useIntl } from '#/i18n/useIntl';
import { UserPicture } from '../../avatars/UserPicture';
import { BackgroundImagePicker } from '../../pictures/BackgroundImagePicker';
import { ProfileImageUpload } from '../../pictures/ProfileImageUpload';
import type { ProfileRecord } from '../records';
import { PictureButton } from './PictureButton';
import styles from './edit.module.css';

/** The frame in which people place their picture, and what is kept of it, in pixels. */
const PICTURE = { mWidth: 400, mHeight: 400, onSubmit: 'close' };

/** Both pictures of a profile. They are saved at once, apart from the form. */
export function OwnPictures({ user }: { readonly user: ProfileRecord }) {
  const { formatMessage } = useIntl();
  const person = user as User;
  return (
    <div className={styles.pictures}>
      <ProfileImageUpload
        image={PICTURE}
        modalText={formatMessage({ id: 'label.choose_your_avatar' })}
        modalButtonText={formatMessage({ id: 'label.save' })}
        trigger={
          <PictureButton label={formatMessage({ id: 'label.profile_photo' })}>
            <UserPicture user={person} className={styles.photo} />
          </PictureButton>
        }
      />
      <BackgroundImagePicker
        trigger={
          <PictureButton label={formatMessage({ id: 'label.background_image' })}>
            <UserPicture user={person} type="BACKGROUND" className={styles.background} />
          </PictureButton>
        }
      />
    </div>
  );
}
