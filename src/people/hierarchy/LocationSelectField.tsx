import { HierarchySelectField, type HierarchySelectFieldProps } from './HierarchySelectField';
import { LocationSelect } from './LocationSelect';
import type { HierarchyTreeNode } from './records';

interface LocationSelectFieldProps extends HierarchySelectFieldProps {
  /** What the form stores; otherwise the id. */
  readonly mapLocationToValue?: (location: HierarchyTreeNode) => unknown;
  readonly onSelectLocation?: (location: HierarchyTreeNode | null, value: unknown) => void;
}

/** A place in a form: `<FormField name="location" component={LocationSelectField} label="Office" noRootPreselect />` */
export function LocationSelectField({
  mapLocationToValue,
  onSelectLocation,
  ...rest
}: LocationSelectFieldProps) {
  return (
    <HierarchySelectField
      {...rest}
      picker={LocationSelect}
      mapToValue={mapLocationToValue}
      onSelect={onSelectLocation}
    />
  );
}
