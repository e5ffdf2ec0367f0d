import { useRef, useState, type SyntheticEvent } from 'react';
import { useIntl } from '#/i18n/useIntl';
import { Image } from '#/ui/kit/Image';
import { lateModule } from '#/ui/kit/lateModule';
import { IMAGE_ASSETS } from '#/ui/pictures/imageAssets';
import { getImageSource, type GalleryImage } from './getImageSource';
import styles from './ImageGallery.module.css';
import { SwipeSlider } from './SwipeSlider';

export interface ImageGalleryProps {
  readonly images: readonly GalleryImage[];
  readonly productID: number;
  /** The place of the picture that is shown large. */
  readonly activeImage: number;
  /** Makes the handler that shows another picture large. */
  readonly setActiveImage: (productID: number, index: number) => (event?: SyntheticEvent) => void;
  /** False: the pictures can't be enlarged. */
  readonly isLightbox?: boolean;
  /** Loads the product anew: the addresses of its pictures expire. */
  readonly loadProduct?: (productID: number) => void;
}

const useLateLightbox = lateModule(() => import('./GalleryLightbox'));

/** The pictures of a product, to page through and to enlarge. */
export function ImageGallery(props: ImageGalleryProps) {
  const { images, productID, setActiveImage, isLightbox = true, loadProduct } = props;
  const intl = useIntl();
  const [isOpen, setOpen] = useState(false);
  const late = useLateLightbox(isOpen);
  const failed = useRef(new Set<number>());

  const handleFailure = (id: number) => {
    // A picture that fails with its new address, too, would have the product loaded for ever.
    if (failed.current.has(id)) return;
    failed.current.add(id);
    loadProduct?.(productID);
  };
  const enlarge = (index: number) => {
    setActiveImage(productID, index)();
    setOpen(true);
  };
  return (
    <>
      <SwipeSlider>
        {images.map((image, index) => {
          const picture = (
            <Image
              src={getImageSource(image)}
              alt=""
              className={styles.picture}
              onError={() => handleFailure(image.id)}
              fallback={
                <Image src={IMAGE_ASSETS.PRODUCT_IMAGE} alt="" className={styles.picture} />
              }
            />
          );
          return isLightbox ? (
            <button
              key={image.id}
              type="button"
              aria-haspopup="dialog"
              aria-label={intl.formatMessage({ id: 'ui.gallery.enlarge' }, { place: index + 1 })}
              className={styles.slide}
              onClick={() => enlarge(index)}
            >
              {picture}
            </button>
          ) : (
            <div key={image.id} className={styles.slide}>
              {picture}
            </div>
          );
        })}
      </SwipeSlider>
      {late && (
        <late.GalleryLightbox
          {...props}
          open={isOpen}
          onClose={() => setOpen(false)}
          onFailure={handleFailure}
        />
      )}
    </>
  );
}
