import { useRef } from 'react';
import { useAppDispatch } from '#/core/store/hooks';
import { passOver } from '#/core/store/passOver';
import { Image } from '#/ui/kit/Image';
import { IMAGE_ASSETS } from '#/ui/pictures/imageAssets';
import { renewProduct } from '../fetchVisibleProduct';
import type { Product } from '../records';
import styles from './ProductPicture.module.css';

interface ProductPictureProps {
  /** With its id, where the product is drawn as the shop knows it: then an address that has expired is renewed. */
  readonly product: Pick<Partial<Product>, 'id' | 'images'>;
}

/** A product's first picture, small and square. A box stands for one that is missing or doesn't come. */
export function ProductPicture({ product: { id, images } }: ProductPictureProps) {
  const dispatch = useAppDispatch();
  const renewed = useRef<number>(undefined);
  const picture = images?.[0];

  /** Its address may have expired. With a new one it is tried once more. */
  const renew = () => {
    if (id === undefined || renewed.current === picture?.id) return;
    renewed.current = picture?.id;
    dispatch(renewProduct(id)).catch(passOver);
  };
  return (
    <Image
      src={picture?.image_custom || picture?.thumbnail || picture?.image_480 || undefined}
      alt=""
      className={styles.picture}
      onError={renew}
      fallback={<Image src={IMAGE_ASSETS.PRODUCT_IMAGE} alt="" className={styles.picture} />}
    />
  );
}
