import type { FormErrors, FormValues } from '#/core/forms/formRecord';
import { isPlain } from '#/core/forms/areValuesEqual';
import { formatMessage } from '#/i18n/formatMessage';
import type { WorkflowBlock } from '../records';

/** What is wrong with the answers of a task, by block id. */
export function checkBlocks(blocks: readonly WorkflowBlock[], values: FormValues): FormErrors {
  const errors: Record<string, string> = {};
  for (const { id, template, inputRequired, inputPattern } of blocks) {
    const name = String(id);
    const own = values[name];
    // An unticked box is no answer, but "No" is one to a choice.
    const isNo = own === false && /^radio/i.test(template);
    const isMissing = (isEmpty(findAnswer(name, values)) && !isNo) || isBlank(own);
    if (inputRequired === true && isMissing) {
      errors[name] = formatMessage({ id: 'ui.form.empty' });
    } else if (typeof inputPattern === 'string' && inputPattern && !isMatching(own, inputPattern)) {
      errors[name] = formatMessage({ id: 'ui.workflow.pattern' });
    }
  }
  return errors;
}

/** The first value of a block, which may have several fields. */
function findAnswer(name: string, values: FormValues): unknown {
  const field = Object.keys(values).find((key) => key === name || key.startsWith(`${name}-`));
  return field === undefined ? undefined : values[field];
}

function isEmpty(value: unknown): boolean {
  return !value || (isPlain(value) && Object.keys(value).length === 0);
}

function isBlank(value: unknown): boolean {
  return typeof value === 'string' && value !== '' && value.trim() === '';
}

/** Only a text can fail to match. */
function isMatching(value: unknown, pattern: string): boolean {
  if (typeof value !== 'string' || value === '') return true;
  return compilePattern(pattern)?.test(value.trim()) ?? true;
}

const patterns = new Map<string, RegExp | undefined>();

/** Each pattern once, so that a wrong one is told of once. */
function compilePattern(pattern: string): RegExp | undefined {
  if (!patterns.has(pattern)) patterns.set(pattern, readPattern(pattern));
  return patterns.get(pattern);
}

function readPattern(pattern: string): RegExp | undefined {
  const isAnchored = pattern.startsWith('^') || pattern.endsWith('$');
  if (isAnchored) {
    console.warn(
      `inputPattern with value "${pattern}" should not start with ^ or end with $. It's wrapped automatically.`,
    );
  }
  try {
    return new RegExp(isAnchored ? pattern : `^(?:${pattern})$`);
  } catch {
    console.warn(`inputPattern with value "${pattern}" can't be read, and is left out.`);
    return undefined;
  }
}
