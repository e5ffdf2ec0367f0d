import {
  memo,
  useEffect,
  useRef,
  type ChangeEvent,
  type MouseEventHandler,
  type ReactNode,
} from 'react';
import { classNames } from '#/ui/kit/classNames';
import { TextArea } from '#/ui/kit/TextArea';
import { BoundField } from './BoundField';
import type { BoundFieldProps } from './fieldProps';
import { findFieldError } from './findFieldError';
import { useDefaultValueWarning } from './useDefaultValueWarning';

export interface TextAreaFieldProps extends Omit<BoundFieldProps, 'label'> {
  /** Markdown comes drawn by its owner. */
  readonly label?: ReactNode;
  readonly hideLabel?: boolean;
  readonly rows?: number;
  readonly placeholder?: string;
  /** Counts the characters against this number. It limits nothing. */
  readonly charLimit?: number;
  /** Takes the focus once, when it first appears. */
  readonly forceFocus?: boolean;
  readonly className?: string;
  readonly onClick?: MouseEventHandler<HTMLTextAreaElement>;
}

/** Several lines of text in a form. */
export const TextAreaField = memo(function TextAreaField({
  input,
  meta,
  label,
  hideLabel,
  charLimit = 0,
  forceFocus,
  required,
  inline,
  formError,
  showErrorsWithoutSubmitting,
  synchroError,
  removeErrorHandler,
  onChange,
  defaultValue,
  ...rest
}: TextAreaFieldProps) {
  useDefaultValueWarning(defaultValue);
  const control = useRef<HTMLTextAreaElement>(null);
  const wantsFocus = useRef(forceFocus);
  useEffect(() => {
    if (wantsFocus.current) control.current?.focus();
  }, []);

  const text = typeof input.value === 'string' ? input.value : '';
  const hasCounter = charLimit > 0 && !rest.readOnly;
  const handleChange = (event: ChangeEvent<HTMLTextAreaElement>) => {
    removeErrorHandler?.();
    if (onChange) onChange(event, { name: input.name, value: event.target.value });
    else input.onChange(event);
  };
  return (
    <BoundField
      name={input.name}
      label={hideLabel ? undefined : label}
      error={findFieldError({ formError, meta, showErrorsWithoutSubmitting, synchroError })}
      required={required}
      inline={inline}
      className={classNames(rest.readOnly && 'transparent')}
    >
      <TextArea
        {...rest}
        ref={control}
        name={input.name}
        aria-label={hideLabel && typeof label === 'string' ? label : undefined}
        value={text}
        style={hasCounter ? { paddingBottom: 30 } : undefined}
        onChange={handleChange}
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
