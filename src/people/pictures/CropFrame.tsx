import { useId, useState } from 'react';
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

/** A picture behind a round frame, moved by the pointer or the arrow keys. */
export function CropFrame({ address, rotation, width, height, onFrame }: CropFrameProps) {
  const { formatMessage } = useIntl();
  const hintId = useId();
  const [place, setPlace] = useState({ x: 0, y: 0 });
  return (
    <>
      <div className={styles.frame} style={{ maxInlineSize: width, aspectRatio: width / height }}>
        <Cropper
          image={address}
          crop={place}
          rotation={rotation}
          aspect={width / height}
          cropShape="round"
          objectFit="cover"
          showGrid={false}
          zoomWithScroll={false}
          disableAutomaticStylesInjection
          classes={{ cropAreaClassName: styles.area }}
          cropperProps={{
            role: 'application',
            'aria-label': formatMessage({ id: 'ui.profile.framed_picture' }),
            'aria-describedby': hintId,
          }}
          onCropChange={setPlace}
          onCropAreaChange={(_, area) => onFrame(area)}
        />
      </div>
      <p id={hintId} className={styles.hint}>
        {formatMessage({ id: 'ui.profile.frame_hint' })}
      </p>
    </>
  );
}
