import { bundleActions } from '#/catalog/bundles/bundleActions';
import type { BundleItem } from '#/catalog/records';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { useIntl } from '#/i18n/useIntl';
import { withLabel } from '#/i18n/withLabel';
import { Section } from '#/lumeno/Section';
import { Button } from '#/ui/kit/Button';
import { NoticeMessage } from '#/ui/text/NoticeMessage';
import type { BundleContent } from '../../bundleItemCommands';
import { BUNDLE_KINDS, type BundleKind } from '../../records';
import { KIND_WORDS } from '../bundleKinds';
import { BundleItemEditor, NewBundleItem } from './BundleItemEditor';
import styles from './editor.module.css';
import { useFocusBack } from '../../useFocusBack';

interface BundleItemsProps {
  readonly kind: BundleKind;
  readonly items: readonly BundleItem[];
  /** A change is on its way, and the next one has to wait for it. */
  readonly isBusy: boolean;
  /** What the items stand for is still on its way. */
  readonly isLoading?: boolean;
  readonly onAdd: (content: BundleContent) => void;
  readonly onReplace: (item: BundleItem, content: BundleContent) => void;
  readonly onDelete: (item: BundleItem) => void;
  readonly onMakeFirst: (item: BundleItem) => void;
  /** Gets all items in their new order. */
  readonly onOrder: (items: readonly BundleItem[]) => void;
}

/** What a bundle holds, item by item. The page says what becomes of the changes. */
export function BundleItems({
  kind,
  items,
  isBusy,
  isLoading = false,
  onAdd,
  onReplace,
  onDelete,
  onMakeFirst,
  onOrder,
}: BundleItemsProps) {
  const { formatMessage } = useIntl();
  const hasBundles = kind === BUNDLE_KINDS.ROLE_BUNDLE;
  const isAddingProduct = useAppSelector(({ bundles }) => bundles.addNewProduct);
  const isAddingBundle = useAppSelector(({ bundles }) => hasBundles && bundles.addNewBundle);
  const isAdding = isAddingProduct || isAddingBundle;
  const words = KIND_WORDS[kind];
  const list = useFocusBack();

  const move = (place: number, step: 1 | -1) => {
    const [item, neighbour] = [items[place], items[place + step]];
    if (item && neighbour) onOrder(items.with(place, neighbour).with(place + step, item));
  };
  return (
    <Section
      aria-busy={isBusy || undefined}
      title={withLabel(formatMessage({ id: words.items }), items.length)}
      titlePost={<AddButtons hasBundles={hasBundles} />}
    >
      <div ref={list}>
        {items.map((item, place) => (
          <BundleItemEditor
            key={item.id}
            item={item}
            place={place}
            size={items.length}
            isLoading={isLoading}
            disabled={isBusy}
            onChoose={(content) => onReplace(item, content)}
            onMove={(step) => move(place, step)}
            onMakeFirst={() => onMakeFirst(item)}
            onDelete={() => onDelete(item)}
          />
        ))}
      </div>
      {items.length === 0 && !isAdding && (
        <NoticeMessage
          icon="cube"
          header={formatMessage({ id: 'label.which_bundle_type' })}
          content={formatMessage({ id: words.start })}
        />
      )}
      {isAdding && <NewBundleItem isBundle={isAddingBundle} disabled={isBusy} onChoose={onAdd} />}
      {items.length > 0 && !isAdding && (
        <div className={styles.more}>
          <AddButtons hasBundles={hasBundles} />
        </div>
      )}
    </Section>
  );
}

function AddButtons({ hasBundles }: { readonly hasBundles: boolean }) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const open = (isBundle: boolean) => {
    dispatch(bundleActions.setAddNewProductState(!isBundle));
    if (hasBundles) dispatch(bundleActions.setAddNewBundleState(isBundle));
  };
  return (
    <div className={styles.buttons}>
      {hasBundles && (
        <Button basic icon="add" onClick={() => open(true)}>
          {formatMessage({ id: 'label.add_bundle' })}
        </Button>
      )}
      <Button basic icon="add" onClick={() => open(false)}>
        {formatMessage({ id: 'label.add_product' })}
      </Button>
    </div>
  );
}
