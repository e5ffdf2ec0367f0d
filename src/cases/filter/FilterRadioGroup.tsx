import { Fragment, useId, type ReactNode } from 'react';
import type { MessageId } from '#/i18n/messageIds';
import { useIntl } from '#/i18n/useIntl';
import { Fields } from '#/ui/kit/Fields';
import { Radio } from '#/ui/kit/Radio';
import styles from './filter.module.css';

export interface RadioOption<Value> {
  readonly value: Value;
  readonly text: MessageId;
  /** What can be chosen below it, there while it is ticked. */
  readonly more?: ReactNode;
}

interface FilterRadioGroupProps<Value> {
  /** Names the group, in sight unless its surroundings say the same. */
  readonly label: MessageId;
  readonly isLabelHidden?: boolean;
  readonly 'data-testid'?: string;
  readonly options: readonly RadioOption<Value>[];
  readonly value: Value;
  readonly onChange: (value: Value) => void;
}

/** One choice of a filter. */
export function FilterRadioGroup<Value extends string | number>({
  label,
  isLabelHidden = false,
  options,
  value,
  onChange,
  'data-testid': testId,
}: FilterRadioGroupProps<Value>) {
  const { formatMessage } = useIntl();
  const name = useId();
  const title = formatMessage({ id: label });
  return (
    <Fields
      data-testid={testId}
      label={isLabelHidden ? undefined : title}
      aria-label={isLabelHidden ? title : undefined}
    >
      {options.map((option) => (
        <Fragment key={option.value}>
          <Radio
            name={name}
            label={formatMessage({ id: option.text })}
            checked={option.value === value}
            onChange={() => onChange(option.value)}
          />
          {option.value === value && option.more && (
            <div className={styles.more}>{option.more}</div>
          )}
        </Fragment>
      ))}
    </Fields>
  );
}
