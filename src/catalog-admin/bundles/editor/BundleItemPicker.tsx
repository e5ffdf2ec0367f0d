import { PRODUCT_STATUSES, type BundleItem } from '#/catalog/records';
import { selectEntity } from '#/core/entities/entitySelectors';
import type { Command } from '#/core/store/command';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { useIntl } from '#/i18n/useIntl';
import type { DropdownOption } from '#/ui/kit/dropdownTypes';
import { SearchDropdown } from '#/ui/kit/SearchDropdown';
import { bundleThunks } from '../../bundleCommands';
import type { BundleContent } from '../../bundleItemCommands';
import { findItemRecord } from '../../findItemRecord';
import { productThunks } from '../../productCommands';

interface BundleItemPickerProps {
  /** What is chosen now. */
  readonly item?: BundleItem;
  /** That is still on its way. */
  readonly isLoading?: boolean;
  /** It takes another bundle, and otherwise a product. */
  readonly isBundle: boolean;
  readonly disabled: boolean;
  readonly onChoose: (content: BundleContent) => void;
}

type Options = readonly DropdownOption<number>[];

const TYPING_PAUSE = 300;

/** Finds a product or a bundle for a place in a bundle. A product stands for all its variants. */
export function BundleItemPicker({
  item,
  isLoading = false,
  isBundle,
  disabled,
  onChoose,
}: BundleItemPickerProps) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const chosen = useAppSelector((state) => item && findItemRecord(state, item));

  const choose = (id: number) => {
    if (id === chosen?.id) return;
    if (isBundle) return onChoose({ bundle: id });
    const family = dispatch(findFamily(id));
    // Another variant of what is there already.
    if (family && family === item?.product_family) return;
    onChoose({ product: id });
  };
  // A place whose record didn't come isn't free.
  const missing = isLoading ? '' : formatMessage({ id: 'ui.load.failed' });
  return (
    <SearchDropdown
      fluid
      aria-label={formatMessage({ id: isBundle ? 'label.bundle' : 'console.bundles.product' })}
      placeholder={item ? missing : formatMessage({ id: 'console.bundles.search_item' })}
      wait={TYPING_PAUSE}
      hasFirstOptions
      disabled={disabled}
      value={chosen?.id ?? null}
      chosenOptions={chosen && [{ value: chosen.id, text: chosen.name ?? '' }]}
      onSearch={(words) => dispatch(isBundle ? searchBundles(words) : searchProducts(words))}
      onChange={choose}
    />
  );
}

function findFamily(productId: number): Command<number | null | undefined> {
  return (_dispatch, getState) => selectEntity(getState(), 'products', productId)?.product_family;
}

function searchProducts(words: string): Command<Promise<Options>> {
  return async (dispatch) => {
    const found = await dispatch(productThunks.searchProductsBundle(words));
    return found
      .filter(({ status }) => status === PRODUCT_STATUSES.ACTIVE)
      .map(({ id, name = '' }) => ({ value: id, text: name }));
  };
}

function searchBundles(words: string): Command<Promise<Options>> {
  return async (dispatch) => {
    const found = await dispatch(bundleThunks.searchProductBundles(words));
    if (found === 'dropped') return [];
    return found.map(({ id, name = '' }) => ({ value: id, text: name }));
  };
}
