/*
 * Lists the variants of a product family in a dropdown and reports the picked one's product id. It
 * holds no state: the value is the family's current choice, or else the remembered one, so a row
 * that was unticked still shows its last variant.
 */
import { useIntl } from '#/i18n/useIntl';
import { withLabel } from '#/i18n/withLabel';
import { Dropdown } from '#/ui/kit/Dropdown';
import { listVariants } from '../listVariants';
import { findChosen } from './gearChoices';
import type { GearFamily } from './records';

interface VariantPickerProps {
  readonly item: GearFamily;
  readonly upward?: boolean;
  /** Chosen here before, and taken back since. */
  readonly remembered?: number;
  readonly onChoose: (productId: number) => void;
}

/** Picks one of the variants in which a product comes. */
export function VariantPicker({ item, upward, remembered, onChoose }: VariantPickerProps) {
  const { formatMessage } = useIntl();
  // The representative product stands for the whole family: its id keeps the dropdown's `id` the
  // same whichever variant is chosen.
  const { id, name = '' } = item.representativeEntity;
  return (
    <Dropdown
      fluid
      id={`select-my-gear-product-family-dropdown-${id}`}
      aria-label={withLabel(name, formatMessage({ id: 'label.options' }))}
      upward={upward}
      selectOnBlur={false}
      placeholder={formatMessage({ id: 'ui.gear.select_one' })}
      options={listVariants(item.items.map(({ entity }) => entity))}
      value={findChosen(item) ?? remembered}
      onChange={onChoose}
    />
  );
}
