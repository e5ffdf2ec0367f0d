import { useRef, useState } from 'react';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { passOver } from '#/core/store/passOver';
import { getCurrentUser } from '#/core/users/currentUser';
import { useIntl } from '#/i18n/useIntl';
import { ImageFileInput } from '#/ui/files/ImageFileInput';
import { Button, type ButtonProps } from '#/ui/kit/Button';
import { lateModule } from '#/ui/kit/lateModule';
import { Loader } from '#/ui/kit/Loader';
import { Trigger, type TriggerElement } from '#/ui/kit/Trigger';
import { UserPicture } from '../avatars/UserPicture';
import { PictureDialog } from './PictureDialog';
import { findOwnPicture, profileImageEditing } from './profileImageEditing';
import styles from './pictures.module.css';
import { useEditedPicture } from './useEditedPicture';

export interface ProfileImageUploadProps extends Pick<ButtonProps, 'fluid' | 'icon' | 'size'> {
  readonly image: {
    /** The frame's size, and that of the picture which is saved, in pixels. */
    readonly mWidth: number;
    readonly mHeight: number;
    /** "setNext" submits the form around it once the picture is saved. */
    readonly onSubmit?: string;
  };
  /** Opens the dialog. Without it there is a button that says `buttonText`. */
  readonly trigger?: TriggerElement;
  readonly buttonText?: string;
  readonly primary?: boolean;
  /** Asks for a picture at once, and opens the dialog with it. */
  readonly loadOnOpen?: boolean;
  readonly modalText?: string;
  readonly modalButtonText?: string;
  /** False: the button doesn't show that the picture is on its way. */
  readonly modalButtonLoading?: boolean;
  /** The part of the page that the dialog covers, as the steps of a workflow need it. */
  readonly mountNodeSelector?: string;
  /** Submits the form around it. */
  readonly handleSubmit?: () => void;
}

const useLateCropFrame = lateModule(() => import('./CropFrame'));

/** Lets people choose, turn and frame their picture, or delete it. */
export function ProfileImageUpload({
  image,
  trigger,
  buttonText = '',
  primary = true,
  loadOnOpen = false,
  modalText = '',
  modalButtonText = '',
  modalButtonLoading = true,
  mountNodeSelector,
  handleSubmit,
  ...buttonLook
}: ProfileImageUploadProps) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const user = useAppSelector(getCurrentUser);
  const isUploading = useAppSelector(({ session }) => session.isLoadingUserImage);
  const input = useRef<HTMLInputElement>(null);
  const [isOpen, setOpen] = useState(false);
  const edited = useEditedPicture();
  const cropFrame = useLateCropFrame(isOpen);
  const size = { width: image.mWidth, height: image.mHeight };

  const close = () => {
    edited.forget();
    setOpen(false);
  };
  const handleFile = async (file: File | undefined) => {
    if (file && (await edited.open(file))) setOpen(true);
  };
  const choose = () =>
    profileImageEditing.choosePicture(input.current, (file) => void handleFile(file));
  const save = async () => {
    // People hear of a failure from the client, and can try again.
    if (!(await edited.save(size).catch(() => false))) return;
    close();
    if (image.onSubmit === 'setNext') handleSubmit?.();
  };
  const remove = () => {
    dispatch(profileImageEditing.deletePicture('PROFILE')).catch(passOver);
    close();
  };

  const opener = trigger ?? (
    <Button {...buttonLook} primary={primary}>
      {buttonText}
    </Button>
  );
  return (
    <>
      <Trigger
        element={opener}
        aria-haspopup="dialog"
        onClick={loadOnOpen ? choose : () => setOpen(true)}
      />
      <ImageFileInput
        captureType="user"
        setRef={(element) => void (input.current = element)}
        handleChange={(event) => void handleFile(event.target.files?.[0])}
      />
      <PictureDialog
        open={isOpen}
        onClose={close}
        title={modalText}
        mountNodeSelector={mountNodeSelector}
        actions={
          edited.picture ? (
            <Button
              primary
              size="large"
              disabled={!edited.isFramed}
              loading={modalButtonLoading && isUploading}
              onClick={() => void save()}
            >
              {modalButtonText}
            </Button>
          ) : (
            <Button primary size="large" onClick={close}>
              {formatMessage({ id: 'label.close' })}
            </Button>
          )
        }
      >
        {edited.picture &&
          (cropFrame ? (
            <cropFrame.CropFrame
              key={edited.picture.id}
              {...size}
              address={edited.picture.address}
              rotation={edited.rotation}
              onFrame={edited.setArea}
            />
          ) : (
            <Loader />
          ))}
        {!edited.picture && <UserPicture user={user} className={styles.avatar} />}
        <div className={styles.buttons}>
          {!loadOnOpen && findOwnPicture(user, 'PROFILE') && (
            <Button basic negative icon="trash" onClick={remove}>
              {formatMessage({ id: 'label.delete' })}
            </Button>
          )}
          {edited.picture && (
            <Button basic icon="redo" onClick={edited.rotate}>
              {formatMessage({ id: 'label.rotate' })}
            </Button>
          )}
          {!loadOnOpen && (
            <Button basic icon="image" onClick={choose}>
              {formatMessage({ id: 'label.change' })}
            </Button>
          )}
        </div>
      </PictureDialog>
    </>
  );
}
