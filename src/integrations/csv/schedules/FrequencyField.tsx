import type { BoundFieldProps } from '#/ui/fields/fieldProps';
import { useIntl } from '#/i18n/useIntl';
import { Button } from '#/ui/kit/Button';
import { Fields } from '#/ui/kit/Fields';
import { ImportFrequencyRow } from './ImportFrequencyRow';
import { createFrequencyRow, type FrequencyRow } from './scheduleValues';

/** When a list is fetched. Several lines are several schedules for the same file. */
export function FrequencyField({ input }: Pick<BoundFieldProps, 'input'>) {
  const { formatMessage } = useIntl();
  const rows = input.value as readonly FrequencyRow[];
  return (
    <Fields label={formatMessage({ id: 'console.csv.frequency_title' })}>
      {rows.map((row, index) => (
        <ImportFrequencyRow
          key={row.key}
          row={row}
          onChange={(changed) => input.onChange(rows.with(index, changed))}
          onRemove={
            rows.length > 1
              ? () => input.onChange(rows.filter(({ key }) => key !== row.key))
              : undefined
          }
        />
      ))}
      <div>
        <Button
          basic
          size="small"
          icon="add"
          onClick={() => input.onChange([...rows, createFrequencyRow()])}
        >
          {formatMessage({ id: 'console.csv.add_frequency' })}
        </Button>
      </div>
    </Fields>
  );
}
