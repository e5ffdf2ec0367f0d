import { pick } from 'es-toolkit/object';
import { useState } from 'react';
import { wsActions } from '#/backend/socket/wsActions';
import { toastActions } from '#/backend/toasts/toastActions';
import type { Product } from '#/catalog/records';
import { ToldFailure } from '#/core/forms/ToldFailure';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import type { MessageId } from '#/i18n/messageIds';
import { useIntl } from '#/i18n/useIntl';
import { FormDialog } from '#/lumeno/admin/page/FormDialog';
import { Button } from '#/ui/kit/Button';
import { Checkbox } from '#/ui/kit/Checkbox';
import { Field } from '#/ui/kit/Field';
import { Fields } from '#/ui/kit/Fields';
import { Message } from '#/ui/kit/Message';
import { SearchDropdown } from '#/ui/kit/SearchDropdown';
import { dpcActions } from '../../dpcActions';
import { dpcThunks } from '../../dpcCommands';
import type { ReferenceProduct } from '../../dpcState';
import { productCopyThunks } from '../../productCopyCommands';
import type { useTurns } from '../../useTurns';

interface CopyAttributesModalProps {
  readonly product: Product;
  /** Whatever changes the product goes this way. */
  readonly takeTurn: ReturnType<typeof useTurns>;
}

const ATTRIBUTES: Readonly<Partial<Record<keyof Product, MessageId>>> = {
  name: 'console.product.title',
  images: 'console.common.images',
  description: 'console.product.description',
  short_description: 'console.product.short_description',
  brand_name: 'console.product.brand',
  model_name: 'console.product.model_name',
  model_no: 'console.product.model',
  cost: 'console.catalog.cost',
  specifications: 'label.specifications',
};

const FOUND_AT_ONCE = 25;

/** Fills a product with what the reference catalog knows of a similar one. What was chosen stays until it is copied. */
export function CopyAttributesModal({ product, takeTurn }: CopyAttributesModalProps) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const { copyAttributesProduct: chosen, copyAttributesProductID: itemID } = useAppSelector(
    ({ dpc }) => dpc,
  );
  const [isOpen, setOpen] = useState(false);
  // A further search may leave the chosen one out.
  const [found, setFound] = useState<ReadonlyMap<number, ReferenceProduct>>(new Map());
  const item = found.get(itemID);
  const names = Object.keys(chosen);

  const search = async (words: string) => {
    const answer = await dispatch(
      dpcThunks.dpcSearch({ inc_owned: true, limit: FOUND_AT_ONCE, searchTerm: words }),
    );
    if (answer === 'dropped') return [];
    setFound((old) => new Map([...old, ...answer.results.map((one) => [one.id, one] as const)]));
    return answer.results.map(({ id, name = '' }) => ({ value: id, text: name }));
  };
  const copy = async () => {
    if (!item) return;
    const fields = pick(item, names as (keyof Product)[]);
    try {
      await takeTurn(() => dispatch(productCopyThunks.copyDpcAttributes(product, fields, item)));
    } catch (error) {
      throw new ToldFailure(error);
    }
    // The live connection tells when the server has copied all.
    dispatch(wsActions.connect());
    if (!fields.images?.length) return;
    dispatch(
      toastActions.success({
        title: formatMessage({ id: 'console.product.copying' }),
        message: formatMessage({ id: 'console.product.copying_hint' }),
        dismissAfter: 5000,
      }),
    );
  };
  return (
    <>
      <Button basic icon="search" onClick={() => setOpen(true)}>
        {formatMessage({ id: 'console.product.copy' })}
      </Button>
      {isOpen && (
        <FormDialog
          open
          size="small"
          title={formatMessage({ id: 'console.product.copy' })}
          submitLabel={formatMessage({ id: 'console.common.copy' })}
          canSubmit={item !== undefined && names.length > 0}
          onSubmit={copy}
          onClose={() => setOpen(false)}
        >
          <Message>{formatMessage({ id: 'console.product.copy_hint' })}</Message>
          <Field label={formatMessage({ id: 'console.product.copy_item' })}>
            <SearchDropdown
              placeholder={formatMessage({ id: 'console.product.copy_item_placeholder' })}
              wait={500}
              hasFirstOptions
              onSearch={search}
              chosenOptions={item && [{ value: item.id, text: item.name ?? '' }]}
              value={item?.id}
              onChange={(id) => dispatch(dpcActions.setDpcCopyProductId(id))}
            />
          </Field>
          <Fields label={formatMessage({ id: 'console.product.copy_attributes' })}>
            {Object.entries(ATTRIBUTES).map(([name, id]) => (
              <Checkbox
                key={name}
                label={formatMessage({ id })}
                disabled={!item}
                checked={item !== undefined && name in chosen}
                onChange={({ target }) =>
                  dispatch(
                    target.checked
                      ? dpcActions.setCopyAttributesProduct(name)
                      : dpcActions.removeCopyAttributesProduct(name),
                  )
                }
              />
            ))}
          </Fields>
        </FormDialog>
      )}
    </>
  );
}
