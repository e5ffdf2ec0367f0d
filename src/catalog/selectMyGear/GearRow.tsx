/*
 * Shows one item of a bundle as a row, with a box to tick unless everything in the step is given,
 * and a list of variants for a product family. What is chosen comes from the item itself; the row
 * only remembers which product a tick stands for. Ticks and picks both leave through `onChoose`,
 * and the box follows once the item comes back changed.
 */
import { useRef, useState } from 'react';
import { Checkbox } from '#/ui/kit/Checkbox';
import { Radio } from '#/ui/kit/Radio';
import { BUNDLE_SELECTION_MODES, type Product } from '../records';
import { ProductPicture } from '../shop/ProductPicture';
import { findChosen, listItemProducts } from './gearChoices';
import styles from './gear.module.css';
import { getShownProduct } from './gearHeadlines';
import type { GearItem } from './records';
import { VariantPicker } from './VariantPicker';

interface GearRowProps {
  readonly item: GearItem;
  /** One of `BUNDLE_SELECTION_MODES`: what is given has nothing to tick. */
  readonly mode: string;
  /** Without a product the item is given up. */
  readonly onChoose: (productId?: number) => void;
}

/** One of several things in a step. */
export function GearRow({ item, mode, onChoose }: GearRowProps) {
  const product = getShownProduct(item);
  const chosen = findChosen(item);
  const [productId, ...others] = listItemProducts(item);
  // An item with one product can be ticked at once, so that product is remembered from the start.
  // With variants 11 and 12 and none chosen it begins as undefined, and a tick first has to ask
  // which.
  const [remembered, setRemembered] = useState(others.length > 0 ? chosen : productId);
  const row = useRef<HTMLLIElement>(null);

  // Remembers the pick, so that a row that is unticked and ticked again returns to the same
  // variant.
  const choose = (id: number) => {
    setRemembered(id);
    onChoose(id);
  };
  // Unticking leaves `remembered` alone. With nothing to remember, a tick only opens the list:
  // `onChoose` is not called, and the box stays empty until a variant is picked, because `checked`
  // depends on `chosen`.
  const toggle = (isOn: boolean) => {
    if (!isOn) onChoose();
    else if (remembered === undefined) {
      // Which one? The list of variants asks.
      row.current?.querySelector<HTMLElement>('[role=combobox]')?.click();
    } else onChoose(remembered);
  };
  // With SELECT_ALL neither is rendered, and the line stands without a box.
  const Box = mode === BUNDLE_SELECTION_MODES.SELECT_ONE ? Radio : Checkbox;
  return (
    <li ref={row} className={styles.row}>
      {mode === BUNDLE_SELECTION_MODES.SELECT_ALL ? (
        <GearLine product={product} />
      ) : (
        <Box
          className={styles.box}
          label={<GearLine product={product} />}
          checked={chosen !== undefined}
          onChange={(event) => toggle(event.target.checked)}
        />
      )}
      {item.type === 'PRODUCT_FAMILY' && (
        <div className={styles.variants}>
          <VariantPicker item={item} remembered={remembered} onChoose={choose} />
        </div>
      )}
    </li>
  );
}

function GearLine({ product }: { readonly product: Product }) {
  return (
    <span className={styles.product}>
      <span className={styles.thumbnail}>
        <ProductPicture product={product} />
      </span>
      <span className={styles.words}>
        <strong>{product.name}</strong>
        <span>{product.short_description}</span>
      </span>
    </span>
  );
}
