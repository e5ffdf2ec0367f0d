import { readdirSync } from 'node:fs';
import { expect, it } from 'vitest';
import { IMAGE_ASSETS } from './imageAssets';
import { imagesContext } from './imagesContext';
import { INTEGRATION_LOGOS } from './integrationLogos';
import { LINE_ICONS } from './lineIcons';
import { resolveImageAsset } from './resolveImageAsset';

it('lists exactly the pictures that the images folder holds', () => {
  const files = readdirSync('public/images', { recursive: true, withFileTypes: true })
    .filter((entry) => entry.isFile())
    .map(({ parentPath, name }) => `${parentPath}/${name}`.replace('public/images', '.'))
    .toSorted((a, b) => (a < b ? -1 : 1));
  expect(imagesContext.keys()).toEqual(files);
  expect(imagesContext.load('./loading.gif')).toBe(IMAGE_ASSETS.LOADING);
  expect(() => imagesContext.load('loading.gif')).toThrow('loading.gif');
});

it('has a file for each card icon and each logo, under the name that records give', () => {
  const cards = Object.keys(LINE_ICONS.CardIcons).map(
    (name) => `/images/cards/cards${name.replace(/[A-Z]/g, '-$&').toLowerCase()}.svg`,
  );
  const addresses = imagesContext.keys().map(imagesContext.load);
  expect(addresses).toEqual(
    expect.arrayContaining([...cards, ...Object.values(INTEGRATION_LOGOS)]),
  );
});

it('takes a text for a built-in picture only where it names one', () => {
  expect(resolveImageAsset('BACKGROUND_PRESETS.2')).toMatch(/waves/);
  expect(resolveImageAsset('USER_AVATAR')).toBe(IMAGE_ASSETS.BROKEN);
  for (const text of [
    'BACKGROUND_PRESETS',
    'BACKGROUND_PRESETS.6',
    'constructor.name',
    'https://x.io/a.png',
  ]) {
    expect(resolveImageAsset(text)).toBe(text);
  }
});
