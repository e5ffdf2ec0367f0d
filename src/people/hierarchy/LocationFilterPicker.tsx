import { useIntl } from '#/i18n/useIntl';
import type { FilterPickerProps } from '#/ui/filter/filterRecords';
import { Label } from '#/ui/kit/Label';
import { PickedLabels } from '#/ui/lists/PickedLabels';
import { formatLocation } from './formatLocation';
import { LOCATION_TREE } from './hierarchyTrees';
import { LocationSelect } from './LocationSelect';
import { useHierarchyPath } from './useHierarchyPath';

/** Several places for a filter: `{ value: 'some', text: 'label.specific_location', type: 'location', picker: LocationFilterPicker }`. */
export function LocationFilterPicker({ ids, onChange, label, disabled }: FilterPickerProps) {
  return (
    <>
      <PickedLabels>
        {ids.map((id) => (
          <PickedLocation
            key={id}
            id={id}
            onRemove={disabled ? undefined : () => onChange(ids.filter((other) => other !== id))}
          />
        ))}
      </PickedLabels>
      <LocationSelect
        clearAfterSelection
        noRootPreselect
        selectOptionRequired
        placeholder={label}
        aria-label={label}
        disabled={disabled}
        fluid
        onChange={(node) => {
          if (node && !ids.includes(node.id)) onChange([...ids, node.id]);
        }}
      />
    </>
  );
}

interface PickedLocationProps {
  readonly id: number;
  readonly onRemove: (() => void) | undefined;
}

function PickedLocation({ id, onRemove }: PickedLocationProps) {
  const intl = useIntl();
  const node = useHierarchyPath(LOCATION_TREE, id).path.at(-1);
  return <Label onRemove={onRemove}>{node ? formatLocation(intl, node) : ''}</Label>;
}
