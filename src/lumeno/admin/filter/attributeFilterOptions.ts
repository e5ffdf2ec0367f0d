import { FIELD_TYPE_INPUTS, type AttributeFilterOption } from './filterRecords';

/** A field of a record type, as the server describes it. */
export interface FieldDescription {
  readonly attribute: string;
  readonly type: string;
  readonly choices?: readonly string[] | null;
}

/** What the records of a type can be filtered by. */
export function attributeFilterOptions(
  fields: readonly FieldDescription[],
  ignored: readonly string[] = [],
): readonly AttributeFilterOption[] {
  return fields
    .filter(({ attribute }) => !ignored.includes(attribute))
    .map(({ attribute, type, choices }) => ({
      key: attribute,
      value: attribute,
      text: toTitleWords(attribute),
      field_type: choices ? 'options' : FIELD_TYPE_INPUTS[type],
      choices: (choices ?? []).map((choice) => ({ key: choice, text: choice, value: choice })),
    }));
}

/** "total_suggestions" reads "Total Suggestions". */
export function toTitleWords(name: string): string {
  return name
    .split('_')
    .map((word) => word.charAt(0).toUpperCase() + word.slice(1).toLowerCase())
    .join(' ');
}
