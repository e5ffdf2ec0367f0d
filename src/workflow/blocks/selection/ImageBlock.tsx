import { useAppSelector } from '#/core/store/hooks';
import { getCurrentUser } from '#/core/users/currentUser';
import { UserPicture } from '#/people/avatars/UserPicture';
import { ProfileImageUpload } from '#/people/pictures/ProfileImageUpload';
import { BlockFrame } from '../BlockFrame';
import type { BlockProps } from '../createBlock';
import { useOwnMove } from '../WorkflowStep';
import type { imageDefinition } from './selectionDefinitions';
import styles from './selection.module.css';

const USUAL_SIZE = 250;

/** People choose their own picture. */
export function ImageBlock({
  buttonText,
  image,
  modalButtonText,
  modalText,
}: BlockProps<typeof imageDefinition>) {
  const me = useAppSelector(getCurrentUser);
  const { proceed } = useOwnMove(image.onSubmit === 'setNext');
  return (
    <BlockFrame align="centered" className={styles.picture}>
      <UserPicture user={me} />
      <ProfileImageUpload
        image={{
          mWidth: image.mWidth || USUAL_SIZE,
          mHeight: image.mHeight || USUAL_SIZE,
          onSubmit: image.onSubmit,
        }}
        loadOnOpen
        buttonText={buttonText}
        modalText={modalText}
        modalButtonText={modalButtonText}
        mountNodeSelector=".qvr-workflow"
        handleSubmit={() => void proceed(null)}
      />
    </BlockFrame>
  );
}
