import { Fragment, useEffect, useRef } from 'react';
import { useIntl } from '#/i18n/useIntl';
import { Button } from '#/ui/kit/Button';
import { Dropdown } from '#/ui/kit/Dropdown';
import { Form } from '#/ui/kit/Form';
import styles from './AdvancedFilter.module.css';
import { FilterConditionRow } from './FilterConditionRow';
import {
  checkConditions,
  clearConditions,
  isBlank,
  normalizeConditions,
  removeCondition,
  type FilterForm,
} from './filterForm';
import { conditionsToFilterParams } from './filterParams';
import type { AttributeFilterOption, FilterMatch, FilterParams } from './filterRecords';
import { useFilterForm } from './useFilterForm';

export interface AdvancedFilterFormProps {
  /** What the list can be filtered by. */
  readonly attributesFilter?: readonly AttributeFilterOption[];
  /** Other filters that the page applies at the same time: while they differ, there is something to apply. */
  readonly externalFilters?: Readonly<Record<string, unknown>>;
  /** The query of the page's address. */
  readonly filterParams?: string;
  /** Gets the conditions to be applied, or nothing when there are none. */
  readonly onFilterChange?: (params?: FilterParams) => void;
}

const NOTHING = {};

export function AdvancedFilterForm({
  attributesFilter = [],
  externalFilters = NOTHING,
  filterParams = '',
  onFilterChange,
}: AdvancedFilterFormProps) {
  const { formatMessage } = useIntl();
  const { form, setForm, canApply } = useFilterForm({
    attributesFilter,
    externalFilters,
    filterParams,
  });
  const { queries, match } = form;
  const isEmpty = queries.length === 1 && queries.every(isBlank);
  const { rows, focusRow } = useRowFocus(form);

  const apply = (applied: FilterForm) => {
    const isNothing = applied.queries.length === 1 && applied.queries.every(isBlank);
    const checked = isNothing ? applied : checkConditions(applied);
    setForm({ ...checked, areFiltersCleared: false });
    if (isNothing) onFilterChange?.();
    else if (!checked.error) {
      const conditions = normalizeConditions(checked.queries);
      onFilterChange?.({ ...conditionsToFilterParams(conditions), match: checked.match });
    }
  };
  const handleRemove = (position: number) => {
    const next = removeCondition(form, position);
    focusRow(Math.max(position - 1, 0));
    if (queries.length === 1) apply(next);
    else setForm(next);
  };
  const matches: readonly { readonly value: FilterMatch; readonly text: string }[] = [
    { value: 'or', text: formatMessage({ id: 'console.filter.any' }) },
    { value: '&', text: formatMessage({ id: 'console.filter.all' }) },
  ];
  return (
    <Form
      onSubmit={() => {
        if (canApply) apply(form);
      }}
    >
      <div className={styles.match}>
        {formatMessage({ id: 'console.filter.match' })}
        <Dropdown
          inline
          aria-label={formatMessage({ id: 'console.filter.match' })}
          options={matches}
          value={match}
          onChange={(next) => setForm({ ...form, match: next })}
        />
        {formatMessage({ id: 'console.filter.of_conditions' })}
      </div>
      <div ref={rows}>
        {queries.map((condition, position) => (
          <Fragment key={condition.id}>
            {position > 0 && (
              <div className={styles.joint}>
                {formatMessage({ id: match === 'or' ? 'console.filter.or' : 'console.filter.and' })}
              </div>
            )}
            <FilterConditionRow
              condition={condition}
              position={position}
              attributes={attributesFilter}
              onChange={(change) => {
                const next = change(form);
                if (next.queries.length > queries.length) focusRow(position + 1);
                setForm(next);
              }}
              onRemove={() => handleRemove(position)}
            />
          </Fragment>
        ))}
      </div>
      <div className={styles.buttons}>
        <Button type="submit" primary disabled={!canApply}>
          {formatMessage({ id: 'console.filter.apply' })}
        </Button>
        <Button basic disabled={isEmpty} onClick={() => setForm(clearConditions(form))}>
          {formatMessage({ id: 'label.clear' })}
        </Button>
      </div>
    </Form>
  );
}

/** Whoever adds or removes a row goes on in the next one, by keyboard, too. */
function useRowFocus({ queries }: FilterForm) {
  const rows = useRef<HTMLDivElement>(null);
  const wanted = useRef<number>(undefined);
  useEffect(() => {
    if (wanted.current === undefined) return;
    const row = rows.current?.querySelectorAll('fieldset')[wanted.current];
    row?.querySelector<HTMLElement>('[role="combobox"]')?.focus();
    wanted.current = undefined;
  }, [queries]);
  return { rows, focusRow: (position: number) => void (wanted.current = position) };
}
