import { memo } from 'react';
import { Checkbox } from '#/ui/kit/Checkbox';
import { classNames } from '#/ui/kit/classNames';
import { Toggle } from '#/ui/kit/Toggle';
import { BoundField } from './BoundField';
import type { BoundFieldProps } from './fieldProps';
import { useBoundField } from './useBoundField';
import { useControlId } from './useControlId';

export interface CheckboxToggleFieldProps extends BoundFieldProps {
  /** A switch in place of a box. */
  readonly toggle?: boolean;
  /** Is on while the stored value is off. What is written isn't turned round: give the field a `normalize` that does. */
  readonly inversed?: boolean;
  /** Lines the box up with labelled controls beside it. */
  readonly alignLabel?: boolean;
  readonly hidden?: boolean;
  readonly className?: string;
}

/** Something that is on or off, in a form. */
export const CheckboxToggleField = memo(function CheckboxToggleField(
  props: CheckboxToggleFieldProps,
) {
  const { input, frame, change, rest } = useBoundField(props);
  const { label, toggle, inversed = false, alignLabel, hidden, className } = rest;
  const id = useControlId(input.name);
  const Box = toggle ? Toggle : Checkbox;
  return (
    <BoundField
      {...frame}
      hidden={hidden}
      className={classNames(alignLabel && 'aligned', className)}
    >
      <Box
        id={id}
        label={label}
        checked={Boolean(input.value) !== inversed}
        disabled={rest.disabled || rest.readOnly}
        onChange={(event) => change({ checked: event.target.checked }, event)}
      />
    </BoundField>
  );
});
