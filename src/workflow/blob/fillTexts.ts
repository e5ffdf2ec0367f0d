import { isPlain } from '#/core/forms/areValuesEqual';
import type { WorkflowAttributes } from '../records';
import { readAttribute } from './attributePath';
import { readTextKey } from './readTextKey';

/** Texts that are wholly `[[key]]` become the task's own texts, at any depth. Without such a text the key stands there. */
export function fillTranslations<Value>(
  value: Value,
  texts: Readonly<Record<string, string>>,
): Value {
  return mapTexts(value, (text) => {
    const key = readTextKey(text);
    if (key === undefined) return text;
    return Object.hasOwn(texts, key) ? texts[key] : key;
  }) as Value;
}

/** Puts attributes where texts name them, at any depth: `Hello {{attributes['1'].attribute_value}}!` */
export function fillAttributes<Value>(value: Value, attributes: WorkflowAttributes): Value {
  return mapTexts(value, (text) => fillAttributesInText(text, attributes)) as Value;
}

/** Nothing but a path can stand in a template, so nothing in it ever runs. */
const TEMPLATE = /\{\{([\w[\]'".]+)\}\}/g;
const ONLY_TEMPLATES = /^(?:\{\{[\w[\]'".]+\}\})+$/;

/** A text that is one template gives the value itself, so that it can be missing, 0 or false. So does the empty text. */
function fillAttributesInText(text: string, attributes: WorkflowAttributes): unknown {
  if (text === '') return undefined;
  if (!ONLY_TEMPLATES.test(text)) {
    return text.replace(TEMPLATE, (_template, path: string) =>
      writeValue(readAttribute(attributes, path)),
    );
  }
  // Two templates side by side make one path, which leads nowhere.
  const value = readAttribute(attributes, text.slice(2, -2));
  return value ? writeValue(value) : value;
}

function writeValue(value: unknown): string {
  if (Array.isArray(value)) return value.map(writeValue).join(', ');
  return ['string', 'number', 'boolean'].includes(typeof value) ? `${value as string}` : '';
}

function mapTexts(value: unknown, change: (text: string) => unknown): unknown {
  if (typeof value === 'string') return change(value);
  if (Array.isArray(value)) return value.map((item) => mapTexts(item, change));
  if (!isPlain(value)) return value;
  return Object.fromEntries(
    Object.entries(value).map(([key, item]) => [key, mapTexts(item, change)]),
  );
}
