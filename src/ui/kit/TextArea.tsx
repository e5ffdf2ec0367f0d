import { useImperativeHandle, useRef, type ComponentProps } from 'react';
import { classNames } from './classNames';
import { useFieldWiring } from './fieldWiring';
import { useTextHeight } from './useTextHeight';

export interface TextAreaProps extends ComponentProps<'textarea'> {
  /** Grows with its text, from `rows` lines up to half the window. */
  readonly growing?: boolean;
}

/** Several lines of text: `<TextArea rows={3} value={note} onChange={handleChange} />`. All properties go to the `textarea` element. */
export function TextArea({ ref, growing, className, rows = 3, ...rest }: TextAreaProps) {
  const wiring = useFieldWiring(rest);
  const box = useRef<HTMLTextAreaElement>(null);
  useImperativeHandle(ref, () => box.current as HTMLTextAreaElement, []);
  useTextHeight(box, growing);
  return (
    <textarea
      {...rest}
      {...wiring}
      ref={box}
      required={undefined}
      rows={rows}
      className={classNames('ui', growing && 'growing', 'textarea', className)}
    />
  );
}
