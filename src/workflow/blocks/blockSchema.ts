import type { InputValue } from '../records';

interface MemberSchema {
  readonly type?: 'string' | 'number' | 'bool' | 'boolean' | 'object' | 'arrayOf';
  readonly required?: boolean;
  readonly default?: unknown;
  readonly restrictToOptions?: readonly string[];
}

/** One of several inputs of a block; the first keeps its value in the field "<id>-0", and so on. */
interface InputSlot {
  /** For the workflow editor. */
  readonly comment: string;
  readonly map: MemberSchema;
  readonly value?: MemberSchema;
}

export interface AttributeSchema extends MemberSchema {
  readonly objectShape?: Readonly<Record<string, MemberSchema>>;
  readonly arrayShape?: Readonly<Record<string, MemberSchema>> | readonly InputSlot[];
  /** The workflow editor shows no field for it. */
  readonly uncontrolled?: boolean;
}

export type BlockSchema = Readonly<Record<string, AttributeSchema>>;

/** One kind of block: what its author can set, and the templates that may draw it. */
export interface BlockDefinition<Schema extends BlockSchema = BlockSchema> {
  readonly label: string;
  readonly templates: readonly string[];
  readonly blobAttributes: Schema;
}

type Member<Schema> = Schema extends { restrictToOptions: readonly (infer Option)[] }
  ? Option
  : Schema extends { type: 'string' }
    ? string
    : Schema extends { type: 'number' }
      ? number
      : Schema extends { type: 'bool' | 'boolean' }
        ? boolean
        : unknown;

type Value<Schema> = Schema extends { arrayShape: readonly InputSlot[] }
  ? readonly InputValue[]
  : Schema extends { arrayShape: infer Shape }
    ? readonly Values<Shape>[]
    : Schema extends { objectShape: infer Shape }
      ? Values<Shape>
      : Member<Schema>;

type Settled = { readonly required: true } | { readonly default: unknown };

type Values<Shape> = {
  readonly [Name in keyof Shape as Shape[Name] extends Settled ? Name : never]: Value<Shape[Name]>;
} & {
  readonly [Name in keyof Shape as Shape[Name] extends Settled ? never : Name]?: Value<Shape[Name]>;
};

/** What a view gets of its block, as `readAttributes` makes it. */
export type BlockAttributes<Schema extends BlockSchema> = Values<Omit<Schema, keyof typeof BASE>>;

const BASE = {
  id: { type: 'string', required: true },
  template: { type: 'string', required: true },
  type: { type: 'string', required: true },
} as const;

/** How a block says where its answer comes from and goes to. Spread it where the author may leave it out. */
export const INPUT_VALUE = {
  type: 'object',
  objectShape: { map: { type: 'string' }, value: { type: 'string' } },
} as const;

/**
 * Describes one kind of block. The types of its view's properties follow from it, and so do the forms of the workflow
 * editor. An attribute that is required or has a default is always there, and has always the right type:
 *
 *     export const textDefinition = defineBlock({
 *       label: 'Text',
 *       templates: ['text_1'],
 *       blobAttributes: { text: { type: 'string', required: true }, template: { default: 'text_1' } },
 *     });
 */
export function defineBlock<const Schema extends BlockSchema>(
  definition: BlockDefinition<Schema>,
): BlockDefinition<Schema> {
  const own: BlockSchema = definition.blobAttributes;
  const base: BlockSchema = BASE;
  const merged = Object.keys({ ...base, ...own }).map((name) => [
    name,
    { ...base[name], ...own[name] },
  ]);
  return { ...definition, blobAttributes: Object.fromEntries(merged) as Schema };
}

/** The attributes of a block as the server sent it. What is missing, or of another type, becomes the default. */
export function readAttributes<Schema extends BlockSchema>(
  schema: Schema,
  block: Readonly<Record<string, unknown>>,
): BlockAttributes<Schema> {
  return readMembers(schema, block) as BlockAttributes<Schema>;
}

function readMembers(shape: BlockSchema, record: Readonly<Record<string, unknown>>) {
  return Object.fromEntries(
    Object.entries(shape).map(([name, schema]) => [name, readValue(schema, record[name])]),
  );
}

function readValue(schema: AttributeSchema, value: unknown): unknown {
  const own = convert(schema, value);
  if (own !== undefined) return own;
  if ('default' in schema) return convert(schema, schema.default) ?? schema.default;
  return schema.required ? EMPTY[schema.type ?? 'string'] : undefined;
}

const EMPTY = {
  string: '',
  number: 0,
  bool: false,
  boolean: false,
  object: {},
  arrayOf: [],
} as const;

/** Templates turn numbers and truths into texts, so a text may stand for either. */
function convert(schema: AttributeSchema, value: unknown): unknown {
  if (value === undefined || value === null) return undefined;
  const { restrictToOptions, objectShape, arrayShape } = schema;
  switch (schema.type) {
    case 'string': {
      if (!isPlainValue(value)) return undefined;
      const text = `${value}`;
      return restrictToOptions && !restrictToOptions.includes(text) ? undefined : text;
    }
    case 'number': {
      const number = value === '' ? Number.NaN : Number(value);
      return Number.isNaN(number) ? undefined : number;
    }
    case 'bool':
    case 'boolean':
      return typeof value === 'boolean' ? value : BOOLEANS[isPlainValue(value) ? `${value}` : ''];
    case 'object':
      if (!isRecord(value)) return undefined;
      return objectShape ? readMembers(objectShape, value) : value;
    case 'arrayOf': {
      if (!Array.isArray(value)) return undefined;
      const items = value.filter(isRecord);
      return !arrayShape || isSlots(arrayShape)
        ? items
        : items.map((item) => readMembers(arrayShape, item));
    }
    default:
      return value;
  }
}

const BOOLEANS: Readonly<Record<string, boolean | undefined>> = { true: true, false: false };

function isPlainValue(value: unknown): value is string | number | boolean {
  return ['string', 'number', 'boolean'].includes(typeof value);
}

function isSlots(shape: NonNullable<AttributeSchema['arrayShape']>): shape is readonly InputSlot[] {
  return Array.isArray(shape);
}

function isRecord(value: unknown): value is Readonly<Record<string, unknown>> {
  return typeof value === 'object' && value !== null && !Array.isArray(value);
}
