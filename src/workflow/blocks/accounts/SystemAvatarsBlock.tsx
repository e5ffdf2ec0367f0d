/*
 * Shows a row of ready-made pictures; a press on one opens a window with a larger view, the same
 * row and a button to take it. Taking it loads and draws the picture, starts saving it, and then
 * closes the window or also moves on, as `image.onSubmit` says.
 */
import { useState } from 'react';
import { toastActions } from '#/backend/toasts/toastActions';
import { useAppDispatch } from '#/core/store/hooks';
import { passOver } from '#/core/store/passOver';
import { useIntl } from '#/i18n/useIntl';
import { drawWhole } from '#/people/pictures/drawPicture';
import { loadImage } from '#/people/pictures/openPicture';
import { profileImageEditing } from '#/people/pictures/profileImageEditing';
import { Button } from '#/ui/kit/Button';
import { BlockModal } from '#/ui/modals/BlockModal';
import { SYSTEM_AVATAR_IMAGES } from '#/ui/pictures/systemAvatars';
import { BodyClassName } from '#/ui/theme/BodyClassName';
import { BlockFrame } from '../BlockFrame';
import type { BlockProps } from '../createBlock';
import { useOwnMove } from '../WorkflowStep';
import type { systemAvatarsDefinition } from './accountDefinitions';
import styles from './accounts.module.css';

const PICTURES = Object.values(SYSTEM_AVATAR_IMAGES);

/** Somebody without a photo takes one of the ready-made pictures. */
export function SystemAvatarsBlock({
  template,
  image,
  modalText,
  modalButtonText,
}: BlockProps<typeof systemAvatarsDefinition>) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  // Only "setNext" makes the block lead on by itself; with other values it places no hold on the
  // form.
  const { proceed } = useOwnMove(image.onSubmit === 'setNext');
  // The empty text stands in only if there are no pictures at all.
  const [chosen = '', setChosen] = useState(PICTURES[0]);
  const [isOpen, setOpen] = useState(false);
  const [isDrawing, setDrawing] = useState(false);

  const take = async () => {
    setDrawing(true);
    const picture = await loadImage(chosen)
      .then((loaded) => drawWhole(loaded))
      .catch(passOver);
    setDrawing(false);
    // Without a drawn picture nothing is saved, and the window stays open so that the button can
    // be pressed again.
    if (!picture) {
      dispatch(toastActions.error({ message: formatMessage({ id: 'ui.failure.offline' }) }));
      return;
    }
    // It may arrive later; people hear of a failure from the client.
    dispatch(profileImageEditing.savePicture('PROFILE', picture)).catch(passOver);
    // Values other than these two leave the window open, though saving has begun.
    if (image.onSubmit !== 'setNext' && image.onSubmit !== 'close') return;
    setOpen(false);
    // Null, as the picture goes its own way and no form values need saving.
    if (image.onSubmit === 'setNext') await proceed(null);
  };
  // The one row is used on the page and in the window, where a press only changes the choice.
  // Pressed states are given just while the window is open, since the first picture is preset
  // before anybody has chosen.
  const row = (
    <div className={styles.avatars}>
      {PICTURES.map((address, index) => (
        <button
          key={address}
          type="button"
          aria-label={formatMessage({ id: 'ui.workflow.avatar' }, { number: index + 1 })}
          aria-pressed={isOpen ? address === chosen : undefined}
          onClick={() => {
            setChosen(address);
            setOpen(true);
          }}
        >
          <img src={address} alt="" />
        </button>
      ))}
    </div>
  );
  return (
    <BodyClassName className={template}>
      <BlockFrame align="centered">
        {row}
        <BlockModal
          open={isOpen}
          onClose={() => setOpen(false)}
          modalTitle={modalText}
          modalActions={
            <Button primary fluid size="large" loading={isDrawing} onClick={() => void take()}>
              {modalButtonText}
            </Button>
          }
        >
          <div className={`qvr-blocks ${styles.picked}`}>
            <img src={chosen} alt="" className={styles.avatar} />
            {row}
          </div>
        </BlockModal>
      </BlockFrame>
    </BodyClassName>
  );
}
