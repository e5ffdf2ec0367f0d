import { useAppSelector } from '#/core/store/hooks';
import { useIntl } from '#/i18n/useIntl';
import { AdvancedFilterTabs } from '#/lumeno/admin/filter/AdvancedFilterTabs';
import type { AttributeFilterOption } from '#/lumeno/admin/filter/filterRecords';
import { PageTools } from '#/lumeno/admin/page/PageTools';
import { DateRangeFields } from '#/ui/calendar/DateRangeFields';
import { acceptDateValue } from '../dashboard/dashboardDateRange';
import {
  selectEarliestDashboardDate,
  selectIsLoadingDeploymentDate,
} from '../dashboard/dashboardSelectors';
import type { DrillDownView } from './drillDownAddress';

interface InteractionsTableFiltersProps {
  readonly view: DrillDownView;
  /** The query of the page's address. */
  readonly search: string;
  readonly attributes: readonly AttributeFilterOption[];
  readonly onChange: (changes: Partial<DrillDownView>) => void;
}

/** The days of the interactions, and a search or conditions for them. */
export function InteractionsTableFilters({
  view: { dates, keyword },
  search,
  attributes,
  onChange,
}: InteractionsTableFiltersProps) {
  const { formatMessage } = useIntl();
  const earliest = useAppSelector(selectEarliestDashboardDate);
  const isLoading = useAppSelector(selectIsLoadingDeploymentDate);
  const { start_date: startDate, end_date: endDate } = dates;
  return (
    <>
      <PageTools>
        <DateRangeFields
          layout="inline"
          value={{ start: startDate, end: endDate }}
          earliest={earliest}
          disabled={isLoading}
          // A date that can't be asked for goes again.
          takesBlockedText
          onChange={(side, value) => {
            const type = `${side}_date` as const;
            const accepted = acceptDateValue({
              value,
              type,
              startDate,
              endDate,
              deploymentDate: earliest,
            });
            if (accepted[type]) onChange({ dates: { ...dates, ...accepted } });
          }}
        />
      </PageTools>
      <AdvancedFilterTabs
        attributesFilter={attributes}
        externalFilters={{ endDate, startDate }}
        filterParams={search}
        minNumParams={5}
        searchItemName={formatMessage({ id: 'console.drill_down.search' })}
        searchTerm={keyword}
        onFilterChange={(conditions = {}) => onChange({ keyword: undefined, conditions })}
        onSearchChange={(text) => onChange({ keyword: text, conditions: {} })}
      />
    </>
  );
}
