import { useContext } from 'react';
import { FormContext } from '#/core/forms/FormContext';

/**
 * The id of a field's control is the field's name. In a dialog its frame makes one: the page behind may have a field of the
 * same name, and a label would lead there.
 */
export function useControlId(name: string, ownId?: string): string | undefined {
  const isInDialog = useContext(FormContext)?.isInDialog;
  return ownId ?? (isInDialog ? undefined : name);
}
