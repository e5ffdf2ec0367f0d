/*
 * A small button that adds its product through a shared hook and shows a spinner while that runs.
 */
import { useIntl } from '#/i18n/useIntl';
import { withLabel } from '#/i18n/withLabel';
import { Button } from '#/ui/kit/Button';
import type { Product } from '../records';
import { isRequested } from './requestProduct';
import { useAddProduct } from './useAddProduct';

/** Puts one of a product into the cart, right from the list. */
export function AddButton({ product }: { readonly product: Product }) {
  const { formatMessage } = useIntl();
  const { add, isAdding } = useAddProduct();
  // The same text is shown and, together with the product's name, read aloud, so that equal
  // buttons in a list can be told apart.
  const text = formatMessage({ id: isRequested(product) ? 'label.request_item' : 'label.add' });
  return (
    <Button
      basic
      primary
      size="small"
      loading={isAdding}
      aria-label={withLabel(text, product.name)}
      onClick={() => void add(product)}
    >
      {text}
    </Button>
  );
}
