import { ProductFamilyOptionsTable } from '../storefront/ProductFamilyOptionsTable';
import { useOpenReference } from './openReference';

export function ReferenceFamily() {
  return <ProductFamilyOptionsTable productFamily={useOpenReference().family} />;
}
