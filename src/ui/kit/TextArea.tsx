import type { ComponentProps } from 'react';
import { classNames } from './classNames';
import { useFieldWiring } from './fieldWiring';

export interface TextAreaProps extends ComponentProps<'textarea'> {
  /** Grows with its text, from `rows` lines up to half the window. */
  readonly growing?: boolean;
}

/** Several lines of text: `<TextArea rows={3} value={note} onChange={handleChange} />`. All properties go to the `textarea` element. */
export function TextArea({ growing, className, rows = 3, ...rest }: TextAreaProps) {
  const wiring = useFieldWiring(rest);
  return (
    <textarea
      {...rest}
      {...wiring}
      required={undefined}
      rows={rows}
      className={classNames('ui', growing && 'growing', 'textarea', className)}
    />
  );
}
