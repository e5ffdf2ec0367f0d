import { readField, writeField, type FieldPath } from '#/core/forms/fieldPath';
import type { FormErrors, FormValues } from '#/core/forms/formRecord';
import type { AttributeSchema } from '#/workflow/blocks/blockSchema';
import { BlockTypes } from '../blockTypes';

/** What a block still needs before it can be drawn. The items of its lists aren't looked at. */
export function validateRequiredFields(values: FormValues): FormErrors {
  const definition = BlockTypes.get(String(values.type));
  if (!definition) console.error(`No block definition for type ${String(values.type)}`);
  const errors: FormErrors = {};
  return Object.entries(definition?.blobAttributes ?? {})
    .flatMap(([name, schema]) => listMissing(schema, values, [name]))
    .reduce((all, path) => writeField(all, path, 'Required'), errors);
}

function listMissing(schema: AttributeSchema, values: FormValues, path: FieldPath): FieldPath[] {
  const isMissing = schema.required === true && !readField(values, path);
  const members = Object.entries(schema.objectShape ?? {});
  const missing = members.flatMap(([name, member]) => listMissing(member, values, [...path, name]));
  if (missing.length > 0 || !isMissing) return missing;
  // A whole record has no field that could say so: its first one does.
  const [first] = members;
  return [first ? [...path, first[0]] : path];
}
