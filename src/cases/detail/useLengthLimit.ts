import { useState } from 'react';
import { useIntl } from '#/i18n/useIntl';

/**
 * For a field that takes no longer text: it refuses a change whole, and says why. What is too long already can be
 * shortened step by step. `<FormField name="title" {...useLengthLimit(160)} />`
 */
export function useLengthLimit(limit: number) {
  const { formatMessage } = useIntl();
  const [isRefused, setRefused] = useState(false);
  const onChange = (value: unknown, previous: unknown): boolean => {
    const isTooLong = getLength(value) > Math.max(limit, getLength(previous));
    setRefused(isTooLong);
    return !isTooLong;
  };
  return {
    onChange,
    formError: isRefused
      ? formatMessage({ id: 'label.field_max_length_error' }, { limit })
      : undefined,
  };
}

function getLength(text: unknown): number {
  return typeof text === 'string' ? text.length : 0;
}
