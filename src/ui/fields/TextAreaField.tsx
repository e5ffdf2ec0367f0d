import { memo, useEffect, useRef, type MouseEventHandler, type ReactNode } from 'react';
import { classNames } from '#/ui/kit/classNames';
import { TextArea } from '#/ui/kit/TextArea';
import { BoundField } from './BoundField';
import type { BoundFieldProps } from './fieldProps';
import { useBoundField } from './useBoundField';

export interface TextAreaFieldProps extends Omit<BoundFieldProps, 'label'> {
  /** Markdown comes drawn by its owner. */
  readonly label?: ReactNode;
  readonly hideLabel?: boolean;
  readonly rows?: number;
  /** Grows with its text. */
  readonly growing?: boolean;
  readonly placeholder?: string;
  /** Counts the characters against this number. It limits nothing. */
  readonly charLimit?: number;
  /** Takes the focus once, when it first appears. */
  readonly forceFocus?: boolean;
  readonly className?: string;
  readonly onClick?: MouseEventHandler<HTMLTextAreaElement>;
}

/** Several lines of text in a form. */
export const TextAreaField = memo(function TextAreaField(props: TextAreaFieldProps) {
  const { input, frame, change, rest } = useBoundField(props);
  const { label, hideLabel, charLimit = 0, forceFocus, ...control } = rest;
  const element = useRef<HTMLTextAreaElement>(null);
  const wantsFocus = useRef(forceFocus);
  useEffect(() => {
    if (wantsFocus.current) element.current?.focus();
  }, []);

  const text = typeof input.value === 'string' ? input.value : '';
  const hasCounter = charLimit > 0 && !control.readOnly;
  return (
    <BoundField
      {...frame}
      label={hideLabel ? undefined : label}
      className={classNames(control.readOnly && 'transparent')}
    >
      <TextArea
        {...control}
        ref={element}
        name={input.name}
        aria-label={hideLabel && typeof label === 'string' ? label : undefined}
        value={text}
        style={hasCounter ? { paddingBottom: 30 } : undefined}
        onChange={(event) => change({ value: event.target.value }, event)}
        onFocus={input.onFocus}
        onBlur={input.onBlur}
      />
      {hasCounter && (
        <div className="text-right char-counter padding-right">
          {text.length}/{charLimit}
        </div>
      )}
    </BoundField>
  );
});
