import type { BrowserContext } from 'playwright-core';
import { ENGLISH_TEXTS } from '../src/i18n/englishTexts';

/**
 * Finds the texts that are not there yet when a page asks for them: people would read an id. Each part of the build
 * brings the texts whose ids it names (`scripts/textParts.ts`); an id that nobody has written out could escape it.
 */
export async function watchTexts(context: BrowserContext): Promise<ReadonlySet<string>> {
  const missing = new Set<string>();
  await context.exposeFunction('tellMissing', (id: string) => {
    if (ENGLISH_TEXTS.has(id)) missing.add(id);
  });
  await context.addInitScript(() => {
    window.Map = class<Key, Value> extends Map<Key, Value> {
      override get(key: Key): Value | undefined {
        // Only a catalogue has this text, and each has it from the start.
        const isMissing = !this.has(key) && this.has('ui.page.failed' as Key);
        if (isMissing) (window as never as { tellMissing: (id: Key) => void }).tellMissing(key);
        return super.get(key);
      }
    };
  });
  return missing;
}
