/*
 * Compares a form's values with those it began with, ignoring field marks.
 */
import { areValuesEqual } from './areValuesEqual';
import type { FormRecord } from './formRecord';

export function isRecordPristine({ values, initialValues }: FormRecord): boolean {
  return areValuesEqual(values, initialValues);
}
