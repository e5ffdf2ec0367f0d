import { dayjs } from '#/core/dates/dateLibrary';
import type { MessageId } from '#/i18n/messageIds';
import { useIntl } from '#/i18n/useIntl';
import { Dropdown } from '#/ui/kit/Dropdown';
import { Input } from '#/ui/kit/Input';
import { NumberInput } from '#/ui/kit/NumberInput';
import { isValueless } from './filterParams';
import type { FilterCondition } from './filterRecords';

interface FilterValueInputProps {
  readonly condition: FilterCondition;
  readonly onChange: (value: FilterCondition['value']) => void;
}

const SWITCH: Readonly<Record<string, MessageId>> = {
  true: 'console.filter.true',
  false: 'console.filter.false',
};
const SWITCH_OR_NOTHING = { ...SWITCH, isNull: 'console.filter.empty' } as const;

/** What a condition compares with. */
export function FilterValueInput({ condition, onChange }: FilterValueInputProps) {
  const { formatMessage } = useIntl();
  const { fieldType, operator, value, min, max, placeholder } = condition;
  const label = formatMessage({ id: 'console.common.value' });
  const text = typeof value === 'string' ? value : value.join(',');
  const bindInput = {
    'aria-label': label,
    placeholder: label,
    value: text,
    onChange: (event: { readonly target: { readonly value: string } }) =>
      onChange(event.target.value),
  };
  const bindDropdown = {
    'aria-label': label,
    placeholder: formatMessage({ id: 'console.filter.options' }),
  };
  if (fieldType === undefined) return null;
  if (isValueless(operator)) {
    return (
      <Input
        {...bindInput}
        disabled
        placeholder={formatMessage({ id: 'console.filter.no_value' })}
      />
    );
  }
  switch (fieldType) {
    case 'boolean':
    case 'nullBoolean':
      return (
        <Dropdown
          {...bindDropdown}
          options={Object.entries(fieldType === 'boolean' ? SWITCH : SWITCH_OR_NOTHING).map(
            ([choice, id]) => ({ value: choice, text: formatMessage({ id }) }),
          )}
          value={text}
          onChange={onChange}
        />
      );
    case 'options': {
      const options = condition.choicesOptions ?? [];
      return operator === 'in' || operator === 'notIn' ? (
        <Dropdown
          {...bindDropdown}
          multiple
          options={options}
          value={text ? [value].flat() : []}
          onChange={onChange}
        />
      ) : (
        <Dropdown {...bindDropdown} options={options} value={text} onChange={onChange} />
      );
    }
    case 'date':
      return (
        <Input
          {...bindInput}
          type="date"
          min={min}
          max={max ?? dayjs().endOf('day').utc().format('YYYY-MM-DD')}
          placeholder={placeholder ?? label}
        />
      );
    case 'datetime-local':
      return (
        <Input
          {...bindInput}
          type="datetime-local"
          min={min}
          max={max ?? dayjs().endOf('day').utc().format('YYYY-MM-DDTHH:mm')}
        />
      );
    case 'UUIDField':
      return <Input {...bindInput} placeholder={formatMessage({ id: 'console.filter.uuid' })} />;
    default: {
      const Control = fieldType === 'IntegerField' ? NumberInput : Input;
      return (
        <Control
          {...bindInput}
          placeholder={
            operator === 'contains' ? formatMessage({ id: 'console.filter.values' }) : label
          }
        />
      );
    }
  }
}
