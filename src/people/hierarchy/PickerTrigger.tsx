import type { ComponentProps } from 'react';
import { classNames } from '#/ui/kit/classNames';
import { useFieldWiring } from '#/ui/kit/fieldWiring';
import { Icon } from '#/ui/kit/Icon';
import styles from './PickerTrigger.module.css';

interface PickerTriggerProps extends ComponentProps<'button'> {
  /** What is chosen. */
  readonly text: string;
  readonly placeholder?: string;
  readonly loading?: boolean;
  readonly fluid?: boolean;
}

/** A plain button would be called by its label alone, and what is chosen would go unheard. */
const ROLE = { role: 'combobox', 'aria-expanded': false } as const;

/** Looks like a drop-down, and opens a dialog. Inside a `Field` it takes its label. */
export function PickerTrigger({
  text,
  placeholder,
  loading,
  fluid,
  className,
  ...rest
}: PickerTriggerProps) {
  const wiring = useFieldWiring(rest);
  return (
    <button
      type="button"
      {...ROLE}
      {...rest}
      {...wiring}
      className={classNames(
        'ui',
        fluid && 'fluid',
        'selection',
        rest.disabled && 'disabled',
        loading && 'loading',
        'dropdown',
        styles.trigger,
        className,
      )}
    >
      <span className={classNames(styles.text, text === '' && 'placeholder')}>
        {text || placeholder}
      </span>
      <Icon name="chevron down" className="arrow" />
    </button>
  );
}
