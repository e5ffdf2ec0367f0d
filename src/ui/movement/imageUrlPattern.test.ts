/*
 * Checks that letter case and a query don't matter, while a fragment or a further ending rules an
 * address out.
 */
import { expect, test } from 'vitest';
import { IMAGE_URL_PATTERN } from './imageUrlPattern';

test.each([
  ['Team.PNG', true],
  ['https://files.example/a/photo.jpg?width=480', true],
  ['https://files.example/render/png', true],
  ['photo.jpg#top', false],
  ['photo.jpeg.txt', false],
  ['photo.webp', false],
])('%s is a picture: %s', (address, isPicture) => {
  expect(IMAGE_URL_PATTERN.test(address)).toBe(isPicture);
});
