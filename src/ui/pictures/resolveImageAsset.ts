import { IMAGE_ASSETS } from './imageAssets';

/** Show newcomers where to press. Each file has the path by which the server's tasks name it. */
const GUIDES = import.meta.glob<string>('./files/guides/*.svg', {
  eager: true,
  query: '?no-inline',
  import: 'default',
});

/**
 * What a text that names a picture stands for: the built-in one under a path such as "BACKGROUND_PRESETS.0" or
 * "TRAINING_WF.MORE_MENU_WEB_1", else itself.
 */
export function resolveImageAsset(text: string): string {
  const guide = GUIDES[`./files/guides/${text}.svg`];
  if (guide) return guide;

  let found: unknown = IMAGE_ASSETS;
  for (const key of text.split('.')) {
    const isThere = typeof found === 'object' && found !== null && Object.hasOwn(found, key);
    if (!isThere) return text;
    found = (found as Readonly<Record<string, unknown>>)[key];
  }
  return typeof found === 'string' ? found : text;
}
