import type { ComponentProps, ReactNode } from 'react';
import { classNames } from './classNames';
import { useFieldWiring } from './fieldWiring';
import { joinRefs } from './joinRefs';

export interface CheckboxProps extends Omit<ComponentProps<'input'>, 'type' | 'size'> {
  /** Stands beside the box and switches it too. Without it give an `aria-label`, or a `Field` with a label. */
  readonly label?: ReactNode;
  /** Neither on nor off, for a box that stands for several. */
  readonly indeterminate?: boolean;
}

/** A box to tick: `<Checkbox label="Remote" checked={isRemote} onChange={(event) => setRemote(event.target.checked)} />`. */
export function Checkbox(props: CheckboxProps) {
  return <Choice {...props} kind="checkbox" />;
}

interface ChoiceProps extends CheckboxProps {
  readonly kind: 'checkbox' | 'toggle' | 'radio';
}

/** What `Checkbox`, `Toggle` and `Radio` have in common; use those. */
export function Choice({
  kind,
  label,
  indeterminate = false,
  className,
  style,
  ref,
  ...rest
}: ChoiceProps) {
  const hasLabel = label != null && label !== '';
  const wiring = useFieldWiring(rest);
  const showIndeterminate = (element: HTMLInputElement | null) => {
    if (element) element.indeterminate = indeterminate;
  };
  return (
    <label
      className={classNames(
        'ui',
        kind !== 'checkbox' && kind,
        rest.disabled && 'disabled',
        'checkbox',
        className,
      )}
      style={style}
    >
      <input
        {...rest}
        {...wiring}
        // With a label of its own it may be one of several boxes in a field.
        id={hasLabel ? rest.id : wiring.id}
        required={undefined}
        type={kind === 'radio' ? 'radio' : 'checkbox'}
        role={kind === 'toggle' ? 'switch' : undefined}
        ref={joinRefs(ref, showIndeterminate)}
      />
      {hasLabel && <span>{label}</span>}
    </label>
  );
}
