/*
 * Builds the two facts, name and parent, that the view and the form of a place both show. A parent
 * that the place's own record doesn't name appears as "-".
 */
import type { ViewIntl } from '#/i18n/useIntl';
import type { Fact } from '#/lumeno/admin/page/FactList';
import type { AdminLocation } from '../adminLocationsState';
import { getLocationParentName } from '../getLocationParentName';

/** What nobody changes here. */
export function listLocationFacts(
  { formatMessage }: ViewIntl,
  location: AdminLocation,
): readonly Fact[] {
  return [
    { label: formatMessage({ id: 'label.location_name' }), value: location.name },
    {
      label: formatMessage({ id: 'label.parent_location' }),
      value: getLocationParentName(location),
    },
  ];
}
