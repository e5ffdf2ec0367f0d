/*
 * Lays out a product's gallery beside its facts: short line, stars, notification, variants and the
 * two sections to read. The product comes in through props, while the chosen picture lives in the
 * store and is changed by dispatching. Choosing a variant changes nothing here; the id goes up to
 * the parent, which then hands down another product. The gallery is keyed by the product's id, so
 * a variant starts with a new one.
 */
import type { ReactNode } from 'react';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { passOver } from '#/core/store/passOver';
import { ImageGallery } from '#/ui/movement/ImageGallery';
import { catalogActions } from '../catalogActions';
import { catalogThunks } from '../catalogCommands';
import { getSelectedProductGalleryImage } from '../catalogSelectors';
import type { Product } from '../records';
import styles from './ProductDescription.module.css';
import { ProductFamilyOptions } from './ProductFamilyOptions';
import { ProductInfoSection } from './ProductInfoSection';
import { Stars } from './Stars';

interface ProductDescriptionProps {
  readonly product: Product;
  /**
   * Gets the id of the chosen variant, which is a product id of its own and not that of the
   * family.
   */
  readonly onChooseVariant: (productId: number) => void;
  /** Why another variant isn't shown. */
  readonly variantNotice?: ReactNode;
}

/** What a product looks like, what there is to know about it, and in which variants it comes. */
export function ProductDescription({
  product,
  onChooseVariant,
  variantNotice,
}: ProductDescriptionProps) {
  const dispatch = useAppDispatch();
  const activeImage = useAppSelector(getSelectedProductGalleryImage);
  const { id, images = [], notification, pf_info: family, short_description: line } = product;
  // A rating of 0 counts like a missing one: the stars are left out, and without a notification so
  // is the whole paragraph.
  const stars = product.review_summary?.stars;
  return (
    <div className={styles.page}>
      <div className={styles.product}>
        {images.length > 0 && (
          <div className={styles.pictures}>
            <ImageGallery
              key={id}
              images={images}
              productID={id}
              activeImage={activeImage}
              setActiveImage={(productID, position) => (event) => {
                // The setter first takes product and position and returns the handler. That may be
                // called without an event, hence the optional call.
                event?.preventDefault();
                dispatch(catalogActions.setActiveImage(productID, position));
              }}
              loadProduct={(productID) => {
                // The gallery has nowhere to show a failed reload, so the rejection is handed to
                // passOver instead of being left unhandled.
                dispatch(catalogThunks.loadOneProduct(productID, true)).catch(passOver);
              }}
            />
          </div>
        )}
        <div className={styles.facts}>
          {line && <p className={styles.line}>{line}</p>}
          {(stars || notification) && (
            <p className={styles.notes}>
              {stars ? <Stars rating={stars} /> : null}
              {notification}
            </p>
          )}
          {family?.id && (
            <ProductFamilyOptions
              productFamilyId={family.id}
              value={id}
              onChange={onChooseVariant}
            />
          )}
          {variantNotice}
          <div>
            <ProductInfoSection
              label="label.description"
              content={product.description}
              product={product}
            />
            <ProductInfoSection
              label="label.specifications"
              content={product.specifications}
              product={product}
            />
          </div>
        </div>
      </div>
    </div>
  );
}
