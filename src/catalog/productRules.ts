import { entityRules } from '#/core/entities/entityRules';
import {
  EMPTY_TABLE,
  mergeRecords,
  putRecords,
  replaceRecords,
  type Combine,
} from '#/core/entities/entityTable';
import type { Product, ProductImage } from './records';

interface Products {
  readonly products: readonly Product[];
}

export const productRules = entityRules<Product>({
  LOAD_PRODUCTS_SUCCESS: (
    products,
    { products: loaded, resetProductsList }: Products & { readonly resetProductsList?: boolean },
  ) => (resetProductsList ? replaceRecords : putRecords)(products, loaded, keepPlace),
  LOAD_ONE_PRODUCT_SUCCESS: (products, { product }: { readonly product: Product }) =>
    mergeRecords(products, product),
  GET_HARDWARE_BUNDLE_PRODUCTS_SUCCESS: (
    products,
    { hardwareBundleProducts }: { readonly hardwareBundleProducts: readonly Product[] },
  ) => putRecords(products, hardwareBundleProducts, keepPlace),
  UPDATE_PRODUCTS_IMAGES_SUCCESS: (products, { products: changed }: Products) =>
    putRecords(products, changed, keepPlace),
  RESET_PRODUCTS_SUCCESS: () => EMPTY_TABLE,
});

export const productImageRules = entityRules<ProductImage>({
  ADD_PRODUCT_IMAGE_ENTITY: (images, { productImage }: { readonly productImage: ProductImage }) =>
    putRecords(images, productImage),
});

/** Products keep the place that they had when they first came. */
const keepPlace: Combine<Product> = (product, stored, position) => ({
  ...product,
  _index: stored?._index ?? position,
});
