import { passOver } from '#/core/store/passOver';
import { getShell } from './getShell';
import { nativeDialogs } from './nativeDialogs';
import type { PictureSource } from './Shell';

type OnPicture = (fileUri: string) => void;

interface PicturePrompt {
  /** The screen's hidden file input, for settings without a camera of their own. */
  readonly inputRef?: HTMLElement | null;
  readonly title?: string;
  readonly message?: string;
  readonly promptCallback?: OnPicture;
}

export const picturePicker = {
  /** Asks for a picture from the camera or the library, or for a file. */
  promptPicturePicker({ inputRef, title, message, promptCallback }: PicturePrompt): void {
    if (!getShell().takePicture) {
      inputRef?.click();
      return;
    }
    const question = message || 'Select source';
    nativeDialogs.confirm(question, {
      content: question,
      title: title || 'Image',
      buttons: ['Camera', 'Library'],
      callback: (index) => takePicture(index === 1 ? 'camera' : 'photoLibrary', promptCallback),
    });
  },

  /** Takes the picture at once. Only a shell with a camera does anything. */
  selectCameraOrImage: (kind: string, onPicture: OnPicture): void =>
    takePicture(kind === 'Image' ? 'photoLibrary' : 'camera', onPicture),
};

/** No picture, no news: the person has changed their mind, or the device has told them why. */
function takePicture(source: PictureSource, onPicture?: OnPicture): void {
  getShell().takePicture?.(source).then(onPicture).catch(passOver);
}
