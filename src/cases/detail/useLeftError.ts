import { useAppSelector } from '#/core/store/hooks';

/** What is wrong with a field that somebody has been in and left. While they write in it, nothing is. */
export function useLeftError(form: string, field: string): string | undefined {
  return useAppSelector(({ form: { [form]: record } }) => {
    const isLeft = record?.fields[field]?.isTouched && record.activeField !== field;
    const error = isLeft ? record.syncErrors[field] : undefined;
    return typeof error === 'string' ? error : undefined;
  });
}
