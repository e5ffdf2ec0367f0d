/*
 * Draws a yes-or-no value as a checkbox, ticked for `true` alone, and gives back a boolean; a
 * hidden label still names it through `aria-label`.
 */
import { Checkbox } from '#/ui/kit/Checkbox';
import type { ControlProps } from './controlProps';

export function CheckboxControl({ entry, value, onChange, isCompact }: ControlProps) {
  const isLabelHidden = isCompact || entry.isLabeled === false;
  return (
    <Checkbox
      label={isLabelHidden ? undefined : entry.label}
      aria-label={isLabelHidden ? entry.label : undefined}
      checked={value === true}
      onChange={(event) => onChange(event.target.checked)}
    />
  );
}
