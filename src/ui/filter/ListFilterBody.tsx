/*
 * Lays out the filters of each section as a `FilterGroup`, either under tabs or one below the
 * other, with an optional reset button above. It holds no state: values come down from
 * `ListFilter`, and changes go back up to it.
 */
import { Button } from '#/ui/kit/Button';
import { Slider } from '#/ui/movement/Slider';
import { FilterGroup } from './FilterGroup';
import type {
  FilterControlData,
  ListFilterDefinition,
  ListFilterSection,
  SectionValues,
} from './filterRecords';
import type { FilterChange } from './ListFilter';
import styles from './ListFilterBody.module.css';

interface ListFilterBodyProps {
  readonly sections: readonly ListFilterSection[];
  readonly hasTabs: boolean;
  /**
   * Looked up by section title, then by filter key, so titles must differ between sections and
   * keys within one.
   */
  readonly values: SectionValues;
  readonly isLoading: boolean;
  readonly resetText: string | undefined;
  readonly onReset: (() => void) | undefined;
  /**
   * The section and filter are added to what a group reports, since `ListFilter` needs both to
   * store the change.
   */
  readonly onChange: (
    section: ListFilterSection,
    filter: ListFilterDefinition,
    change: FilterChange,
    event: unknown,
    data: FilterControlData,
  ) => void;
}

/** What an open `ListFilter` holds. */
export function ListFilterBody(props: ListFilterBodyProps) {
  const { sections, hasTabs, values, isLoading, resetText, onReset, onChange } = props;
  // One element per section, in the order of the tabs that `Slider` gets.
  const groups = sections.map((section) => (
    <div key={section.title} className={styles.section}>
      {section.filters.map((filter) => (
        <FilterGroup
          key={filter.key}
          filter={filter}
          values={values[section.title]?.[filter.key] ?? []}
          isLoading={isLoading}
          onChange={(change, event, data) => onChange(section, filter, change, event, data)}
        />
      ))}
    </div>
  ));
  return (
    <>
      {resetText && (
        <Button basic size="small" onClick={onReset}>
          {resetText}
        </Button>
      )}
      {hasTabs ? (
        <Slider tabs={sections} carouselSwipe={false}>
          {groups}
        </Slider>
      ) : (
        groups
      )}
    </>
  );
}
