import { useMemo } from 'react';
import type { Product } from '#/catalog/records';
import { useAppDispatch } from '#/core/store/hooks';
import { productThunks } from '../../productCommands';
import { useSelfSaving } from '../../useSelfSaving';
import type { useTurns } from '../../useTurns';
import { describeChanges, PRODUCT_FORM, readStoredValues, TYPED_FIELDS } from '../productValues';
import { CatalogDetailForm, type CatalogDetailFormProps } from './CatalogDetailForm';
import { isProductComplete } from './checkProduct';

interface SavedProductFormProps extends CatalogDetailFormProps {
  readonly product: Product;
  readonly takeTurn: ReturnType<typeof useTurns>;
}

/** The form of a product that is there already. It saves itself, but nothing that isn't valid. */
export function SavedProductForm({ takeTurn, ...props }: SavedProductFormProps) {
  const dispatch = useAppDispatch();
  const { product } = props;
  useSelfSaving({
    form: PRODUCT_FORM,
    subject: product.id,
    stored: useMemo(() => readStoredValues(product), [product]),
    typedFields: TYPED_FIELDS,
    typingPause: 1000,
    isValid: () => dispatch((_dispatch, getState) => isProductComplete(getState())),
    describe: describeChanges,
    send: async (changes) =>
      readStoredValues(await dispatch(productThunks.updateProductAttributes(product.id, changes))),
    takeTurn,
  });
  return <CatalogDetailForm {...props} />;
}
