import type { ReactNode } from 'react';
import { Label } from '#/ui/kit/Label';

interface FieldErrorProps {
  readonly error: ReactNode;
  readonly inputName: string;
  /** Where the field is that it speaks of. */
  readonly pointing?: 'above' | 'below' | 'left' | 'right';
  readonly inline?: boolean;
}

/** What is wrong with a field, beside it. */
export function FieldError({ error, inputName, pointing, inline = false }: FieldErrorProps) {
  return (
    <Label
      basic
      tone="negative"
      pointing={inline ? 'left' : pointing}
      data-test-id={`${inputName}_error`}
    >
      {error}
    </Label>
  );
}
