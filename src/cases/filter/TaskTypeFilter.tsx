import { useIntl } from '#/i18n/useIntl';
import { Dropdown } from '#/ui/kit/Dropdown';
import { CASE_FILTER_VALUES } from '../caseFilterTables';
import { highLevelTaskTypeOptions } from '../taskTypeOptions';
import { findOption } from './caseFilterSelections';
import type { FilterPartProps } from './filterPart';
import { FilterRadioGroup } from './FilterRadioGroup';

const { ALL, SPECIFIC_TYPE } = CASE_FILTER_VALUES;

export function TaskTypeFilter({ selections: { taskType }, onChange }: FilterPartProps) {
  const { formatMessage } = useIntl();
  const options = highLevelTaskTypeOptions(formatMessage).toSorted((left, right) =>
    left.text.localeCompare(right.text),
  );
  const label = formatMessage({ id: 'label.select_types' });
  const types = (
    <Dropdown<string>
      multiple
      fluid
      data-testid="tasktype_dropdown"
      aria-label={label}
      placeholder={label}
      options={options}
      value={typeof taskType === 'string' ? [] : taskType}
      // Nothing chosen yet lets all of them through.
      onChange={(next) => onChange({ taskType: next.length > 0 ? next : SPECIFIC_TYPE })}
    />
  );
  return (
    <FilterRadioGroup<string>
      label="label.type"
      value={findOption(taskType, SPECIFIC_TYPE)}
      onChange={(next) => onChange({ taskType: next })}
      options={[
        { value: ALL, text: 'label.all' },
        { value: SPECIFIC_TYPE, text: 'label.specific_types', more: types },
      ]}
    />
  );
}
