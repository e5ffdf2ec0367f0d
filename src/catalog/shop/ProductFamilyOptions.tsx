/*
 * Offers the variants of a product family in a dropdown. The family is read from the store and
 * loaded through useLoad if it isn't there, after which the selector delivers it and the options
 * are drawn. While it is missing, or when it yields no variants, nothing is drawn.
 */
import { useCallback } from 'react';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { useLoad } from '#/core/store/useLoad';
import { useIntl } from '#/i18n/useIntl';
import { Dropdown } from '#/ui/kit/Dropdown';
import { Field } from '#/ui/kit/Field';
import { LoadFailure } from '#/ui/text/LoadFailure';
import { catalogThunks } from '../catalogCommands';
import { listVariants } from '../listVariants';

interface ProductFamilyOptionsProps {
  readonly productFamilyId: number;
  /** The variant that is shown. */
  readonly value: number;
  /**
   * An empty text falls back to the general label as well, not just a missing one.
   */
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
  // Once the family has come, isMissing turns false and load becomes a new function that resolves
  // without a request.
  const load = useCallback(async () => {
    if (isMissing) await dispatch(catalogThunks.loadProductFamily(productFamilyId));
  }, [dispatch, isMissing, productFamilyId]);
  const { state, reload } = useLoad(load);

  // Or people order a variant without knowing of the others.
  if (state === 'failed') {
    return <LoadFailure header={formatMessage({ id: 'ui.shop.options_failed' })} onTry={reload} />;
  }
  const options = listVariants(family?.products ?? []);
  if (options.length === 0) return null;
  // A value that isn't among the options shows the first one: with options 11 and 12 and the value
  // 15, the dropdown stands at 11, though onChange hasn't been called.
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
