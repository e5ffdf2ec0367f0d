/*
 * Opens a dialog that shows the current background and replaces it by a photo or a preset. Either
 * choice becomes a command that loads the picture, draws it anew on a canvas and saves it, and
 * `run` dispatches that command. Choosing doesn't close the dialog; the picture in it and the sign
 * of loading both come from the store.
 */
import { useRef, useState } from 'react';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import type { Command } from '#/core/store/command';
import { passOver } from '#/core/store/passOver';
import { getCurrentUser } from '#/core/users/currentUser';
import { useIntl } from '#/i18n/useIntl';
import { ImageFileInput } from '#/ui/files/ImageFileInput';
import { Button } from '#/ui/kit/Button';
import { Divider } from '#/ui/kit/Divider';
import { Header } from '#/ui/kit/Header';
import { Trigger, type TriggerElement } from '#/ui/kit/Trigger';
import { IMAGE_ASSETS } from '#/ui/pictures/imageAssets';
import { UserPicture } from '../avatars/UserPicture';
import { drawWhole } from './drawPicture';
import { loadImage } from './openPicture';
import { PictureDialog } from './PictureDialog';
import styles from './pictures.module.css';
import { profileImageEditing } from './profileImageEditing';

/** Longer sides of people's own pictures are shortened to this. */
const LONGEST_SIDE = 640;

/** Lets people choose what stands behind their name: a photo, or one of the pictures that are ready. */
export function BackgroundImagePicker({ trigger }: { readonly trigger: TriggerElement }) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const user = useAppSelector(getCurrentUser);
  const isUploading = useAppSelector(({ session }) => session.isLoadingUserImage);
  const input = useRef<HTMLInputElement>(null);
  const [isOpen, setOpen] = useState(false);

  // People hear of a failure from the client, and keep the picture that they had.
  const run = (save: Command<Promise<unknown>>) => {
    // A choice made while the session says that a picture is loading is dropped, not queued.
    if (!isUploading) dispatch(save).catch(passOver);
  };
  // Serves both ways in which a file arrives: the input's change event and the callback of
  // `choosePicture`. When the event carries no file, nothing is started.
  const handleFile = (file: File | undefined) => file && run(saveFile(file));
  return (
    <>
      <Trigger element={trigger} aria-haspopup="dialog" onClick={() => setOpen(true)} />
      <ImageFileInput
        setRef={(element) => void (input.current = element)}
        handleChange={(event) => handleFile(event.target.files?.[0])}
      />
      <PictureDialog
        open={isOpen}
        onClose={() => setOpen(false)}
        title={formatMessage({ id: 'label.background_image' })}
        actions={
          <Button primary size="large" loading={isUploading} onClick={() => setOpen(false)}>
            {formatMessage({ id: 'label.close' })}
          </Button>
        }
      >
        <UserPicture user={user} type="BACKGROUND" className={styles.background} />
        <Button
          basic
          primary
          icon="image"
          onClick={() => profileImageEditing.choosePicture(input.current, handleFile)}
        >
          {formatMessage({ id: 'label.choose_a_photo' })}
        </Button>
        <Divider className={styles.or}>{formatMessage({ id: 'label.or' })}</Divider>
        <Header as="h3" size="small">
          {formatMessage({ id: 'label.use_preset_style' })}
        </Header>
        <ul className={styles.presets}>
          {IMAGE_ASSETS.BACKGROUND_PRESETS.map((address, index) => (
            <li key={address}>
              <button type="button" onClick={() => run(savePreset(address))}>
                <img src={address} alt={`${index + 1}`} />
              </button>
            </li>
          ))}
        </ul>
      </PictureDialog>
    </>
  );
}

function saveFile(file: File): Command<Promise<void>> {
  return async (dispatch) => {
    const picture = await dispatch(profileImageEditing.openPicture(file));
    // A refused file gives nothing, and the person has been told why by then, so this ends without
    // saving and the old picture stays.
    if (!picture) return;
    const image = await loadImage(picture.address);
    // `openPicture` has taken a sideways photo's orientation out of its bytes, so the turn has to
    // be made here. At most 640 pixels remain of the longer side: 3200 by 1600 becomes 640 by 320.
    const drawn = await drawWhole(image, picture.rotation, LONGEST_SIDE);
    await dispatch(profileImageEditing.savePicture('BACKGROUND', drawn));
  };
}

/**
 * A preset needs no turn and keeps its full size, which is what `drawWhole` does without further
 * arguments. It is drawn all the same, since `savePicture` takes a blob and not an address.
 */
function savePreset(address: string): Command<Promise<void>> {
  return async (dispatch) => {
    const drawn = await drawWhole(await loadImage(address));
    await dispatch(profileImageEditing.savePicture('BACKGROUND', drawn));
  };
}
