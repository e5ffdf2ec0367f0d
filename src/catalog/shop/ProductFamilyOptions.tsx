import { useEffect } from 'react';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { useIntl } from '#/i18n/useIntl';
import { Dropdown } from '#/ui/kit/Dropdown';
import { Field } from '#/ui/kit/Field';
import { catalogThunks } from '../catalogCommands';
import { listVariants } from '../listVariants';

interface ProductFamilyOptionsProps {
  readonly productFamilyId: number;
  /** The variant that is shown. */
  readonly value: number;
  readonly label?: string;
  readonly onChange: (productId: number) => void;
}

/** Chooses among the variants of a product: "Wood: Oak", "Wood: Walnut". */
export function ProductFamilyOptions({
  productFamilyId,
  value,
  label,
  onChange,
}: ProductFamilyOptionsProps) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const family = useAppSelector(({ catalog }) => catalog.productFamilies[productFamilyId]);
  const isMissing = family === undefined;
  useEffect(() => {
    if (isMissing) {
      dispatch(catalogThunks.loadProductFamily(productFamilyId)).catch(() => undefined);
    }
  }, [dispatch, isMissing, productFamilyId]);

  const options = listVariants(family?.products ?? []);
  if (options.length === 0) return null;
  const isKnown = options.some((option) => option.value === value);
  return (
    <Field label={label || formatMessage({ id: 'label.options' })}>
      <Dropdown
        fluid
        options={options}
        value={isKnown ? value : options[0]?.value}
        onChange={onChange}
      />
    </Field>
  );
}
