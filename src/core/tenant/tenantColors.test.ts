import { expect, test } from 'vitest';
import { computeTenantColors } from './tenantColors';

test.each([
  [{ primary: null, header: null }, ['#cccccc', '#000', '#cccccc', '#000', '#b8b8b8']],
  [{ primary: '#2db59e', header: null }, ['#2db59e', '#000', '#2db59e', '#000', '#259481']],
  [{ primary: 'no colour', header: 'navy' }, ['#cccccc', '#000', '#000080', '#fff', '#b8b8b8']],
  [{ primary: '#0a5', header: '#fff' }, ['#00aa55', '#fff', '#ffffff', '#000', '#008141']],
  [{ primary: '#003366', header: '#eee' }, ['#003366', '#fff', '#eeeeee', '#000', '#003366']],
])('%j', ({ primary, header }, expected) => {
  const colors = computeTenantColors({ tenantPrimaryColor: primary, tenantHeaderColor: header });
  const names = ['primary', 'on-primary', 'header', 'on-header', 'link'] as const;
  expect(names.map((name) => colors[`--tenant-${name}`])).toEqual(expected);
});

test('shades lose lightness by points, never below black', () => {
  const colors = computeTenantColors({ tenantPrimaryColor: '#003366', tenantHeaderColor: null });
  expect([colors['--tenant-primary-15'], colors['--tenant-primary-30']]).toEqual([
    '#000d1a',
    '#000000',
  ]);
});
