import { readAttribute } from '../../records';

type Values = Readonly<Record<string, unknown>>;

/** Objects and lists are edited as JSON. A record that held one gets one back, wherever the text can be read. */
export function readEditedJson(values: Values, stored: object = {}): Values {
  return Object.fromEntries(
    Object.entries(values).map(([name, value]) => {
      const held = readAttribute(stored, name);
      const isJson = typeof value === 'string' && typeof held === 'object' && held !== null;
      return [name, isJson ? parseJson(value) : value];
    }),
  );
}

function parseJson(text: string): unknown {
  try {
    return JSON.parse(text);
  } catch {
    return text;
  }
}
