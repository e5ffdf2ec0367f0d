/*
 * Offers two linked dropdowns, the second only while a category is chosen. Both ids belong to the
 * caller: a choice goes out through `onChange`, and the dropdowns follow when new props come back.
 * The caller also supplies the `subcategories` that fit `categoryID`; they aren't filtered here.
 */
import type { CatalogCategory } from '#/catalog/records';
import { useIntl } from '#/i18n/useIntl';
import { withLabel } from '#/i18n/withLabel';
import styles from '#/lumeno/admin/page/ListChoice.module.css';
import { Dropdown } from '#/ui/kit/Dropdown';

interface CategoryChoicesProps {
  readonly categories: readonly CatalogCategory[];
  /** Those below the chosen category. */
  readonly subcategories: readonly CatalogCategory[];
  /** 0 stands for all. */
  readonly categoryID: number;
  readonly subcategoryID: number;
  readonly isLoading?: boolean;
  /** Loads them again, where none came. */
  readonly onRetry?: () => void;
  /**
   * Gets both ids at once. Going from category 4 with subcategory 9 to category 6 gives (6, 0), as
   * 9 belongs below 4.
   */
  readonly onChange: (categoryID: number, subcategoryID: number) => void;
}

/** Narrows a list of products to a category, and then to one below it. */
export function CategoryChoices({
  categories,
  subcategories,
  categoryID,
  subcategoryID,
  isLoading,
  onRetry,
  onChange,
}: CategoryChoicesProps) {
  const { formatMessage } = useIntl();
  const all = formatMessage({ id: 'console.common.all_categories' });
  // Undefined for 0 and for an id not among the loaded categories; then the second dropdown isn't
  // drawn.
  const category = categories.find(({ id }) => id === categoryID);
  const label = formatMessage({ id: 'category.categories' });
  const toOptions = (list: readonly CatalogCategory[], first: string) => [
    { value: 0, text: first },
    ...list.map(({ id, name }) => ({ value: id, text: name })),
  ];
  // With no categories the options stay empty, without even the entry for all, and `loading` can
  // show. Once some are there, a reload no longer marks the dropdown as loading.
  const isMissing = categories.length === 0;
  return (
    <>
      <Dropdown
        className={styles.choice}
        aria-label={label}
        placeholder={label}
        loading={isLoading && isMissing}
        onRetry={onRetry}
        options={
          isMissing
            ? []
            : toOptions(categories, all).map((option) => ({
                ...option,
                shortText: withLabel(label, option.text),
              }))
        }
        value={categoryID}
        onChange={(id) => onChange(id, 0)}
      />
      {category && (
        <Dropdown
          className={styles.choice}
          aria-label={category.name}
          options={toOptions(
            subcategories,
            formatMessage({ id: 'console.catalog.all_of' }, { category: category.name }),
          )}
          value={subcategoryID}
          onChange={(id) => onChange(categoryID, id)}
        />
      )}
    </>
  );
}
