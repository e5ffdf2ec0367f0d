import { useState, type ReactNode } from 'react';
import { useIntl } from '#/i18n/useIntl';
import { lateModule } from '#/ui/kit/lateModule';
import { FilterFrame } from './FilterFrame';
import type {
  FilterControlData,
  FilterValue,
  FilterValues,
  ListFilterDefinition,
  ListFilterSection,
  SectionValues,
} from './filterRecords';
import { changeFilterValue, readFilterValues } from './filterValues';

interface SharedProps {
  /** What the trigger reads. */
  readonly label?: ReactNode;
  /** A button beside the trigger, there while the filter is closed. */
  readonly actionTrigger?: ReactNode;
  /** How many entries fit, and their name. */
  readonly filteredCount?: number;
  readonly filteredCountLabel?: string;
  readonly isLoading?: boolean;
  /** Open at first. */
  readonly open?: boolean;
  /** Each change of `open` opens or closes the filter, for owners who close it after a choice. */
  readonly closeOnSelection?: boolean;
  /** Shows a button with this text that calls `resetFunc`. */
  readonly resetText?: string;
  readonly resetFunc?: () => void;
}

interface PlainProps {
  readonly filters: readonly ListFilterDefinition[];
  readonly sections?: undefined;
  readonly onFilterChange?: (values: FilterValues) => void;
}

interface SectionedProps {
  /** Filters under tabs. */
  readonly sections: readonly ListFilterSection[];
  readonly filters?: undefined;
  readonly onFilterChange?: (values: SectionValues) => void;
}

export type ListFilterProps = SharedProps & (PlainProps | SectionedProps);

export type FilterChange = Partial<FilterValue> & Pick<FilterValue, 'value'>;

const useLateBody = lateModule(() => import('./ListFilterBody'));
const ONLY_SECTION = 'label.filters';

/**
 * The filter above a list. It reports all of its choices after each change, and follows every new set of definitions:
 *
 * `<ListFilter label="Filter" sections={homeFilter} onFilterChange={updateHomeFilter} />`
 */
export function ListFilter(props: ListFilterProps) {
  const intl = useIntl();
  const { open = false, closeOnSelection = false } = props;
  const definitions = props.sections ?? props.filters;
  const sections = props.sections ?? [{ title: ONLY_SECTION, filters: props.filters }];
  const [isOpen, setOpen] = useState(open);
  const [seen, setSeen] = useState({ definitions, open });
  const [values, setValues] = useState(() => readFilterValues(sections));
  const body = useLateBody(isOpen);

  if (seen.definitions !== definitions || seen.open !== open) {
    setSeen({ definitions, open });
    if (seen.definitions !== definitions) setValues(readFilterValues(sections));
    if (seen.open !== open && closeOnSelection) setOpen(!isOpen);
  }

  const handleChange = (
    section: ListFilterSection,
    filter: ListFilterDefinition,
    change: FilterChange,
    event: unknown,
    data: FilterControlData,
  ) => {
    filter.onChange?.(event, data);
    const old = values[section.title] ?? {};
    const options = changeFilterValue(filter, old[filter.key] ?? [], change);
    const next = { ...values, [section.title]: { ...old, [filter.key]: options } };
    setValues(next);
    if (props.sections) props.onFilterChange?.(next);
    else props.onFilterChange?.(next[ONLY_SECTION] ?? {});
  };
  return (
    <FilterFrame
      label={props.label ?? intl.formatMessage({ id: 'label.filters' })}
      action={props.actionTrigger}
      filteredCount={props.filteredCount}
      filteredCountLabel={props.filteredCountLabel}
      isOpen={isOpen}
      onOpenChange={setOpen}
    >
      {body && (
        <body.ListFilterBody
          sections={sections}
          hasTabs={props.sections !== undefined}
          values={values}
          isLoading={props.isLoading ?? false}
          resetText={props.resetText}
          onReset={props.resetFunc}
          onChange={handleChange}
        />
      )}
    </FilterFrame>
  );
}
