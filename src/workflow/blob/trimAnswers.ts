/*
 * Sorts a task's answers by the ids of its blocks: those of password blocks pass through
 * untouched, the others go through `deepTrimValues`.
 */
import type { FormValues } from '#/core/forms/formRecord';
import { deepTrimValues } from '#/core/utilities/deepTrimValues';
import type { WorkflowBlock } from '../records';

/** Takes the blanks around each text away. Passwords stay as they were typed. */
export function trimAnswers(blocks: readonly WorkflowBlock[], values: FormValues): FormValues {
  // Answers are keyed by text, so each id becomes text too; otherwise 12 would never match "12".
  const secret = new Set(blocks.filter(isPassword).map(({ id }) => String(id)));
  return Object.fromEntries(
    Object.entries(values).map(([name, value]) => [
      name,
      secret.has(name) ? value : deepTrimValues(value),
    ]),
  );
}

function isPassword({ template, inputType }: WorkflowBlock): boolean {
  return inputType === 'password' || /^changepassword/i.test(template);
}
