import { readAttribute, type DataDisplayEntry, type FieldRowEntry } from '../../records';

type FieldList = readonly (DataDisplayEntry | FieldRowEntry)[];
type Values = Readonly<Record<string, unknown>>;

/** What controls give are mostly texts. This gives numbers, dates and ticks the types that the server knows. */
export function coerceFormValues(record: object, fields: FieldList = []): Values {
  const values: Record<string, unknown> = { ...record };
  for (const { attribute, module } of flattenFields(fields)) {
    if (attribute === undefined) continue;
    const value = coerce(module, readAttribute(record, attribute));
    // Left out of what is sent.
    values[attribute] = readAttribute(record, attribute) === 'null' ? undefined : value;
  }
  return values;
}

export function flattenFields(fields: FieldList): readonly DataDisplayEntry[] {
  return fields.flatMap((entry) => (entry.module === 'row' ? (entry.fields ?? []) : entry));
}

function coerce(module: DataDisplayEntry['module'], value: unknown): unknown {
  if (module === 'number') return toNumber(value);
  if (module === 'checkbox') return toTruth(value);
  if (module !== 'date' || !value) return value;
  const moment = new Date(value as string);
  return Number.isNaN(moment.getTime()) ? value : moment.toISOString();
}

/** An emptied field is a 0; one that never had a value stays without. */
function toNumber(value: unknown): number | null {
  const number = value == null ? NaN : Number(value);
  return Number.isNaN(number) ? null : number;
}

/** Plain forms give a list with the tick's value. */
function toTruth(value: unknown): unknown {
  if (!Array.isArray(value) || value.length > 1) return value;
  const [tick = 'off'] = value as readonly unknown[];
  return tick === 'on' || (tick === 'off' ? false : value);
}
