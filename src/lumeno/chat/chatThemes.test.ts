/*
 * Checks how pixel lengths are rounded into rem and how an unknown Teams theme name is refused.
 */
import { expect, test } from 'vitest';
import { buildTeamsChatTheme } from './chatThemes';
import { pxToRem } from './pxToRem';

test('lengths in pixels become lengths in rem, of four decimals', () => {
  // Halves round away from zero: 0.5 / 16 is 0.03125, which becomes 0.0313, and -0.5 mirrors it.
  const lengths = [9999, -42, 0.5, -0.5, 32 / 2.333, 0, Number.NaN].map((px) => pxToRem(px));
  expect(lengths).toEqual(
    [624.9375, -2.625, 0.0313, -0.0313, 0.8573, 0, 0].map((rem) => `${rem}rem`),
  );
  expect([pxToRem(15, 10), pxToRem(16, 0)]).toEqual(['1.5rem', '1rem']);
});

test('a Teams theme that is not there is named', () => {
  expect(() => buildTeamsChatTheme('slack')).toThrow(
    'slack is invalid. Must be one of: teamsDarkTheme, teamsHighContrastTheme, teamsTheme',
  );
});
