/*
 * Holds the picture files, the drawings and the names that records use against each other, so that
 * adding or renaming one without the others fails. The folder is read from disk, relative to the
 * directory the tests run in. The last test covers how a text is resolved to a built-in picture.
 */
import { readdirSync } from 'node:fs';
import { expect, it } from 'vitest';
import { CATALOG_DRAWINGS } from './drawings/catalogDrawings';
import { IMAGE_ASSETS } from './imageAssets';
import { imagesContext } from './imagesContext';
import { INTEGRATION_LOGOS } from './integrationLogos';
import { LINE_ICONS } from './lineIcons';
import { resolveImageAsset } from './resolveImageAsset';

it('lists exactly the pictures that the images folder holds', () => {
  // Turns "public/images/loading.gif" into "./loading.gif", the form of the keys. The order counts
  // in the comparison below, so the sort goes by plain string order and not by locale.
  const files = readdirSync('public/images', { recursive: true, withFileTypes: true })
    .filter((entry) => entry.isFile())
    .map(({ parentPath, name }) => `${parentPath}/${name}`.replace('public/images', '.'))
    .toSorted((a, b) => (a < b ? -1 : 1));
  expect(imagesContext.keys()).toEqual(files);
  expect(imagesContext.load('./loading.gif')).toBe(IMAGE_ASSETS.LOADING);
  expect(() => imagesContext.load('loading.gif')).toThrow('loading.gif');
});

it('has a file for each card icon and each logo, under the name that records give', () => {
  // Reverses what `findPathPicture` does: `ItIncident` becomes "-it-incident", whose first dash
  // follows "cards".
  const cards = Object.keys(LINE_ICONS.CardIcons).map(
    (name) => `/images/cards/cards${name.replace(/[A-Z]/g, '-$&').toLowerCase()}.svg`,
  );
  // `load` is handed over without its object, so it must not rely on `this`.
  const addresses = imagesContext.keys().map(imagesContext.load);
  expect(addresses).toEqual(
    expect.arrayContaining([...cards, ...Object.values(INTEGRATION_LOGOS)]),
  );
});

/** The shelves of the shop and what is on them, in the words of the server's records. */
const SHELVES = {
  accessories:
    'backpacks cases dongles headsets keyboard memory-cards other power-adaptors power-strips scanners storage-devices vpn-token webcams',
  communication:
    'conference-phones headsets microphones mobile-phones other pagers phone-accessories phone-plans video-conferencing voip-phones',
  'company-store': 'backpacks hats jackets keychains long-sleeve mugs other short-sleeve stickers',
  furniture:
    'bookshelves chairs desks display-mounts file-cabinets lighting other sit-stand-desks tables whiteboards',
  hardware:
    'accessory desktop headsets laptop monitor other phone printer projector scanner tablet',
  'office-supplies':
    'dry-erase-markers envelopes erasers other paper pens scotch-tape sharpies stickies',
  other:
    'career-assistance continuing-education counseling hr-forms legal-services mentor-program other training-courses',
  services:
    'career-assistance data-recovery employee-gym legal-services lunch-programs other phone-plans recreation ride-sharing special-catering training-classes',
  software:
    'business collaboration creative development management office os other project-and-tasking vpn',
};

it('has a drawing and a file for each shelf of the shop, and no others', () => {
  // A shelf counts itself, too: `furniture` gives "furniture", "furniture-bookshelves" and so on.
  const shelves = Object.entries(SHELVES).flatMap(([shelf, parts]) => [
    shelf,
    ...parts.split(' ').map((part) => `${shelf}-${part}`),
  ]);
  // The lookahead spares the first capital, so `HardwareLaptop` becomes "hardware-laptop" without
  // a leading dash.
  const drawn = Object.keys(CATALOG_DRAWINGS).map((name) =>
    name.replace(/(?!^)[A-Z]/g, '-$&').toLowerCase(),
  );
  expect(drawn.toSorted()).toEqual(shelves.toSorted());
  expect(imagesContext.keys()).toEqual(
    expect.arrayContaining(shelves.map((shelf) => `./catalog/catalog-${shelf}.svg`)),
  );
});

it('takes a text for a built-in picture only where it names one', () => {
  expect(resolveImageAsset('BACKGROUND_PRESETS.2')).toMatch(/waves/);
  // Both names stand for the same imported file.
  expect(resolveImageAsset('USER_AVATAR')).toBe(IMAGE_ASSETS.BROKEN);
  // The number of steps of each guide. They count from 1 in the paths, and with two kinds each
  // this makes 2 × 3 + 2 × 4 = 14 paths.
  const steps = { MORE_MENU: 3, TAKE_ASSIGNMENT: 4 };
  const training = Object.entries(steps).flatMap(([name, count]) =>
    ['MOBILE', 'WEB'].flatMap((kind) =>
      Array.from({ length: count }, (_, step) => `TRAINING_WF.${name}_${kind}_${step + 1}`),
    ),
  );
  const first = ['CHECK_PROFILE', 'EDIT_PROFILE', 'GET_HELP'];
  for (const path of [...training, ...first.map((name) => `EXISTING_EMPLOYEE_WF.${name}`)]) {
    expect(resolveImageAsset(path)).toContain(`${path}.svg`);
  }
  // Each fails differently: a list isn't a string, 6 is past the last index 5, there is no fifth
  // step, `constructor` is inherited and not an own key, and an address has no matching first
  // part.
  for (const text of [
    'BACKGROUND_PRESETS',
    'BACKGROUND_PRESETS.6',
    'TRAINING_WF.TAKE_ASSIGNMENT_WEB_5',
    'constructor.name',
    'https://x.io/a.png',
  ]) {
    expect(resolveImageAsset(text)).toBe(text);
  }
});
