/*
 * Checks that both text colours follow one given colour, with greys 148 and 149 on either side of
 * white's limit.
 */
import { expect, test } from 'vitest';
import { createTheme } from './createTheme';

test.each([
  [undefined, '#000'],
  ['#108a79', '#fff'],
  ['#2db59e', '#000'],
  ['rgb(148, 148, 148)', '#fff'],
  ['rgb(149, 149, 149)', '#000'],
])('on the colour %s one reads %s', (colour, text) => {
  const { brandTenant } = createTheme(colour);
  expect(brandTenant.textColorPrimary).toBe(text);
  expect(brandTenant.textColorHeader).toBe(text);
});
