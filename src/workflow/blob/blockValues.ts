import { isPlain } from '#/core/forms/areValuesEqual';
import { writeField } from '#/core/forms/fieldPath';
import type { FormValues } from '#/core/forms/formRecord';
import type { InputValue, WorkflowAttributes, WorkflowBlock } from '../records';
import { readAttribute, toAttributePath } from './attributePath';

/** What the fields of a task begin with, by their names. */
export function getInitialValues(
  blocks: readonly WorkflowBlock[],
  attributes: WorkflowAttributes,
): FormValues {
  const values: Record<string, unknown> = {};
  for (const { id, inputValue, disableInitializeInput } of blocks) {
    if (disableInitializeInput === true) continue;
    for (const [name, input] of listInputs(id, inputValue)) {
      const value = findFirstValue(input, attributes);
      if (value) values[name] = value.found;
    }
  }
  return values;
}

/** The answers as the server wants them: `{ attributes: { 2: { attribute_value: "Yes" } } }`. */
export function collectAnswers(blocks: readonly WorkflowBlock[], values: FormValues): object {
  // A hyphen in a name stands before a number: blocks with one in their id keep nothing.
  const keeping = blocks.filter(({ id }) => !String(id).includes('-'));
  const inputs = new Map(keeping.flatMap(({ id, inputValue }) => listInputs(id, inputValue)));
  let answers = {};
  for (const [name, value] of Object.entries(values)) {
    const input = inputs.get(name);
    if (!input?.map) continue;
    const answer = normalize(value);
    // The default is kept as nothing, so that its author may change it.
    const isDefault = answer === input.value;
    answers = writeField(answers, toAttributePath(input.map), isDefault ? null : answer);
  }
  return answers;
}

/** The field of a block is named by its id. Where a block has several, each has its number behind that. */
function listInputs(
  id: WorkflowBlock['id'],
  inputValue: unknown,
): readonly (readonly [string, InputValue])[] {
  if (Array.isArray(inputValue)) {
    return inputValue.flatMap((input, index) =>
      isPlain(input) ? [[`${id}-${index}`, input as InputValue] as const] : [],
    );
  }
  return isPlain(inputValue) ? [[String(id), inputValue as InputValue]] : [];
}

/** The attribute, else the author's own value, else a second attribute. A number doesn't count as a value here. */
function findFirstValue(
  { map = '', value, mapDefault = '' }: InputValue,
  attributes: WorkflowAttributes,
): { readonly found: unknown } | undefined {
  const own = typeof value === 'string' || value === true ? value : '';
  if (!map) return typeof own === 'string' && own ? { found: own } : undefined;
  const kept = readAttribute(attributes, map);
  // "No" is an answer, also where the author expects "Yes".
  if (kept === false && String(own) === 'true') return { found: kept };
  const found = kept || own || (mapDefault && readAttribute(attributes, mapDefault)) || kept;
  return { found };
}

/** Attributes hold texts, truths and whole records. */
function normalize(value: unknown): unknown {
  if (value === undefined || value === null) return null;
  if (typeof value === 'object') return value;
  const text = `${value as string}`;
  return text === 'true' || text === 'false' ? text === 'true' : text;
}
