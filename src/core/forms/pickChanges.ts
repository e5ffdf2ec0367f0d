import { areValuesEqual } from './areValuesEqual';

/** What somebody has changed in a form. Only that is saved: others may be at work on the rest. */
export function pickChanges<Values extends object>(
  values: Values,
  initialValues: Values,
): Partial<Values> {
  const before = new Map(Object.entries(initialValues));
  return Object.fromEntries(
    Object.entries(values).filter(([name, value]) => !areValuesEqual(value, before.get(name))),
  ) as Partial<Values>;
}
