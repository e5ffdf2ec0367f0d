import { expect, test } from 'vitest';
import { placeFloating } from './placeFloating';

const VIEW = { width: 1000, height: 800 };
const PANEL = { width: 200, height: 300 };
const anchorAt = (left: number, top: number) => ({ left, top, width: 100, height: 40 });

test.each([
  ['below its anchor', anchorAt(300, 100), 'bottom start', { left: 300, top: 144 }],
  [
    'with its end at the end of the anchor',
    anchorAt(300, 100),
    'bottom end',
    { left: 200, top: 144 },
  ],
  [
    'above, where below is too little room',
    anchorAt(300, 700),
    'bottom start',
    { left: 300, top: 396 },
  ],
  ['below, where above is too little room', anchorAt(300, 50), 'top', { left: 250, top: 94 }],
  [
    'inside the window at its right edge',
    anchorAt(950, 100),
    'bottom start',
    { left: 792, top: 144 },
  ],
  ['inside the window at its left edge', anchorAt(0, 100), 'bottom end', { left: 8, top: 144 }],
] as const)('a panel stands %s', (_, anchor, placement, expected) => {
  expect(placeFloating(anchor, PANEL, VIEW, placement)).toMatchObject(expected);
});

test('a list too long for any side scrolls on the wished one while that has room', () => {
  const tall = { width: 200, height: 2000 };
  const placeAt = (top: number) => placeFloating(anchorAt(300, top), tall, VIEW, 'bottom start');
  expect(placeAt(500)).toMatchObject({ top: 544, maxHeight: 248 });
  expect(placeAt(650)).toMatchObject({ top: 8, maxHeight: 638 });
});
