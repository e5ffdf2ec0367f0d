/*
 * Edits longer text, JSON included; in a table it asks for one row and is named by its label.
 */
import { TextArea } from '#/ui/kit/TextArea';
import type { ControlProps } from './controlProps';

export function TextAreaControl({ entry, value, onChange, isCompact }: ControlProps) {
  return (
    <TextArea
      growing
      rows={isCompact ? 1 : 3}
      aria-label={isCompact ? entry.label : undefined}
      value={String(value)}
      onChange={(event) => onChange(event.target.value)}
    />
  );
}
