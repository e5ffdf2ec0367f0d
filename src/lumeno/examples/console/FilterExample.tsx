import { useRouter } from '#/core/routes/routerContext';
import { readQueryText, writeQueryText } from '#/core/urls/queryText';
import { AdvancedFilterTabs } from '../../admin/filter/AdvancedFilterTabs';
import { attributeFilterOptions } from '../../admin/filter/attributeFilterOptions';
import type { FilterParams } from '../../admin/filter/filterRecords';
import { filtersToQvrFilters } from '../../admin/filter/filtersToQvrFilters';
import { ConsolePage } from '../../admin/page/ConsolePage';
import { Section } from '../../Section';
import { useWords } from './words';

const ATTRIBUTES = attributeFilterOptions([
  { attribute: 'name', type: 'CharField' },
  { attribute: 'city', type: 'CharField', choices: ['Amsterdam', 'Berlin', 'Lisbon', 'London'] },
  { attribute: 'people', type: 'IntegerField' },
  { attribute: 'open_since', type: 'DateField' },
  { attribute: 'last_visit', type: 'DateTimeField' },
  { attribute: 'has_parking', type: 'NullBooleanField' },
  { attribute: 'eid', type: 'UUIDField' },
]);

/** The filter of the large lists, which keeps its conditions in the address, and what it asks the server for. */
export function FilterExample() {
  const words = useWords();
  const { history, location } = useRouter();
  const { searchValue, ...filters } = readQueryText(location.search);
  const apply = (params: FilterParams = {}) =>
    history.push({ pathname: location.pathname, search: `?${writeQueryText(params)}` });
  return (
    <ConsolePage title={words.filter}>
      <AdvancedFilterTabs
        attributesFilter={ATTRIBUTES}
        filterParams={location.search}
        minNumParams={1}
        searchItemName={words.searchLocations}
        searchTerm={String(searchValue ?? '')}
        onFilterChange={apply}
        onSearchChange={(text) => apply({ searchValue: text })}
      />
      <Section title={words.asksFor}>
        <output>{filtersToQvrFilters({ filters }).qvr_filters ?? searchValue}</output>
      </Section>
    </ConsolePage>
  );
}
