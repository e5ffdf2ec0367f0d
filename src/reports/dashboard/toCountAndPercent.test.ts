import { expect, test } from 'vitest';
import { toCountAndPercent } from './toCountAndPercent';

test.each([
  [0, 9, '0%'],
  [1, 3, '34%'],
  [7, 100, '7%'],
  [3, 200, '2%'],
  [100, 100, '100%'],
  [3, 0, '-'],
  [3, '-', '-'],
])('%s of %s is %s', (total, totalInteractions, percent) => {
  const entry = { total, title: 'Parking', key: 'one' };
  expect(toCountAndPercent({ entry, totalInteractions })).toEqual({
    count: total,
    percent,
    title: 'Parking',
    key: 'one',
  });
});
