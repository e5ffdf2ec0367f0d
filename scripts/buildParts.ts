import { resolve } from 'node:path';
import type { Plugin, Rolldown } from 'vite';

/** The sample answers for development are named by the API client, and used by no built page. */
const NO_SAMPLES = [{ test: /\/src\/backend\/mock\//, sideEffects: false }];

/** What people see first after signing in. */
const FIRST_SCREEN = [
  'src/app/layout/AppLayout.tsx',
  'src/feed/list/TodoFeed.tsx',
  'src/feed/detail/TodoWelcome.tsx',
];

/**
 * How the build divides what it makes. The application comes first; the pages that show the kits, for development and
 * tests, are built apart, so that they don't shape its files.
 */
export function buildParts(): Plugin {
  return {
    name: 'build-parts',
    apply: 'build',
    config: () => ({
      build: { chunkSizeWarningLimit: 700 },
      environments: {
        client: {
          build: {
            license: { fileName: 'licences.md' },
            rolldownOptions: {
              input: 'index.html',
              output: { codeSplitting: { groups: GROUPS } },
              treeshake: { moduleSideEffects: NO_SAMPLES },
              // A table of constants stands in one file for all pages; each takes along only those that it names.
              optimization: { inlineConst: { mode: 'all', pass: 2 } },
            },
          },
        },
        samples: {
          consumer: 'client',
          build: {
            emptyOutDir: false,
            rolldownOptions: {
              input: ['kit.html', 'lumeno.html'],
              treeshake: { moduleSideEffects: NO_SAMPLES },
              // They show at once what the application loads later.
              checks: { ineffectiveDynamicImport: false },
            },
          },
        },
      },
      builder: {
        buildApp: async (builder) => {
          for (const part of Object.values(builder.environments)) await builder.build(part);
        },
      },
    }),
    // The charts of reports need more of the store's library than the first screen. Without a copy of their own, it would
    // load all that they use.
    resolveId: {
      order: 'pre',
      filter: { id: /^@reduxjs\/toolkit$/ },
      async handler(source, importer) {
        if (!importer?.includes('/node_modules/recharts/')) return null;
        const found = await this.resolve(source, importer, { skipSelf: true });
        return found && { ...found, id: `${found.id}?charts` };
      },
    },
  };
}

let neededFirst: Set<string> | undefined;

/**
 * Left alone, the build makes a file for every combination of pages that shares something: dozens of tiny ones for the
 * first screen. What that screen shares with other pages comes in a single one, and in a second one the texts that other
 * pages share.
 */
const GROUPS: Rolldown.CodeSplittingGroup[] = [
  { name: 'main', tags: ['$initial'], priority: 2 },
  {
    debugName: 'shared',
    name: (id, context) => {
      if ((neededFirst ??= findNeeded(context)).has(id)) return 'shared';
      // Those of a template are many, and few pages need them.
      return /^\0text:[^$]+$/.test(id) ? 'texts' : null;
    },
    minShareCount: 2,
    priority: 1,
  },
];

/** Everything that the first screen imports, directly or not. */
function findNeeded(context: Rolldown.ChunkingContext): Set<string> {
  const found = new Set(FIRST_SCREEN.map((path) => resolve(path)));
  // A set also hands out what is added while it is walked through.
  for (const id of found) {
    // The library's entries name all that it has, whatever is used.
    if (/es-toolkit\/dist\/\w+\/index\./.test(id)) continue;
    for (const next of context.getModuleInfo(id)?.importedIds ?? []) found.add(next);
  }
  return found;
}
