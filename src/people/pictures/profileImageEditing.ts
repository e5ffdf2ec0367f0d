import { profileThunks } from '#/backend/session/profileCommands';
import { picturePicker } from '#/backend/shells/picturePicker';
import { deviceServices } from '#/backend/shells/deviceServices';
import { toastActions } from '#/backend/toasts/toastActions';
import type { Command } from '#/core/store/command';
import { passOver } from '#/core/store/passOver';
import { getCurrentUser } from '#/core/users/currentUser';
import type { User } from '#/core/users/records';
import { formatMessage } from '#/i18n/formatMessage';
import { openPicture, type OpenedPicture } from './openPicture';

/** The pictures of which a person has one each. */
type OwnPicture = 'BACKGROUND' | 'PROFILE';

/** What the signed-in person can do about their own pictures. */
export const profileImageEditing = {
  /** Asks for a picture: from the camera or the library in the mobile shell, elsewhere for a file by the hidden input. */
  choosePicture(input: HTMLInputElement | null, onFile: (file: File) => void): void {
    picturePicker.promptPicturePicker({
      inputRef: input,
      title: formatMessage({ id: 'label.change_profile_image' }),
      message: formatMessage({ id: 'label.select_image_source' }),
      promptCallback: (address) =>
        deviceServices.openPicture(address, (file) =>
          onFile(new File([file], file.name, { type: 'image/jpeg' })),
        ),
    });
  },

  /** Reads the chosen file. What is no picture is refused with a word of why, and gives nothing. */
  openPicture:
    (file: File): Command<Promise<OpenedPicture | undefined>> =>
    async (dispatch) => {
      const isVideo = file.type.includes('video/');
      const picture = isVideo ? undefined : await openPicture(file).catch(passOver);
      if (picture) return picture;
      const message = isVideo
        ? formatMessage({ id: 'message.videos_are_not_supported' })
        : formatMessage({
            id: 'ui.files.refused',
            values: { name: file.name, kinds: 'JPG, PNG, GIF' },
          });
      dispatch(toastActions.error({ title: formatMessage({ id: 'label.error' }), message }));
      return undefined;
    },

  /** Puts the picture in the place of the one that is shown. */
  savePicture:
    (type: OwnPicture, picture: Blob): Command<Promise<User>> =>
    async (dispatch, getState) => {
      const user = getCurrentUser(getState());
      const id = findOwnPicture(user, type)?.id;
      const data = new FormData();
      data.append('caption', "''");
      if (id) data.append('id', String(id));
      data.append('ordering', '0');
      data.append('picture', picture, `blob.${picture.type.replace('image/', '')}`);
      data.append('sys_custom_fields', 'null');
      data.append('type', type);
      data.append('user', user?.url ?? '');
      return dispatch(profileThunks.updteUserImages({ id, data }));
    },

  deletePicture:
    (type: OwnPicture): Command<Promise<User | undefined>> =>
    async (dispatch, getState) => {
      const id = findOwnPicture(getCurrentUser(getState()), type)?.id;
      return id ? dispatch(profileThunks.deleteUserImage(id)) : undefined;
    },
};

/** Not the one that the company chose. */
export function findOwnPicture(user: User | null | undefined, type: OwnPicture) {
  return user?.images?.find((image) => image.type === type);
}
