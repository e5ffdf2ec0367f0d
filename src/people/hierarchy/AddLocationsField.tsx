import { useIntl } from '#/i18n/useIntl';
import { AddNodesField, type AddNodesFieldProps } from './AddNodesField';
import { LOCATION_TREE } from './hierarchyTrees';
import { LocationSelect } from './LocationSelect';

/** Several places, each added by itself: `<AddLocationsField nodes={places} onChange={setPlaces} />` */
export function AddLocationsField(props: AddNodesFieldProps) {
  const { formatMessage } = useIntl();
  return (
    <AddNodesField
      {...props}
      tree={LOCATION_TREE}
      picker={LocationSelect}
      label={formatMessage({ id: 'ui.audience.locations' })}
      addText={formatMessage({ id: 'ui.audience.add_location' })}
    />
  );
}
