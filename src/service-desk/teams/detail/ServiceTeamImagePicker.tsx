/*
 * Shows the picture of the open team and replaces it as soon as a file is chosen. The button
 * passes its click to the file input through a ref, and `upload` keeps the button busy while
 * `uploadPicture` decodes, converts and sends the file. The team is loaded again at the end, since
 * the picture shown comes from the open team and not from the chosen file.
 */
import { useRef, useState } from 'react';
import { toastActions } from '#/backend/toasts/toastActions';
import type { Command } from '#/core/store/command';
import { useAppDispatch } from '#/core/store/hooks';
import { passOver } from '#/core/store/passOver';
import { imageHelpers } from '#/core/utilities/imageHelpers';
import { formatMessage } from '#/i18n/formatMessage';
import { useIntl } from '#/i18n/useIntl';
import { loadImage } from '#/people/pictures/openPicture';
import { ImageFileInput } from '#/ui/files/ImageFileInput';
import { Button } from '#/ui/kit/Button';
import { Image } from '#/ui/kit/Image';
import { IMAGE_ASSETS } from '#/ui/pictures/imageAssets';
import { teamThunks } from '../../teamCommands';
import styles from './teamDetail.module.css';
import { useOpenTeam } from './openTeam';

/**
 * In pixels; the field name `picture_960` repeats this number.
 */
const LONGEST_SIDE = 960;

/** The picture of the open team. A new one counts at once. */
export function ServiceTeamImagePicker() {
  const intl = useIntl();
  const dispatch = useAppDispatch();
  const { id, images } = useOpenTeam();
  const input = useRef<HTMLInputElement>(null);
  const [isBusy, setBusy] = useState(false);

  const upload = async (file: File | undefined) => {
    // The input can report a change without a file, for instance when a choice is taken back.
    if (!file) return;
    setBusy(true);
    // `uploadPicture` handles failures of decoding and sending itself, so the busy state is
    // cleared after those as well.
    await dispatch(uploadPicture(id, file));
    setBusy(false);
  };
  return (
    <div className={styles.picture}>
      <Image
        src={images?.[0]?.image_480 || IMAGE_ASSETS.PRODUCT_IMAGE}
        alt={intl.formatMessage({ id: 'console.desk.team_picture' })}
      />
      <Button basic icon="upload" loading={isBusy} onClick={() => input.current?.click()}>
        {intl.formatMessage({ id: 'ui.files.upload' })}
      </Button>
      <ImageFileInput
        id="1001"
        setRef={(element) => void (input.current = element)}
        handleChange={(event) => void upload(event.target.files?.[0])}
      />
    </div>
  );
}

function uploadPicture(id: number, file: File): Command<Promise<void>> {
  return async (dispatch) => {
    // The browser holds on to the file for as long as this address exists. The `finally` releases
    // it on every way out, the early return included.
    const address = URL.createObjectURL(file);
    try {
      // A file that can't be read as a picture gets its own message here. Left to the outer
      // `catch`, it would end without one.
      const image = await loadImage(address).catch(passOver);
      if (!image) {
        const title = formatMessage({ id: 'label.error' });
        const message = formatMessage({ id: 'console.desk.no_picture' });
        dispatch(toastActions.error({ title, message }));
        return;
      }
      const picture_960 = await imageHelpers.createImg(image, LONGEST_SIDE);
      const form = imageHelpers.convertFormDataServiceTeam({ id, picture_960 });
      await dispatch(teamThunks.addTeamImage(form));
      // Has to follow the upload, or it would read the team with its old picture. If the upload
      // fails, this step is skipped.
      await dispatch(teamThunks.loadServiceTeam(id));
    } catch {
      // People hear of it from the client.
    } finally {
      URL.revokeObjectURL(address);
    }
  };
}
