import type { DataDisplayEntry, DataModuleName } from '../../records';

interface FieldDescription {
  readonly type?: string;
  readonly read_only?: boolean;
  readonly choices?: readonly {
    readonly value: string | number;
    readonly display_name: string;
  }[];
  /** Label, help and more. */
  readonly [property: string]: unknown;
}

/** What a list answers when it is asked for its fields. */
export interface EndpointDescription {
  readonly actions?: Readonly<Record<string, Readonly<Record<string, FieldDescription>>>>;
}

/** How a type of the server's is shown. All others are texts. */
const OPTIONS_TYPE_MODULES = new Map<string | undefined, DataModuleName>([
  ['boolean', 'checkbox'],
  ['choice', 'select'],
  ['decimal', 'number'],
  ['email', 'email'],
  ['float', 'number'],
  ['integer', 'number'],
  ['json', 'json'],
  ['list', 'textarea'],
  ['multiple choice', 'select'],
  ['nested object', 'textarea'],
]);

/** The fields of a list's records. Nothing where nobody may change them. */
export function readFieldList(
  description?: EndpointDescription | null,
): readonly DataDisplayEntry[] | undefined {
  const [fields] = Object.values(description?.actions ?? {});
  if (!fields) return undefined;
  return Object.entries(fields).map(([attribute, { type, read_only: isFixed, ...others }]) => ({
    ...others,
    attribute,
    isEditable: !isFixed,
    module: OPTIONS_TYPE_MODULES.get(type) ?? 'text',
    options:
      type === 'choice' || type === 'multiple choice'
        ? others.choices?.map(({ value, display_name: text }) => ({ key: text, text, value }))
        : undefined,
  }));
}
