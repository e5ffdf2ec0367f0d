import { useState } from 'react';
import { useAppDispatch } from '#/core/store/hooks';
import { addToCart } from '../cart/addToCart';
import type { Product } from '../records';
import { isRequested, requestProduct } from './requestProduct';

/** For a button "Add" or "Request Item": what it does, and whether it is still at it. */
export function useAddProduct() {
  const dispatch = useAppDispatch();
  const [isAdding, setAdding] = useState(false);
  const add = async (product: Product, quantity?: number) => {
    if (isRequested(product)) {
      dispatch(requestProduct(product));
      return;
    }
    setAdding(true);
    await dispatch(addToCart(product, quantity)).finally(() => setAdding(false));
  };
  return { add, isAdding };
}
