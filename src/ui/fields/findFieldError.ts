import type { BoundFieldProps } from './fieldProps';

type ErrorProps = Partial<
  Pick<
    BoundFieldProps,
    'formError' | 'input' | 'meta' | 'showErrorsWithoutSubmitting' | 'synchroError'
  >
>;

/**
 * The one error that a field shows. What the check says waits for a failed submit, and then for the focus to leave. What is
 * no number waits only for that: no form may be held back by a field that doesn't say so, and "-" may become a number.
 */
export function findFieldError(
  { formError, input, meta = {}, showErrorsWithoutSubmitting, synchroError }: ErrorProps,
  lastError?: string,
): string | undefined {
  if (formError) return formError;
  const isCheckShown = Number.isNaN(input?.value)
    ? !meta.active
    : showErrorsWithoutSubmitting ||
      synchroError ||
      (meta.tellsWhenLeft === true && meta.touched) ||
      (meta.submitFailed === true && !meta.active);
  if (isCheckShown && typeof meta.error === 'string' && meta.error) return meta.error;
  return lastError || undefined;
}
