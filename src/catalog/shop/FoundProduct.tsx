import { CatalogProductDetail } from './CatalogProductDetail';

interface FoundProductProps {
  readonly catalogID?: string | number;
  readonly active?: boolean;
}

/** A product beside the results of a search. */
export function FoundProduct({ catalogID, active }: FoundProductProps) {
  const id = Number(catalogID);
  return id > 0 && <CatalogProductDetail productId={id} active={active} />;
}
