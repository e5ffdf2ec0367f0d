import type { FormValues } from '#/core/forms/formRecord';

/** What stands in a text field of a form. */
export function getText(values: FormValues, name: string): string {
  const value = values[name];
  return typeof value === 'string' ? value : '';
}
