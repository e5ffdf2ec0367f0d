import { resolve } from 'node:path';
import { normalizePath, parseSync, type Plugin, runnerImport, Visitor } from 'vite';

const ENGLISH = normalizePath(resolve('src/i18n/englishTexts.ts'));
/** Stands for a value in the middle of a template. */
const VALUE = '${}';
const PLURAL_FORM = /\.(zero|one|two|few|many|other)$/;

/**
 * Gives every file of the build the English texts whose ids it names. So a text loads with what says it: never for the
 * sake of another screen, and never too late.
 */
export function textParts(): Plugin {
  let texts: readonly (readonly [string, string])[] = [];
  let names: ReadonlySet<string> = new Set();
  return {
    name: 'text-parts',
    apply: 'build',
    applyToEnvironment: ({ name }) => name === 'client',
    async buildStart() {
      const { module } = await runnerImport<typeof import('../src/i18n/englishTexts')>(ENGLISH);
      texts = [...module.ENGLISH_TEXTS];
      names = new Set(texts.flatMap(([id]) => [id, id.replace(PLURAL_FORM, '')]));
    },
    resolveId: { filter: { id: /^text:/ }, handler: (id) => `\0${id}` },
    load: {
      filter: { id: [/^\0text:/, /\/i18n\/englishTexts\.ts$/] },
      handler(id) {
        const [, name] = id.split('\0text:');
        if (!name) return 'export const ENGLISH_TEXTS = new Map();';
        const entries = texts.filter(([key]) => isMeant(name, key));
        return [
          `import { ENGLISH_TEXTS } from ${JSON.stringify(ENGLISH)};`,
          ...entries.map((entry) => `ENGLISH_TEXTS.set(${JSON.stringify(entry).slice(1, -1)});`),
        ].join('\n');
      },
    },
    transform: {
      filter: {
        id: { include: /\/src\/.*\.tsx?$/, exclude: /\/i18n\/own\// },
        code: /['"`][a-z]+\./,
      },
      handler(code, id) {
        const named = listStrings(id, code).filter(
          (name) =>
            names.has(name) || (name.includes(VALUE) && texts.some(([key]) => isMeant(name, key))),
        );
        if (named.length === 0) return null;
        // At the end, where they move no line.
        const imports = named.map((name) => `import ${JSON.stringify(`text:${name}`)};`);
        return { code: `${code}\n${imports.join('')}`, map: null };
      },
    },
  };
}

/** Whether a name in the code means the text: its id, with or without the plural form, or the template that makes it. */
function isMeant(name: string, id: string): boolean {
  const [start = '', end] = name.split(VALUE);
  const text = id.replace(PLURAL_FORM, '');
  return end === undefined
    ? name === id || name === text
    : text.startsWith(start) && text.endsWith(end);
}

/** The strings in a file; of a template only its beginning and its end: `label.navigation_${name}`. */
function listStrings(file: string, code: string): string[] {
  const found = new Set<string>();
  const visitor = new Visitor({
    Literal: ({ value }) => {
      if (typeof value === 'string') found.add(value);
    },
    TemplateLiteral: ({ quasis }) => {
      const [start = '', ...others] = quasis.map(({ value }) => value.cooked ?? '');
      // Whatever begins with a value is no id: the group comes first.
      if (start.includes('.')) found.add([start, ...others.slice(-1)].join(VALUE));
    },
  });
  visitor.visit(parseSync(file, code).program);
  return [...found];
}
