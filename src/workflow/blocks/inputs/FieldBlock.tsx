/*
 * Draws a text field whose input passes through a function that cuts it to the limit and notes
 * whether anything was lost. That note decides if the message about the limit appears beside the
 * block's own error.
 */
import { useState } from 'react';
import { useIntl } from '#/i18n/useIntl';
import { FormField } from '#/ui/fields/FormField';
import { BlockFrame } from '../BlockFrame';
import type { BlockProps } from '../createBlock';
import { useBlockError } from '../useBlockError';
import type { fieldDefinition } from './inputDefinitions';

/** One line of text. What is typed beyond the limit is cut, and the person is told. */
export function FieldBlock({
  id,
  charLimit,
  inputType,
  inputRequired,
  labelText,
  placeholder,
  readOnly,
}: BlockProps<typeof fieldDefinition>) {
  const { formatMessage } = useIntl();
  const error = useBlockError();
  // Is set anew with each text that is measured: at a limit of 3, "1234" turns the message on and
  // a following "12" turns it off.
  const [isTooLong, setTooLong] = useState(false);
  // Keeps the kind of value it was given: at a limit of 3, "12345" becomes "123" and 12345 becomes
  // 123. At a limit of 1, -5 leaves only "-", which is no number and so becomes 0.
  const cut = (value: unknown) => {
    const isNumber = typeof value === 'number';
    // A limit of zero or less means no limit. Values that are neither text nor number pass through
    // untouched.
    if (!(isNumber || typeof value === 'string') || charLimit <= 0) return value;
    const text = String(value);
    setTooLong(text.length > charLimit);
    const kept = text.slice(0, charLimit);
    // Nothing is left of a sign alone.
    return isNumber ? Number(kept) || 0 : kept;
  };
  return (
    <BlockFrame>
      <FormField
        name={id}
        type={inputType}
        label={labelText}
        placeholder={placeholder}
        required={inputRequired && !readOnly}
        readOnly={readOnly}
        transparent={readOnly}
        autoCapitalize="off"
        autoComplete="off"
        normalize={cut}
        formError={error}
        charLimitError={
          isTooLong
            ? formatMessage({ id: 'message.max_characters' }, { number: charLimit })
            : undefined
        }
      />
    </BlockFrame>
  );
}
