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
  const [isTooLong, setTooLong] = useState(false);
  const cut = (value: unknown, previous: unknown) => {
    if (!['string', 'number'].includes(typeof value) || charLimit <= 0) return value;
    const text = `${value as string | number}`;
    const isLonger = text.length > charLimit;
    setTooLong(isLonger);
    if (!isLonger) return value;
    return typeof value === 'number' ? previous : text.slice(0, charLimit);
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
