export interface AttributeDescriptor {
  readonly type?: string;
  readonly required?: boolean;
  /** Present, it is the default, even if it is null, false or empty. */
  readonly default?: unknown;
  /** The fields of each record in a list. */
  readonly arrayShape?: Readonly<Record<string, Pick<AttributeDescriptor, 'type' | 'required'>>>;
}

/** What a block of a workflow can be told, by attribute. */
export type AttributeSchema = Readonly<Record<string, AttributeDescriptor>>;

/** The values that a block has where its author gave none. */
export function defaultPropsFromSchema(schema: AttributeSchema): Record<string, unknown> {
  const defaults: Record<string, unknown> = {};
  for (const [name, descriptor] of Object.entries(schema)) {
    if ('default' in descriptor) defaults[name] = descriptor.default;
    else if (!descriptor.required) {
      console.warn(`attribute ${name} is not required but does not have a default`);
    }
  }
  return defaults;
}

/** Says whether a value may stand in an attribute. */
export type AttributeCheck = (value: unknown) => boolean;

/** One check for each attribute. */
export function propTypesFromSchema(schema: AttributeSchema): Record<string, AttributeCheck> {
  return Object.fromEntries(
    Object.entries(schema).map(([name, descriptor]) => {
      const isRequired = descriptor.required === true && !descriptor.default;
      return [name, createCheck(name, descriptor, isRequired)];
    }),
  );
}

function createCheck(
  name: string,
  { type, arrayShape = {} }: AttributeDescriptor,
  isRequired: boolean | undefined,
): AttributeCheck {
  const fits = (value: unknown) => {
    if (type === 'arrayOf')
      return Array.isArray(value) && value.every((item) => fitsShape(item, arrayShape));
    if (name === 'id') return typeof value === 'string' || typeof value === 'number';
    return type === undefined || typeof value === (type === 'bool' ? 'boolean' : type);
  };
  return (value) => (value === undefined || value === null ? !isRequired : fits(value));
}

function fitsShape(item: unknown, shape: NonNullable<AttributeDescriptor['arrayShape']>): boolean {
  if (typeof item !== 'object' || item === null) return false;
  return Object.entries(shape).every(([name, descriptor]) =>
    createCheck('', descriptor, descriptor.required)((item as Record<string, unknown>)[name]),
  );
}
