import { useId, useRef, useState } from 'react';
import Cropper from 'react-easy-crop';
import 'react-easy-crop/react-easy-crop.css';
import { useIntl } from '#/i18n/useIntl';
import styles from './CropFrame.module.css';
import type { PictureArea } from './drawPicture';
import type { Rotation } from './photoOrientation';

interface CropFrameProps {
  readonly address: string;
  readonly rotation: Rotation;
  /** What the framed area will be drawn in, in pixels. */
  readonly width: number;
  readonly height: number;
  /** Told of the area that lies in the frame, in pixels of the turned picture. */
  readonly onFrame: (area: PictureArea) => void;
}

/** How far an arrow key moves the picture, in pixels; with Shift a fifth of it. */
const STEP = 10;

/** A picture behind a round frame, moved by the pointer or the arrow keys. */
export function CropFrame({ address, rotation, width, height, onFrame }: CropFrameProps) {
  const { formatMessage } = useIntl();
  const hintId = useId();
  const box = useRef<HTMLDivElement>(null);
  const isReady = useRef(false);
  const [place, setPlace] = useState({ x: 0, y: 0 });
  const handleFrame = (_share: PictureArea, area: PictureArea) => {
    onFrame(area);
    // Whoever chose the picture by keyboard goes on here.
    if (!isReady.current) box.current?.querySelector<HTMLElement>('[role=application]')?.focus();
    isReady.current = true;
  };
  return (
    <>
      <div
        ref={box}
        className={styles.frame}
        style={{ maxInlineSize: width, aspectRatio: width / height }}
      >
        <Cropper
          image={address}
          crop={place}
          rotation={rotation}
          aspect={width / height}
          cropShape="round"
          objectFit="cover"
          showGrid={false}
          zoomWithScroll={false}
          keyboardStep={STEP}
          disableAutomaticStylesInjection
          classes={{ cropAreaClassName: styles.area }}
          cropperProps={{
            role: 'application',
            'aria-label': formatMessage({ id: 'ui.profile.framed_picture' }),
            'aria-describedby': hintId,
          }}
          onCropChange={setPlace}
          onCropAreaChange={handleFrame}
        />
      </div>
      <p id={hintId} className={styles.hint}>
        {formatMessage({ id: 'ui.profile.frame_hint' })}
      </p>
    </>
  );
}
