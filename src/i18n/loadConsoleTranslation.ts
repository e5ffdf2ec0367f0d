import type { ConsoleMessages } from './messageIds';

const loaders = import.meta.glob<ConsoleMessages>(['./console/*.ts', '!./console/en.ts'], {
  import: 'default',
});

/** The console's texts in another language than English. Who never opens it doesn't even load this list of them. */
export async function loadConsoleTranslation(key: string): Promise<ConsoleMessages | undefined> {
  return loaders[`./console/${key}.ts`]?.();
}
