import { useEffectEvent, useLayoutEffect, useState } from 'react';
import type { Product } from '#/catalog/records';
import { getFormValues, isFormValid } from '#/core/forms/formSelectors';
import type { Command } from '#/core/store/command';
import { useAppDispatch } from '#/core/store/hooks';
import { passOver } from '#/core/store/passOver';
import { ErrorForm } from '#/ui/fields/ErrorForm';
import { productThunks } from '../productCommands';
import { useTurns } from '../useTurns';
import { CatalogDetailFormSpecs } from './CatalogDetailFormSpecs';

interface ProductSpecificationsPanelProps {
  readonly product?: Product;
  /** "dpc" for the reference catalog. */
  readonly context?: 'catalog' | 'dpc';
}

const FORM = 'CatalogDetailFormSpecs';

/** What a product is made of. It is saved when somebody leaves the field, or the page. */
export function ProductSpecificationsPanel({
  product,
  context = 'catalog',
}: ProductSpecificationsPanelProps) {
  return product && <Specifications key={product.id} product={product} context={context} />;
}

function Specifications({ product, context }: Required<ProductSpecificationsPanelProps>) {
  const dispatch = useAppDispatch();
  const takeTurn = useTurns();
  // While something is being saved, the form begins with that: what was typed since then differs from it, and stays.
  const [sent, setSent] = useState<{ readonly text: string; readonly hasFailed?: boolean }>();
  const stored = product.specifications ?? '';

  const save = async () => {
    const text = dispatch(readText());
    if (context === 'dpc' || text === undefined) return;
    if (text === (sent && !sent.hasFailed ? sent.text : stored)) return;
    const mine = { text };
    setSent(mine);
    const values = { specifications: text };
    const saved = await takeTurn(() =>
      dispatch(productThunks.updateProductAttributes(product.id, values)),
    ).catch(passOver);
    // What could not be saved stays in the field, and is sent again when somebody leaves it.
    const next = saved ? undefined : { text, hasFailed: true };
    setSent((last) => (last === mine ? next : last));
  };
  const saveLast = useEffectEvent(() => void save());
  useLayoutEffect(() => () => saveLast(), []);

  return (
    <ErrorForm
      form={FORM}
      initialValues={{ specifications: sent?.text ?? stored }}
      enableReinitialize="merge"
      onSubmit={save}
    >
      <CatalogDetailFormSpecs context={context} handleSave={() => void save()} />
    </ErrorForm>
  );
}

/** Nothing when it isn't valid. */
function readText(): Command<string | undefined> {
  return (_dispatch, getState) => {
    const { specifications: text } = getFormValues(getState(), FORM);
    return isFormValid(getState(), FORM) && typeof text === 'string' ? text : undefined;
  };
}
