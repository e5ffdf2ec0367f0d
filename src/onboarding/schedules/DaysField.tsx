import type { BoundFieldProps } from '#/ui/fields/fieldProps';
import { useBoundField } from '#/ui/fields/useBoundField';
import { Field } from '#/ui/kit/Field';
import { Input } from '#/ui/kit/Input';

/** A number of days, beside the box that says what for. Hand it to a `FormField`. */
export function DaysField(props: BoundFieldProps) {
  const { input, frame, change, rest } = useBoundField(props);
  return (
    <Field label={rest.label} isLabelHidden error={frame.error}>
      <Input
        inputMode="numeric"
        autoComplete="off"
        disabled={rest.disabled}
        value={typeof input.value === 'string' ? input.value : ''}
        onChange={(event) => change({ value: event.target.value })}
        onBlur={input.onBlur}
        onFocus={input.onFocus}
      />
    </Field>
  );
}
