import type { BoundFieldProps } from './fieldProps';

type ErrorProps = Pick<
  BoundFieldProps,
  'formError' | 'meta' | 'showErrorsWithoutSubmitting' | 'synchroError'
>;

/** The one error that a field shows. What the check says waits for a failed submit, and then for the focus to leave. */
export function findFieldError(
  { formError, meta = {}, showErrorsWithoutSubmitting, synchroError }: ErrorProps,
  lastError?: string,
): string | undefined {
  if (formError) return formError;
  const isCheckShown =
    showErrorsWithoutSubmitting ||
    synchroError ||
    (meta.tellsWhenLeft === true && meta.touched) ||
    (meta.submitFailed === true && !meta.active);
  if (isCheckShown && typeof meta.error === 'string' && meta.error) return meta.error;
  return lastError || undefined;
}
