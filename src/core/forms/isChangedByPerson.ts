import type { FormRecord } from './formRecord';
import { isRecordPristine } from './isRecordPristine';

/** Also tells of choices, and of the earlier steps of a form, whose fields are no longer on the page. */
export function isChangedByPerson(form: FormRecord): boolean {
  return !isRecordPristine(form) && Object.values(form.fields).some(({ isChanged }) => isChanged);
}
