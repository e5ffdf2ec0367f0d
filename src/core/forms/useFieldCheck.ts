import { useContext, useId, useLayoutEffect } from 'react';
import { FieldChecksContext, type FieldCheck } from './FieldChecks';

/**
 * Lets a field say for itself when the form around it isn't valid, also a field that nobody sees:
 *
 *     useFieldCheck('word', isSkipped ? undefined : (word) => !word && 'Choose a word');
 *
 * The form is blocked for as long as the check stands and finds something. It goes with the component, or without a
 * function. It works in `ErrorForm` and in forms of `withFormSetup`, beside their `validate`.
 */
export function useFieldCheck(name: string, check: FieldCheck | undefined): void {
  const checks = useContext(FieldChecksContext);
  if (!checks) throw new Error('A form field stands outside of a form.');
  const owner = useId();

  // Owners write their check anew at every drawing; the form changes only when it finds something else.
  useLayoutEffect(() => checks.set(owner, name, check));
  useLayoutEffect(() => () => checks.set(owner, name, undefined), [checks, owner, name]);
}
