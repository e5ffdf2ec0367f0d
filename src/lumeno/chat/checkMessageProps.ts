type PropKind = 'flag' | 'function' | 'record';

/** What is handed over to draw a message. A question mark stands behind what may be absent. */
export type MessageSchema = Readonly<Record<string, PropKind | `${PropKind}?`>>;

const TYPES: Readonly<Record<PropKind, string>> = {
  flag: 'boolean',
  function: 'function',
  record: 'object',
};

/** Tells developers in the console what a message lacks. It is drawn all the same. */
export function checkMessageProps(
  schema: MessageSchema,
  props: { readonly message: { readonly id: string } },
  name: string,
): void {
  const values: Readonly<Record<string, unknown>> = { ...props };
  for (const [key, rule] of Object.entries(schema)) {
    const value = values[key];
    const kind = rule.replace('?', '') as PropKind;
    const isFitting = value == null ? rule.endsWith('?') : typeof value === TYPES[kind];
    if (isFitting) continue;
    const fault = value == null ? 'is missing' : `should be a ${kind}`;
    console.warn(
      `Chat \`message\` property: \`${key}\` ${fault} in ${name} [${props.message.id}].`,
    );
  }
}
