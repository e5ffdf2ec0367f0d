import { useEffect } from 'react';
import type { CatalogCategory } from '#/catalog/records';
import { formThunks } from '#/core/forms/formCommands';
import { getFormValue } from '#/core/forms/formSelectors';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { useIntl } from '#/i18n/useIntl';
import { DropdownField } from '#/ui/fields/DropdownField';
import { FormField } from '#/ui/fields/FormField';
import { Fields } from '#/ui/kit/Fields';
import { loadShelves } from '../loadShelves';
import { PRODUCT_FORM } from '../productValues';

/** The shelf on which a product stands, and the one above it. */
export function ProductCategoryFields({ isNew }: { readonly isNew: boolean }) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const categoryID = useAppSelector((state) =>
    Number(getFormValue(state, PRODUCT_FORM, 'category') ?? 0),
  );
  const { categories, isLoadingCategories, isLoadingSubCategories, subCategories } = useAppSelector(
    ({ catalog }) => catalog,
  );
  const below = subCategories[categoryID] ?? [];
  useEffect(() => {
    dispatch(loadShelves(categoryID));
  }, [dispatch, categoryID]);

  const shared = {
    component: DropdownField,
    required: true,
    search: true,
    placeholder: formatMessage({ id: 'message.search_placeholder' }),
    showErrorsWithoutSubmitting: !isNew,
  } as const;
  /** What didn't come can be asked for again; what no shelf is called can't. */
  const describeMissing = (shelves: readonly CatalogCategory[]) =>
    shelves.length > 0
      ? undefined
      : {
          noResultsMessage: formatMessage({ id: 'ui.load.failed' }),
          onRetry: () => dispatch(loadShelves(categoryID)),
        };
  return (
    <Fields layout="equal">
      <FormField
        {...shared}
        name="category"
        label={formatMessage({ id: 'label.category' })}
        options={toOptions(categories.filter(({ children = [] }) => children.length > 0))}
        loading={isLoadingCategories}
        {...describeMissing(categories)}
        onChange={(next: unknown, previous: unknown) => {
          if (next !== previous) dispatch(formThunks.changeField(PRODUCT_FORM, 'subcategory', 0));
        }}
      />
      <FormField
        {...shared}
        name="subcategory"
        label={formatMessage({ id: 'console.product.subcategory' })}
        options={toOptions(below)}
        loading={isLoadingSubCategories && below.length === 0}
        {...describeMissing(below)}
        disabled={categoryID === 0}
      />
    </Fields>
  );
}

function toOptions(shelves: readonly CatalogCategory[]) {
  return shelves.map(({ id, name }) => ({ value: id, text: name }));
}
