/*
 * Turns a record and an action into the next record, copying what changes and leaving the old one
 * alone. Typed values and list steps both end in `changeField`, which marks the field, writes the
 * value and drops the server's refusal of it. New starting values go through `initialize`, whose
 * mode decides how much of the typed input survives. Marks lie under the joined path of a field,
 * while values and errors are read and written by the path itself.
 */
import { areValuesEqual, isPlain } from './areValuesEqual';
import { readField, toFieldPath, writeField, type FieldName } from './fieldPath';
import type { FormAction } from './formActions';
import { createFormRecord, type FieldState, type FormRecord, type FormValues } from './formRecord';

/** What an action changes in one form; also for `useReducer`. */
export function reduceForm(form: FormRecord, action: FormAction): FormRecord {
  switch (action.type) {
    case 'form/initialize':
      // An action without a subject leaves the form about what it was about before.
      return {
        ...initialize(form, action.values, action.mode),
        subject: action.subject ?? form.subject,
      };
    case 'form/reset':
    case 'form/destroy':
      // Marks and errors go, but the count of submit requests runs on instead of falling back. In
      // the store, `formReducer` removes a destroyed form before it gets here.
      return { ...createFormRecord(form.initialValues), submitRequests: form.submitRequests };
    case 'form/change':
      return changeField(form, action.field, action.value);
    case 'form/focus':
      return { ...form, activeField: toFieldKey(action.field) };
    case 'form/blur':
      // The focus is cleared only if this field still has it; a blur that comes after the next
      // field's focus would otherwise wipe out the newer one.
      return {
        ...(action.isTouched ? markField(form, action.field, { isTouched: true }) : form),
        activeField: form.activeField === toFieldKey(action.field) ? null : form.activeField,
      };
    case 'form/insertItem':
      return changeList(form, action.field, (list) =>
        list.toSpliced(action.index ?? list.length, 0, action.item),
      );
    case 'form/removeItem':
      return changeList(form, action.field, (list) => list.toSpliced(action.index, 1));
    case 'form/moveItem':
      // `to` counts in the list from which the item is already gone: moving 0 to 2 in [a, b, c]
      // gives [b, c, a]. The item itself is read from the untouched old list.
      return changeList(form, action.field, (list) =>
        list.toSpliced(action.from, 1).toSpliced(action.to, 0, list[action.from]),
      );
    case 'form/setSyncErrors':
      return { ...form, syncErrors: action.errors };
    case 'form/requestSubmit':
      // A count, unlike a flag, differs after a second request in a row.
      return { ...form, submitRequests: form.submitRequests + 1 };
    case 'form/startSubmit':
      return { ...form, submit: 'running', submitErrors: {} };
    case 'form/failSubmit':
      // What is wrong with the field that has the focus can be read, too.
      return { ...form, submit: 'failed', submitErrors: action.errors, activeField: null };
    case 'form/finishSubmit':
      return { ...form, submit: 'done' };
  }
}

/** The name under which a form keeps what it knows of a field. */
export function toFieldKey(field: FieldName): string {
  // Both ways of writing a path meet in one key: `groups[1].title` and ['groups', 1, 'title'] give
  // "groups.1.title".
  return toFieldPath(field).join('.');
}

function initialize(
  form: FormRecord,
  initialValues: FormValues,
  mode: 'replace' | 'merge' | 'follow',
): FormRecord {
  if (mode === 'replace') {
    return { ...createFormRecord(initialValues), submitRequests: form.submitRequests };
  }
  if (mode === 'merge') {
    const values = refill(form.values, form.initialValues, initialValues) as FormValues;
    return { ...form, initialValues, values };
  }
  const values: Record<string, unknown> = { ...initialValues };
  // Goes by top-level key: the present value stays where the starting value didn't move, and gives
  // way where it did. A typed city is thus lost when any part of its `place` arrives anew.
  for (const [key, value] of Object.entries(form.values)) {
    if (areValuesEqual(form.initialValues[key], initialValues[key])) values[key] = value;
  }
  return { ...form, initialValues, values };
}

/** What somebody has changed stays as it is, also beside new values in the same record; all else becomes new. */
function refill(value: unknown, before: unknown, after: unknown): unknown {
  // This has to come first: an untouched value takes the new one even if that is undefined, so a
  // key that the new record dropped isn't held on to.
  if (areValuesEqual(value, before)) return after;
  if (!isPlain(value) || !isPlain(after)) return value;
  const old = isPlain(before) ? before : {};
  // With {city: 'typed'}, nothing before and {city: 'Bonn', street: 'Am Ring'} after, the city
  // differs from before and stays, while the street was missing both times and comes in new.
  return Object.fromEntries(
    Object.keys({ ...after, ...value }).map((key) => [
      key,
      refill(value[key], old[key], after[key]),
    ]),
  );
}

function changeField(form: FormRecord, field: FieldName, value: unknown): FormRecord {
  return {
    ...markField(form, field, { isChanged: true }),
    values: writeField(form.values, field, value),
    submitErrors:
      readField(form.submitErrors, field) === undefined
        ? form.submitErrors
        : writeField(form.submitErrors, field, undefined),
  };
}

function markField(form: FormRecord, field: FieldName, mark: FieldState): FormRecord {
  const key = toFieldKey(field);
  // The new mark joins the old ones, so a change doesn't forget that the field was touched.
  return { ...form, fields: { ...form.fields, [key]: { ...form.fields[key], ...mark } } };
}

/** The errors of the items after the place would stand at the wrong ones: the next check brings them anew. */
function changeList(
  form: FormRecord,
  field: FieldName,
  change: (list: readonly unknown[]) => unknown[],
): FormRecord {
  const list = readField(form.values, field);
  // Anything but a list counts as an empty one, so a first insert creates the list.
  return changeField(form, field, change(Array.isArray(list) ? list : []));
}
