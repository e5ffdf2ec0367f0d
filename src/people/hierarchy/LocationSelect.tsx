import { useIntl } from '#/i18n/useIntl';
import { formatLocation } from './formatLocation';
import { HierarchySelect, type HierarchySelectProps } from './HierarchySelect';
import { LOCATION_TREE } from './hierarchyTrees';

/** Picks a place level by level: `<LocationSelect placeholder="Select a Location" onChange={setPlace} />` */
export function LocationSelect(props: HierarchySelectProps) {
  const intl = useIntl();
  return (
    <HierarchySelect
      {...props}
      tree={LOCATION_TREE}
      header={intl.formatMessage({ id: 'label.pick_a_location' })}
      formatNode={(node) => formatLocation(intl, node)}
    />
  );
}
