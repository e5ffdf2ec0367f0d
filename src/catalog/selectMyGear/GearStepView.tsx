/*
 * Shows one step: a headline, and below it either the rows of a bundle or a single product with
 * pictures and description. Picks from both kinds run through the function of `useGearChoice`,
 * which turns them into removing and adding products in the store. The changed step then comes
 * back as a prop, so the components here keep no choice of their own.
 */
import { useEffect, useRef, useState } from 'react';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { selectLanguage } from '#/i18n/intlSelectors';
import { ImageGallery } from '#/ui/movement/ImageGallery';
import { catalogThunks } from '../catalogCommands';
import { BUNDLE_SELECTION_MODES } from '../records';
import { ProductHeader } from '../shop/ProductHeader';
import { ProductInfoSection } from '../shop/ProductInfoSection';
import { findChosen, listStepItems } from './gearChoices';
import styles from './gear.module.css';
import { getGearHeadline, getShownProduct } from './gearHeadlines';
import { GearRow } from './GearRow';
import type { GearItem, GearStep } from './records';
import { selectMyGearActions } from './selectMyGearActions';
import { VariantPicker } from './VariantPicker';

interface GearStepViewProps {
  readonly step: GearStep;
  /** People come from another step, and read on here. */
  readonly takesFocus: boolean;
}

/** One step of somebody's way through their bundle. Give it the step's place as a key. */
export function GearStepView({ step, takesFocus }: GearStepViewProps) {
  const choose = useGearChoice(step);
  return (
    <div className={styles.step}>
      <GearHeadline step={step} takesFocus={takesFocus} />
      {step.type === 'PRODUCT_BUNDLE' ? (
        step.selects in BUNDLE_SELECTION_MODES && (
          <ul className={styles.rows}>
            {step.items.map((item, position) => (
              <GearRow
                key={getShownProduct(item).id}
                item={item}
                mode={step.selects}
                onChoose={(productId) => choose(item, position, productId)}
              />
            ))}
          </ul>
        )
      ) : (
        <SingleItem item={step} onChoose={(productId) => choose(step, 0, productId)} />
      )}
    </div>
  );
}

function GearHeadline({ step, takesFocus }: GearStepViewProps) {
  const language = useAppSelector(selectLanguage);
  const dispatch = useAppDispatch();
  const categories = useAppSelector(({ catalog }) => catalog.categories);
  const headline = useRef<HTMLHeadingElement>(null);
  // `void` matters: an effect may return only a cleanup function, and `dispatch` returns something
  // else.
  useEffect(() => void dispatch(catalogThunks.loadCategories()), [dispatch]);
  // The heading is rendered even while its text waits for the categories, so there is an element
  // to focus on mounting. Its `tabIndex` of -1 lets code focus it without making it a stop for the
  // Tab key.
  useEffect(() => {
    if (takesFocus) headline.current?.focus();
  }, [takesFocus]);
  return (
    <h3 ref={headline} tabIndex={-1} className={styles.headline}>
      {categories.length > 0 && getGearHeadline(step, categories, language)}
    </h3>
  );
}

interface SingleItemProps {
  readonly item: GearItem;
  /**
   * Always gets a product: a single item can change its variant but can't be given up here. Only a
   * family calls it, since a plain product has no picker.
   */
  readonly onChoose: (productId: number) => void;
}

/** A product that is given, or comes in variants of which one is to be picked. */
function SingleItem({ item, onChoose }: SingleItemProps) {
  // The position within `images`. The gallery asks for a handler by product and position; with
  // just one product shown, the position is enough.
  const [activeImage, setActiveImage] = useState(0);
  const product = getShownProduct(item);
  const { id, images = [], name } = product;
  return (
    <div className={styles.single}>
      {images.length > 0 && (
        <div className={styles.pictures}>
          <ImageGallery
            images={images}
            productID={id}
            isLightbox={false}
            activeImage={activeImage}
            setActiveImage={(_productId, position) => () => setActiveImage(position)}
          />
        </div>
      )}
      <ProductHeader title={name} />
      {item.type === 'PRODUCT_FAMILY' && <VariantPicker upward item={item} onChoose={onChoose} />}
      <ProductInfoSection
        label="label.description"
        content={product.description || product.short_description}
        line={product.short_description}
        product={{ name, images }}
      />
    </div>
  );
}

/** Without a product the item is given up, which can't be done where one thing has to be picked. */
function useGearChoice(step: GearStep) {
  const dispatch = useAppDispatch();
  return (item: GearItem, position: number, productId?: number) => {
    // Only a bundle step can have rivals; a single product or family is its own step.
    const isOne =
      step.type === 'PRODUCT_BUNDLE' && step.selects === BUNDLE_SELECTION_MODES.SELECT_ONE;
    // Picking what is chosen already changes nothing, and neither does giving up an item that has
    // no choice.
    if (productId === findChosen(item) || (isOne && productId === undefined)) return;
    // Where one thing is to be picked, the whole step is cleared, otherwise only the item's former
    // variant. Say the first item has 11 chosen and 21 is picked in the second: 11 is removed,
    // then 21 is added at position 1. Items without a choice pass undefined to `removeProduct`.
    for (const rival of isOne ? listStepItems(step) : [item]) {
      dispatch(selectMyGearActions.removeProduct(findChosen(rival)));
    }
    // Comes after the removal, so that an item never holds two variants, nor a pick-one step two
    // products. `position` is the item's index in the step, and 0 for a single item.
    if (productId !== undefined) dispatch(selectMyGearActions.addProduct(productId, position));
  };
}
