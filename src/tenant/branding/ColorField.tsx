/*
 * Offers two inputs for one colour, a text box and the browser's colour picker, which both report
 * through the same onChange. The caller holds the text, even half typed; all that is kept here is
 * whether the text box has been left.
 */
import { useState } from 'react';
import { colord } from 'colord';
import { useIntl } from '#/i18n/useIntl';
import type { MessageId } from '#/i18n/messageIds';
import { Field } from '#/ui/kit/Field';
import { Input } from '#/ui/kit/Input';
import { isColorValid } from './brandingValues';
import styles from './ColorField.module.css';

interface ColorFieldProps {
  readonly label: MessageId;
  readonly hint: MessageId;
  readonly isLabelHidden?: boolean;
  /** No colour at all won't do. */
  readonly required?: boolean;
  readonly value: string;
  readonly disabled?: boolean;
  readonly onChange: (value: string) => void;
}

/** A colour as hexadecimal text. Its sample opens the browser's own choice of colours. */
export function ColorField({
  label: labelId,
  hint,
  isLabelHidden,
  required = false,
  value,
  disabled,
  onChange,
}: ColorFieldProps) {
  const { formatMessage } = useIntl();
  // Holds the error back while somebody types for the first time. It stays true from then on, so
  // later mistakes show at once.
  const [isLeft, setLeft] = useState(false);
  // Empty text is valid to isColorValid, so a required field has to refuse it here. The picker
  // below takes only six digits: #abc reaches it as #aabbcc, and empty or invalid text as white.
  const isValid = isColorValid(value) && !(required && value === '');
  const label = formatMessage({ id: labelId });
  return (
    <Field
      label={label}
      isLabelHidden={isLabelHidden}
      required={required}
      hint={formatMessage({ id: hint })}
      error={isLeft && !isValid && formatMessage({ id: 'console.branding.invalid_color' })}
    >
      <Input
        value={value}
        disabled={disabled}
        placeholder="#"
        spellCheck={false}
        autoComplete="off"
        onChange={(event) => onChange(event.target.value.trim())}
        onBlur={() => setLeft(true)}
        addon={
          <input
            type="color"
            className={styles.sample}
            data-is-empty={!isValid || value === ''}
            aria-label={formatMessage({ id: 'console.branding.choose_color' }, { name: label })}
            value={isValid && value ? colord(value).toHex() : '#ffffff'}
            disabled={disabled}
            onChange={(event) => onChange(event.target.value)}
          />
        }
      />
    </Field>
  );
}
