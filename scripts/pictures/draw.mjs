/** Draws every picture that must exist as a file: `node scripts/pictures/draw.mjs`, after any change of a drawing. */
import { mkdirSync, rmSync, writeFileSync } from 'node:fs';
import { dirname } from 'node:path';
import { runnerImport } from 'vite';
import { encodeGif } from './encodeGif.mjs';
import { encodePng } from './encodePng.mjs';
import { listPictureFiles } from './pictureFiles.mjs';
import { createRasterizer } from './raster.mjs';

const load = async (path) => (await runnerImport(path, { configFile: false })).module;
const drawings = './src/ui/pictures/drawings';
const files = listPictureFiles({
  AgentFigure: (await load(`${drawings}/AgentFigure.tsx`)).AgentFigure,
  agentPaths: await load(`${drawings}/agentPaths.ts`),
  announcements: (await load(`${drawings}/announcementDrawings.ts`)).ANNOUNCEMENT_DRAWINGS,
  cards: (await load(`${drawings}/cardDrawings.ts`)).CARD_DRAWINGS,
  menus: (await load(`${drawings}/menuDrawings.ts`)).MENU_DRAWINGS,
});
const { launchBrowser } = await load('./e2e/browser.ts');
const browser = await launchBrowser();
const rasterize = await createRasterizer(browser);

for (const folder of ['public/images', 'src/ui/pictures/files']) {
  rmSync(folder, { recursive: true, force: true });
}
for (const { path, frames, delays, width, height } of files) {
  mkdirSync(dirname(path), { recursive: true });
  writeFileSync(path, await encode(path, { frames, delays, width, height }));
}
await browser.close();
console.log(`${files.length} pictures drawn.`);

async function encode(path, { frames, delays, width, height }) {
  if (path.endsWith('.svg')) return `${frames[0]}\n`;
  const drawn = [];
  for (const frame of frames) drawn.push(await rasterize(frame, width, height));
  if (path.endsWith('.gif')) return encodeGif({ frames: drawn, delays, width, height });
  return encodePng({ pixels: drawn[0], width, height });
}
