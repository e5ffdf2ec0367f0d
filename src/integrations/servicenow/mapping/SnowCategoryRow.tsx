import { askToConfirm } from '#/backend/shells/askToConfirm';
import { productThunks } from '#/catalog-admin/productCommands';
import type { CatalogCategory } from '#/catalog/records';
import { useIntl } from '#/i18n/useIntl';
import { withLabel } from '#/i18n/withLabel';
import { Button } from '#/ui/kit/Button';
import type { DropdownOption } from '#/ui/kit/dropdownTypes';
import { findSnowCategories } from './findSnowCategories';
import { SearchedChoice } from './SearchedChoice';
import styles from './SnowCategoryMapping.module.css';
import type { Choice } from './useMapping';

interface SnowCategoryRowProps {
  readonly category: CatalogCategory;
  readonly choice: Choice;
  readonly isUnsaved: boolean;
  readonly categories: readonly DropdownOption<string>[];
  readonly products: readonly DropdownOption<number>[];
  /** Categories over there are being looked for. */
  readonly isSearching: boolean;
  readonly onChoose: (choice: Choice) => void;
  readonly onSave: () => void;
  readonly onDelete: () => void;
}

/** Where one of our categories leads in the connected service desk. */
export function SnowCategoryRow({
  category,
  choice,
  isUnsaved,
  categories,
  products,
  isSearching,
  onChoose,
  onSave,
  onDelete,
}: SnowCategoryRowProps) {
  const { formatMessage } = useIntl();
  const name = (category.path ?? category.name).replace(':', ' > ');
  const { snow_category_id: snowCategory, default_product: product } = choice;
  const askToDelete = async () => {
    const isMeant = await askToConfirm({
      text: 'console.snow.delete_question',
      title: 'console.snow.delete_title',
      subject: name,
    });
    if (isMeant) onDelete();
  };
  return (
    <li className={styles.row}>
      <span className={styles.name}>{name}</span>
      <SearchedChoice
        label={withLabel(formatMessage({ id: 'console.snow.snow_category' }), name)}
        placeholder={formatMessage({ id: 'console.snow.search_categories' })}
        options={categories}
        value={snowCategory}
        isLoading={
          isSearching &&
          Boolean(snowCategory) &&
          !categories.some((one) => one.value === snowCategory)
        }
        find={findSnowCategories}
        onChange={(sysId) =>
          onChoose({
            snow_category_id: sysId,
            // The server finds the name by itself, but wants to be sent one.
            snow_category_name: 'This wont matter',
          })
        }
      />
      <SearchedChoice
        label={withLabel(formatMessage({ id: 'console.snow.default_product' }), name)}
        placeholder={formatMessage({ id: 'console.snow.search_products' })}
        options={products}
        value={product}
        find={productThunks.loadSnowProducts}
        onChange={(id) => onChoose({ default_product: id })}
      />
      <div className={styles.tools}>
        {isUnsaved && (
          <Button
            primary
            size="small"
            aria-label={withLabel(formatMessage({ id: 'label.save' }), name)}
            disabled={!snowCategory || !product}
            onClick={onSave}
          >
            {formatMessage({ id: 'label.save' })}
          </Button>
        )}
        {(snowCategory || product) && (
          <Button
            transparent
            size="small"
            icon="trash"
            aria-label={withLabel(formatMessage({ id: 'label.delete' }), name)}
            onClick={() => void askToDelete()}
          />
        )}
      </div>
    </li>
  );
}
