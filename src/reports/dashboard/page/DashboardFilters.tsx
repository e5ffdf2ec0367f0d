import { useAppSelector } from '#/core/store/hooks';
import { useIntl } from '#/i18n/useIntl';
import { FiltersPopup } from '#/lumeno/admin/page/FiltersPopup';
import { Checkbox } from '#/ui/kit/Checkbox';
import { Dropdown } from '#/ui/kit/Dropdown';
import { Field } from '#/ui/kit/Field';
import { type ReportOption, translateOptions } from '../../translateOptions';
import { selectDashboardCountryCodes, selectIsLoadingLocations } from '../dashboardSelectors';
import {
  DEFLECTED_OPTIONS,
  HELPFUL_FEEDBACK_OPTIONS,
  toCountryOptions,
  toEmployeeDepartmentOptions,
  toServiceDepartmentOptions,
} from '../filterOptions';
import { APPLICATION_TYPES } from '../interactionFields';
import type { InteractionFilterValues } from '../interactionFilters';
import { chooseFilterValues } from './chooseFilterValues';

interface DashboardFiltersProps {
  readonly values: InteractionFilterValues;
  readonly onChange: (change: Partial<InteractionFilterValues>) => void;
}

const MANY_OPTIONS = 10;

/** Which interactions are counted. */
export function DashboardFilters({ values, onChange }: DashboardFiltersProps) {
  const intl = useIntl();
  const { formatMessage } = intl;
  const { serviceDepartment: desk } = useAppSelector((state) => state.caseMgmt);
  const { departments, loadStates } = useAppSelector((state) => state.announcement);
  const countries = useAppSelector(selectDashboardCountryCodes);
  const areCountriesLoading = useAppSelector(selectIsLoadingLocations);

  const drawChoice = (
    field: string,
    label: string,
    options: readonly ReportOption[],
    isLoading = false,
  ) => {
    const chosen = [values[field] ?? []].flat();
    return (
      <Field label={label}>
        <Dropdown
          multiple
          fluid
          options={options}
          value={chosen}
          loading={isLoading}
          disabled={isLoading}
          search={options.length > MANY_OPTIONS}
          onChange={(next) => onChange({ [field]: chooseFilterValues(chosen, next) })}
        />
      </Field>
    );
  };

  const { CHITCHAT } = APPLICATION_TYPES;
  return (
    <FiltersPopup label={formatMessage({ id: 'console.interactions.filters' })}>
      {drawChoice(
        'qvr_service_department',
        formatMessage({ id: 'console.common.service_department' }),
        toServiceDepartmentOptions(desk.list, intl),
        desk.isLoading,
      )}
      {drawChoice(
        'user_department',
        formatMessage({ id: 'console.interactions.employee_department' }),
        toEmployeeDepartmentOptions(departments, intl),
        loadStates.departments.loading,
      )}
      {drawChoice(
        'iso_country_code',
        formatMessage({ id: 'console.interactions.country' }),
        toCountryOptions(countries, intl),
        areCountriesLoading,
      )}
      {drawChoice(
        'helpful_feedback',
        formatMessage({ id: 'console.interactions.show_feedback' }),
        translateOptions(HELPFUL_FEEDBACK_OPTIONS, intl),
      )}
      <Field label={formatMessage({ id: 'console.interactions.deflected' })}>
        <Dropdown
          fluid
          options={translateOptions(DEFLECTED_OPTIONS, intl)}
          value={String(values.deflected)}
          onChange={(deflected) => onChange({ deflected })}
        />
      </Field>
      <Checkbox
        label={formatMessage({ id: 'console.interactions.show_chit_chat' })}
        checked={values.actual_matched_application_type === CHITCHAT}
        onChange={({ target: { checked } }) =>
          onChange({ actual_matched_application_type: checked ? CHITCHAT : null })
        }
      />
    </FiltersPopup>
  );
}
