import { useIntl } from '#/i18n/useIntl';
import { LocationSelect } from '#/people/hierarchy/LocationSelect';
import { CASE_FILTER_VALUES } from '../caseFilterTables';
import { findOption } from './caseFilterSelections';
import type { FilterPartProps } from './filterPart';
import { FilterRadioGroup } from './FilterRadioGroup';

const { ALL, SPECIFIC_LOCATION } = CASE_FILTER_VALUES;

export function LocationFilter({ selections: { location }, onChange }: FilterPartProps) {
  const { formatMessage } = useIntl();
  const label = formatMessage({ id: 'label.select_locations' });
  const places = (
    <LocationSelect
      // Else a single place at the top would set the filter by itself.
      noRootPreselect
      fluid
      aria-label={label}
      placeholder={label}
      defaultSelectedNodeID={typeof location === 'object' ? location.id : undefined}
      onChange={(node) => onChange({ location: node ?? SPECIFIC_LOCATION })}
    />
  );
  return (
    <FilterRadioGroup<string>
      data-testid="location_picker"
      label="label.location"
      value={findOption(location, SPECIFIC_LOCATION)}
      onChange={(next) => onChange({ location: next })}
      options={[
        { value: ALL, text: 'label.all' },
        { value: SPECIFIC_LOCATION, text: 'label.specific_location', more: places },
      ]}
    />
  );
}
