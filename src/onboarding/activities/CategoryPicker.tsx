import { useRef } from 'react';
import { useIntl } from '#/i18n/useIntl';
import { QvrModal, type ModalHandle } from '#/ui/modals/QvrModal';
import type { ActivityCategory } from '../activityCategories';
import styles from './CategoryPicker.module.css';

interface CategoryPickerProps {
  /** The table of categories; without one there is nothing to choose. */
  readonly icons?: Readonly<Record<string, ActivityCategory>>;
  /** The name of a category. */
  readonly selectedItem?: string;
  readonly disabled?: boolean;
  readonly onItemSelect?: (category: ActivityCategory) => void;
}

/** The picture of an activity. A press offers the others: `<CategoryPicker icons={ONBOARD_ACTIVITY_CATEGORIES} ... />` */
export function CategoryPicker({
  icons = {},
  selectedItem = '',
  disabled = false,
  onItemSelect,
}: CategoryPickerProps) {
  const { formatMessage } = useIntl();
  const dialog = useRef<ModalHandle>(null);
  const categories = Object.values(icons);
  if (categories.length === 0 || !selectedItem) return null;
  const Picture = icons[selectedItem]?.image;
  return (
    <QvrModal
      ref={dialog}
      header={formatMessage({ id: 'console.activities.select_category' })}
      trigger={
        <button
          type="button"
          className={styles.chosen}
          disabled={disabled}
          aria-label={formatMessage({ id: 'console.activities.category' }, { name: selectedItem })}
        >
          {Picture && <Picture />}
          <span>{selectedItem}</span>
        </button>
      }
      content={
        <div className={styles.categories}>
          {categories.map((category) => (
            <button
              key={category.id}
              type="button"
              className={styles.category}
              aria-pressed={category.name === selectedItem}
              onClick={() => {
                onItemSelect?.(category);
                dialog.current?.close();
              }}
            >
              <category.image />
              <span>{category.name}</span>
            </button>
          ))}
        </div>
      }
    />
  );
}
