/*
 * Shows the large view that ImageGallery opens over the page. Which picture is shown is the
 * owner's state: arrow keys, swipes and thumbnails all go through setActiveImage, and the new
 * activeImage comes back as a prop. Pictures that fail to load are reported by id to onFailure.
 */
import type { KeyboardEvent } from 'react';
import { useIntl } from '#/i18n/useIntl';
import { classNames } from '#/ui/kit/classNames';
import { Image } from '#/ui/kit/Image';
import { Lightbox } from '#/ui/modals/Lightbox';
import styles from './GalleryLightbox.module.css';
import { getImageSource, type GalleryImage } from './getImageSource';
import type { ImageGalleryProps } from './ImageGallery';
import { useSwipe } from './useSwipe';

interface GalleryLightboxProps extends ImageGalleryProps {
  readonly open: boolean;
  readonly onClose: () => void;
  /**
   * The large picture and its thumbnail may both report the same id; ImageGallery acts on the
   * first report only.
   */
  readonly onFailure: (imageId: number) => void;
}

/** One picture large, and all of them small below it. Arrow keys and swipes lead on. */
export function GalleryLightbox(props: GalleryLightboxProps) {
  const { images, productID, activeImage, setActiveImage, open, onClose, onFailure } = props;
  const intl = useIntl();
  // Undefined when there are no pictures or the index lies outside them; the large place then
  // stays empty.
  const image = images[activeImage];
  const nameImage = ({ caption }: GalleryImage, index: number) =>
    caption || intl.formatMessage({ id: 'ui.gallery.picture' }, { place: index + 1 });

  const move = (step: number) => {
    const next = activeImage + step;
    // Stops at both ends: with three pictures, a step of 1 from index 2 gives 3 and is ignored.
    // setActiveImage only makes a handler, so the second pair of brackets runs it.
    if (next >= 0 && next < images.length) setActiveImage(productID, next)();
  };
  const handleKeyDown = ({ key, currentTarget }: KeyboardEvent) => {
    const step = { ArrowRight: 1, ArrowLeft: -1 }[key];
    if (!step) return;
    move(step);
    // activeImage is still the old index here, as the new one comes with the next drawing. Past an
    // end no button is found, and the focus stays.
    currentTarget.querySelectorAll('button')[activeImage + step]?.focus();
  };
  const swipe = useSwipe({ onSwipe: move, hasMouse: true });
  return (
    <Lightbox open={open} onClick={onClose}>
      {/* oxlint-disable-next-line jsx-a11y/no-static-element-interactions -- hears the keys of the buttons in it */}
      <div className={classNames('qvr-image-gallery', styles.gallery)} onKeyDown={handleKeyDown}>
        <div {...swipe} className={styles.main}>
          {image && (
            <Image
              key={image.id}
              src={getImageSource(image)}
              alt={nameImage(image, activeImage)}
              className={styles.large}
              onError={() => onFailure(image.id)}
            />
          )}
        </div>
        {images.length > 1 && (
          <div className={styles.thumbs}>
            {images.map((thumb, index) => (
              <button
                key={thumb.id}
                type="button"
                aria-label={nameImage(thumb, index)}
                aria-current={index === activeImage || undefined}
                data-autofocus={index === activeImage || undefined}
                className={styles.thumb}
                onClick={setActiveImage(productID, index)}
              >
                <Image src={getImageSource(thumb)} alt="" onError={() => onFailure(thumb.id)} />
              </button>
            ))}
          </div>
        )}
      </div>
    </Lightbox>
  );
}
