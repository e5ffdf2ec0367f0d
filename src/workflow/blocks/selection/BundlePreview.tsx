/*
 * Shows a bundle's name with pictures of at most three of its items. The component asks for them
 * on mounting and whenever the items change, and findPictures looks into the store before it sends
 * a request. Undefined pictures mean that the answer is still awaited, an empty list that there
 * are none.
 */
import { sortBy } from 'es-toolkit/array';
import { useEffect, useState } from 'react';
import { bundleImageThunks } from '#/catalog/bundles/bundleImageCommands';
import type { Bundle, BundleItem, ProductImage } from '#/catalog/records';
import { selectEntity } from '#/core/entities/entitySelectors';
import type { Command } from '#/core/store/command';
import { useAppDispatch } from '#/core/store/hooks';
import { Image } from '#/ui/kit/Image';
import { IMAGE_ASSETS } from '#/ui/pictures/imageAssets';
import styles from './selection.module.css';

const MOST_PICTURES = 3;

/** What a bundle holds, in pictures: one large, and small ones of other things. */
export function BundlePreview({ bundle }: { readonly bundle: Bundle }) {
  const dispatch = useAppDispatch();
  const [pictures, setPictures] = useState<readonly ProductImage[]>();
  const { items } = bundle;
  useEffect(() => {
    // Each run of the effect has its own flag. An answer that comes after the items have changed,
    // or after unmounting, is dropped; otherwise a slow one could replace the pictures of the
    // present bundle.
    let isCurrent = true;
    dispatch(findPictures(items)).then(
      (images) => isCurrent && setPictures(images.slice(0, MOST_PICTURES)),
      // The box stands for them.
      () => isCurrent && setPictures([]),
    );
    return () => {
      isCurrent = false;
    };
  }, [dispatch, items]);

  // Sorting happens after the cut to three: pictures with the orderings 5, 2 and 9 show 2 large,
  // then 5 and 9 small. An undefined ordering counts as 0.
  const [first, ...others] = sortBy(pictures ?? [], [({ ordering = 0 }) => ordering]);
  // While the pictures are awaited, two or more items are enough for the list to be there;
  // afterwards the pictures found decide.
  const hasOthers = pictures ? others.length > 0 : items && items.length > 1;
  const box = <Image src={IMAGE_ASSETS.PRODUCT_IMAGE} alt="" />;
  return (
    <div className={styles.bundle}>
      <strong>{bundle.name}</strong>
      <Image src={first?.image_480 ?? undefined} alt="" fallback={box} />
      {hasOthers && (
        <ul>
          {others.map((picture) => (
            <li key={picture.id}>
              <Image src={picture.thumbnail ?? undefined} alt="" />
              {picture.qvr_catalog_name}
            </li>
          ))}
        </ul>
      )}
    </div>
  );
}

/** Many roles get the same things: a picture that is here isn't asked for again. */
function findPictures(
  items: readonly BundleItem[] = [],
): Command<Promise<readonly ProductImage[]>> {
  return async (dispatch, getState) => {
    // The requests run side by side, and Promise.all keeps the order of the items whichever
    // answers first. If one fails, the whole promise rejects and the component shows just the box.
    const pictures = items.map(async (item) => {
      const state = getState();
      const known = selectEntity(state, 'productImages', state.bundles.bundleItemsImages[item.id]);
      return known ?? dispatch(bundleImageThunks.getBundleItemImage(item));
    });
    // An item without a picture gives null and drops out, so the result can be shorter than the
    // items.
    return (await Promise.all(pictures)).filter((picture) => picture !== null);
  };
}
