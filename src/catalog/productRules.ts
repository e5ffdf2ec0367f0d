/*
 * Keeps the tables of products and product images in step with the catalog and bundle actions.
 * Products pass through readProduct before they are stored. Those that come as lists also go
 * through keepPlace, which holds on to _index, the value by which getProductList orders products
 * with equal sort keys.
 */
import { entityRules } from '#/core/entities/entityRules';
import {
  EMPTY_TABLE,
  mergeRecords,
  putRecords,
  replaceRecords,
  type Combine,
} from '#/core/entities/entityTable';
import type { bundleActions } from './bundles/bundleActions';
import type { catalogActions } from './catalogActions';
import { readProduct } from './readProduct';
import type { Product, ProductImage } from './records';

export const productRules = entityRules<Product, typeof catalogActions | typeof bundleActions>({
  // With resetProductsList the loaded products replace the table, otherwise they are added to it.
  // keepPlace is declared further down, which works because it is read only when a rule runs.
  LOAD_PRODUCTS_SUCCESS: (products, { products: loaded, resetProductsList }) =>
    (resetProductsList ? replaceRecords : putRecords)(products, loaded, keepPlace),
  LOAD_ONE_PRODUCT_SUCCESS: (products, { product }) => mergeRecords(products, readProduct(product)),
  GET_HARDWARE_BUNDLE_PRODUCTS_SUCCESS: (products, { hardwareBundleProducts }) =>
    putRecords(products, hardwareBundleProducts, keepPlace),
  UPDATE_PRODUCTS_IMAGES_SUCCESS: (products, { products: changed }) =>
    putRecords(products, changed, keepPlace),
  RESET_PRODUCTS_SUCCESS: () => EMPTY_TABLE,
});

export const productImageRules = entityRules<ProductImage, typeof bundleActions>({
  ADD_PRODUCT_IMAGE_ENTITY: (images, { productImage }) => putRecords(images, productImage),
});

/** Products keep the place that they had when they first came. */
const keepPlace: Combine<Product> = (product, stored, position) => ({
  ...readProduct(product),
  _index: stored?._index ?? position,
});
