import { useContext } from 'react';
import { FormContext } from '#/core/forms/FormContext';

/**
 * The id of a field's control is the field's name. In a dialog, and in one of several forms, its frame makes one: another
 * field may have the same name, and a label would lead there.
 */
export function useControlId(name: string, ownId?: string): string | undefined {
  const isOneOfMany = useContext(FormContext)?.isOneOfMany;
  return ownId ?? (isOneOfMany ? undefined : name);
}
