/*
 * Draws an entry's options as one group of radio buttons and checks the one whose label equals the
 * value.
 */
import { useId } from 'react';
import { Fields } from '#/ui/kit/Fields';
import { Radio } from '#/ui/kit/Radio';
import type { ControlProps } from './controlProps';

/** Gives the chosen option's label. */
export function RadioControl({ entry, value, onChange, isCompact }: ControlProps) {
  // Browsers let radios of one name exclude each other, so two records in a table need different
  // names to keep separate choices.
  const name = useId();
  const isLabelHidden = isCompact || entry.isLabeled === false;
  return (
    <Fields
      layout="inline"
      label={isLabelHidden ? undefined : entry.label}
      aria-label={isLabelHidden ? entry.label : undefined}
    >
      {entry.options?.map(({ label }) => (
        <Radio
          key={label}
          name={name}
          label={label}
          checked={value === label}
          onChange={() => onChange(label)}
        />
      ))}
    </Fields>
  );
}
