import { useEffect, type ReactNode } from 'react';
import { useStoreField } from '#/core/forms/useStoreField';
import { FieldError } from '#/ui/fields/FieldError';
import { classNames } from '#/ui/kit/classNames';
import { Fields } from '#/ui/kit/Fields';
import { Radio } from '#/ui/kit/Radio';
import { BlockFrame } from '../BlockFrame';
import { useBlock } from '../BlockContext';
import { useBlockError } from '../useBlockError';
import styles from './inputs.module.css';

interface RadioOption {
  readonly key: string;
  /** Marked by the task's author, for as long as nothing is chosen. */
  readonly checked: boolean;
  readonly label: ReactNode;
}

interface RadioChoiceProps {
  readonly id: string;
  readonly label?: string;
  readonly options: readonly RadioOption[];
  readonly required: boolean;
  readonly look?: 'plain' | 'tiles' | 'centered';
  /** What the author has marked is an answer already. Otherwise it becomes one with a press. */
  readonly storesMarked?: boolean;
}

/** One answer out of a few. */
export function RadioChoice({
  id,
  label,
  options,
  required,
  look = 'plain',
  storesMarked = false,
}: RadioChoiceProps) {
  const error = useBlockError();
  const { value, onChange } = useStoreField(id).input;
  const chosen = options.find(({ key }) => key === String(value));
  const marked = options.findLast(({ checked }) => checked);
  const first = storesMarked && !chosen ? marked?.key : undefined;
  useEffect(() => {
    if (first !== undefined) onChange(toAnswer(first));
  }, [first, onChange]);

  const isDisabled = useDisabledOptions();
  return (
    <BlockFrame>
      <Fields label={label} required={required} className={styles[look]}>
        {options.map((option, place) => {
          const choose = () => onChange(toAnswer(option.key));
          return (
            <Radio
              key={`${option.key}-${place}`}
              name={id}
              label={option.label}
              checked={option === (chosen ?? marked)}
              disabled={isDisabled(place)}
              aria-invalid={error ? true : undefined}
              className={classNames(look !== 'plain' && styles.tile)}
              onChange={choose}
              // What is only marked can be chosen, too.
              onClick={chosen ? undefined : choose}
            />
          );
        })}
        {error && <FieldError error={error} inputName={id} pointing="above" />}
      </Fields>
    </BlockFrame>
  );
}

/** Yes and no are kept as truths, all else as it is called. */
function toAnswer(key: string): string | boolean {
  return key === 'true' || key === 'false' ? key === 'true' : key;
}

/** Authors can't set it where they build the task, but tasks that come from elsewhere have it. */
function useDisabledOptions() {
  const { options } = useBlock();
  return (place: number) =>
    Array.isArray(options) &&
    (options[place] as { readonly disabled?: unknown } | undefined)?.disabled === true;
}
