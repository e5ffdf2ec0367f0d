import { startCase } from 'es-toolkit/string';
import { useIntl } from '#/i18n/useIntl';
import { HierarchySelect, type HierarchySelectProps } from './HierarchySelect';
import { LOCATION_TREE } from './hierarchyTrees';
import { translateTypeName } from './translateTypeName';

/**
 * Picks a place level by level: `<LocationSelect placeholder="Select a Location" onChange={setPlace} />`
 */
export function LocationSelect(props: HierarchySelectProps) {
  const intl = useIntl();
  return (
    <HierarchySelect
      {...props}
      tree={LOCATION_TREE}
      header={intl.formatMessage({ id: 'label.pick_a_location' })}
      formatNode={({ name, location_type_name: type }) =>
        type ? `${translateTypeName(intl, type) ?? startCase(type)}: ${name}` : name
      }
    />
  );
}
