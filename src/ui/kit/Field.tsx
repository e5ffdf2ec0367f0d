import { useId, useMemo, type ComponentProps, type ReactNode } from 'react';
import { classNames } from './classNames';
import { FieldContext } from './fieldWiring';
import { Label } from './Label';

export interface FieldProps extends ComponentProps<'div'> {
  readonly label?: ReactNode;
  /** A quiet line under the control that helps to fill it in. */
  readonly hint?: ReactNode;
  /** What is wrong; also marks the control. */
  readonly error?: ReactNode;
  /** Marks the label and the control. The browser's own check stays off: forms say what is missing. */
  readonly required?: boolean;
  /** Puts the label beside the control. */
  readonly inline?: boolean;
  /** Keeps the label for screen readers alone. */
  readonly isLabelHidden?: boolean;
  /** The control's id, where something outside has to know it; otherwise made here. */
  readonly controlId?: string;
}

/**
 * One labelled control. Input, TextArea, Dropdown and their like inside it find their label, hint and error by themselves:
 *
 * `<Field label="Name" error={error}><Input value={name} onChange={handleChange} /></Field>`
 */
export function Field({
  label,
  hint,
  error,
  required = false,
  inline,
  isLabelHidden,
  controlId: ownId,
  className,
  children,
  ...rest
}: FieldProps) {
  const madeId = useId();
  const controlId = ownId ?? madeId;
  const hasHint = hint != null && hint !== '';
  const hasError = error != null && error !== '' && error !== false;
  const wiring = useMemo(
    () => ({
      controlId,
      noteIds: classNames(hasError && `${madeId}-error`, hasHint && `${madeId}-hint`) || undefined,
      isInvalid: hasError,
      isRequired: required,
    }),
    [controlId, madeId, hasError, hasHint, required],
  );

  return (
    <FieldContext value={wiring}>
      <div
        {...rest}
        className={classNames(
          inline && 'inline',
          required && 'required',
          hasError && 'error',
          'field',
          className,
        )}
      >
        {label != null && label !== '' && (
          <label htmlFor={controlId} className={isLabelHidden ? 'only-heard' : undefined}>
            {label}
          </label>
        )}
        {children}
        {hasError && (
          <div className="problem" id={`${madeId}-error`} role="alert">
            {typeof error === 'string' ? (
              <Label basic tone="negative" pointing="above">
                {error}
              </Label>
            ) : (
              error
            )}
          </div>
        )}
        {hasHint && (
          <div className="hint" id={`${madeId}-hint`}>
            {hint}
          </div>
        )}
      </div>
    </FieldContext>
  );
}
