import { deploymentSettings } from '#/core/deploymentSettings';
import type { ChatFontFace } from './chatThemes';

const added = new Set<ChatFontFace>();

/** Makes the fonts known to the page, which then loads those that it shows. Without a font host it asks nobody. */
export function addFontFaces(faces: readonly ChatFontFace[]): void {
  const { fontHostUrl } = deploymentSettings;
  if (!fontHostUrl) return;
  for (const face of faces) {
    if (added.has(face)) continue;
    added.add(face);
    const { name, path, style, weight } = face;
    const source = `url(${JSON.stringify(fontHostUrl + path)}) format("woff2")`;
    document.fonts.add(new FontFace(name, source, { style, weight }));
  }
}
