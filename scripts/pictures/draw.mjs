/** Draws every picture that must exist as a file: `node scripts/pictures/draw.mjs`, after any change of a drawing. */
import { mkdirSync, rmSync, writeFileSync } from 'node:fs';
import { dirname } from 'node:path';
import { runnerImport } from 'vite';
import { encodeGif } from './encodeGif.mjs';
import { encodePng } from './encodePng.mjs';
import { encodeWoff } from './encodeWoff.mjs';
import { listDemoPictures } from './demoPictures.mjs';
import { listFolderPictures } from './folderPictures.mjs';
import { listIconPictures } from './iconPictures.mjs';
import { createOutliner } from './outlines.mjs';
import { listOwnPictures } from './ownPictures.mjs';
import { createRasterizer } from './raster.mjs';

/**
 * Vite runs these modules because they are TypeScript and JSX. Without the config file, the
 * project's own plugins stay out of it.
 */
const load = async (path) => (await runnerImport(path, { configFile: false })).module;
const folder = './src/ui/pictures/drawings';
/**
 * The lists of pictures read the drawings by these keys, so a key renamed here must be renamed
 * there.
 */
const drawings = {
  activities: (await load(`${folder}/activityDrawings.ts`)).ACTIVITY_DRAWINGS,
  AgentFigure: (await load(`${folder}/AgentFigure.tsx`)).AgentFigure,
  agentPaths: await load(`${folder}/agentPaths.ts`),
  announcements: (await load(`${folder}/announcementDrawings.ts`)).ANNOUNCEMENT_DRAWINGS,
  cards: (await load(`${folder}/cardDrawings.ts`)).CARD_DRAWINGS,
  catalog: (await load(`${folder}/catalogDrawings.ts`)).CATALOG_DRAWINGS,
  icons: (await load(`${folder}/iconDrawings.ts`)).ICON_DRAWINGS,
  menus: (await load(`${folder}/menuDrawings.ts`)).MENU_DRAWINGS,
  shapes: await load(`${folder}/shapes.ts`),
};
const { launchBrowser } = await load('./e2e/browser.ts');
const browser = await launchBrowser();
const { rasterize, photograph } = await createRasterizer(browser);
const outline = await createOutliner(browser);
/**
 * Keyed by path: if two lists name the same file, the later one wins and it is written and counted
 * once.
 */
const files = new Map();
const pictures = [listOwnPictures, listFolderPictures, listIconPictures, listDemoPictures];
for (const picture of pictures.flatMap((list) => list(drawings))) {
  files.set(picture.path, await encode(picture));
}
await browser.close();

// The old files go only after all pictures are encoded in memory, so a drawing that fails leaves
// them in place. With `force`, a folder that doesn't exist is no error.
for (const old of ['public/images', 'src/ui/pictures/files'])
  rmSync(old, { recursive: true, force: true });
for (const [path, content] of files) {
  mkdirSync(dirname(path), { recursive: true });
  writeFileSync(path, content);
}
console.log(`${files.size} pictures drawn.`);

/**
 * Chooses by the ending of the path, and any ending not named here becomes a PNG. Only a GIF uses
 * more than the first frame and needs `delays`; only a font needs `glyphs`.
 */
async function encode({ path, frames, delays, width, height, glyphs }) {
  if (path.endsWith('.svg')) return `${frames[0]}\n`;
  if (path.endsWith('.jpg')) return photograph(frames[0], width, height);
  if (path.endsWith('.woff')) {
    const areas = [];
    for (const glyph of glyphs) areas.push(await outline(glyph));
    return encodeWoff({ name: 'qvr-icons', first: 0xe000, glyphs: areas });
  }
  const drawn = [];
  // One at a time and in order, as each delay belongs to the frame at the same place.
  for (const frame of frames) drawn.push(await rasterize(frame, width, height));
  if (path.endsWith('.gif')) return encodeGif({ frames: drawn, delays, width, height });
  return encodePng({ pixels: drawn[0], width, height });
}
