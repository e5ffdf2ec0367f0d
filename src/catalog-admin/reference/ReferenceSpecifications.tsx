import { ProductSpecificationsPanel } from '../storefront/ProductSpecificationsPanel';
import { useOpenReference } from './openReference';

export function ReferenceSpecifications() {
  return <ProductSpecificationsPanel context="dpc" product={useOpenReference().product} />;
}
