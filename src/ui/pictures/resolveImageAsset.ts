import { IMAGE_ASSETS } from './imageAssets';

/** What a text that names a picture stands for: the built-in one under a path such as "BACKGROUND_PRESETS.0", else itself. */
export function resolveImageAsset(text: string): string {
  let found: unknown = IMAGE_ASSETS;
  for (const key of text.split('.')) {
    const isThere = typeof found === 'object' && found !== null && Object.hasOwn(found, key);
    if (!isThere) return text;
    found = (found as Readonly<Record<string, unknown>>)[key];
  }
  return typeof found === 'string' ? found : text;
}
