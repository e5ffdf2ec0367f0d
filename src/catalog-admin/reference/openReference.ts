import { createContext, use } from 'react';
import type { ProductFamily } from '#/catalog/records';
import type { ReferenceProduct } from '../dpcState';

interface OpenReference {
  readonly product: ReferenceProduct;
  /** Null for a product without variants, and until they are loaded. */
  readonly family: ProductFamily | null;
}

export const OpenReferenceContext = createContext<OpenReference | undefined>(undefined);

/** For the tabs of a product of the reference catalog. */
export function useOpenReference(): OpenReference {
  const open = use(OpenReferenceContext);
  if (!open) throw new Error('This has to stand on the page of a reference product.');
  return open;
}
