import { listVariants } from '#/catalog/listVariants';
import type { Product } from '#/catalog/records';
import { useAppSelector } from '#/core/store/hooks';
import { useIntl } from '#/i18n/useIntl';
import { Dropdown } from '#/ui/kit/Dropdown';
import { Field } from '#/ui/kit/Field';

interface VariantPickerProps {
  readonly product: Product;
  readonly onPick: (productID: number) => void;
}

/** Leads to another variant of the product. Nothing for one that has none. */
export function VariantPicker({ product, onPick }: VariantPickerProps) {
  const { formatMessage } = useIntl();
  const family = useAppSelector(
    ({ catalog }) => catalog.productFamilies[product.product_family ?? ''],
  );
  if (!family?.products.length) return null;
  return (
    <Field label={formatMessage({ id: 'console.product.variant' })}>
      <Dropdown
        search
        options={listVariants(family.products)}
        value={product.id}
        onChange={(id) => {
          if (id !== product.id) onPick(id);
        }}
      />
    </Field>
  );
}
