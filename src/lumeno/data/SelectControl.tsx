import { useFieldWiring } from '#/ui/kit/fieldWiring';
import type { DataOption } from '../records';
import type { ControlProps } from './controlProps';
import { toText } from './toText';

/** The platform's own list, which phones open in their way. It gives the option's value as a text. */
export function SelectControl({ entry, value, onChange, isCompact }: ControlProps) {
  const wiring = useFieldWiring({});
  const options = entry.options ?? [];
  const isKnown = options.some((option) => toText(option.value) === value);
  // A stored value that is no option leads the list, or the control would claim that it is the first option.
  const shown: readonly DataOption[] = isKnown ? options : [{ value: String(value) }, ...options];
  return (
    <select
      {...wiring}
      className="ui dropdown"
      aria-label={isCompact ? entry.label : undefined}
      value={String(value)}
      onChange={(event) => onChange(event.target.value)}
    >
      {shown.map((option) => (
        <option key={toText(option.key ?? option.value)} value={toText(option.value)}>
          {option.text ?? option.label ?? option.value}
        </option>
      ))}
    </select>
  );
}
