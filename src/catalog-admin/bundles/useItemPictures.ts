import { chunk } from 'es-toolkit/array';
import { useEffect, useState } from 'react';
import { bundleImageThunks } from '#/catalog/bundles/bundleImageCommands';
import type { BundleItem, ProductImage } from '#/catalog/records';
import type { Command } from '#/core/store/command';
import { useAppDispatch } from '#/core/store/hooks';
import { passOver } from '#/core/store/passOver';

/** How many a saved bundle shows, and how many items are asked at a time. */
const SOME = 3;
const NONE: readonly ProductImage[] = [];

/** The first pictures of what a bundle holds, or all with `most` at `Infinity`. */
export function useItemPictures(
  items: readonly BundleItem[] = [],
  most = SOME,
): readonly ProductImage[] {
  const dispatch = useAppDispatch();
  const [pictures, setPictures] = useState(NONE);
  // A bundle that was loaded again mostly holds the same.
  const held = items.map(({ bundle, product, product_family: family }) => [
    bundle,
    product,
    family,
  ]);
  const content = JSON.stringify(held);
  useEffect(() => {
    let isCurrent = true;
    dispatch(findPictures(items, most)).then((found) => isCurrent && setPictures(found), passOver);
    return () => {
      isCurrent = false;
    };
    // oxlint-disable-next-line react-hooks/exhaustive-deps -- `content` stands for the items
  }, [dispatch, content, most]);
  return pictures;
}

/** Most items have one, so few questions are enough. */
function findPictures(
  items: readonly BundleItem[],
  most: number,
): Command<Promise<readonly ProductImage[]>> {
  return async (dispatch) => {
    const found: ProductImage[] = [];
    for (const some of chunk(items, SOME)) {
      found.push(...(await dispatch(bundleImageThunks.loadBundleImages(some))));
      if (found.length >= most) break;
    }
    return found.slice(0, most);
  };
}
