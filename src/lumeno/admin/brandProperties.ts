import { colord, extend } from 'colord';
import namesPlugin from 'colord/plugins/names';

extend([namesPlugin]);

export interface AdminTheme {
  /** Any CSS colours. */
  readonly color?: { readonly primary: string; readonly secondary: string };
}

/** The company's colours, and what can be read on them, as custom properties of the whole page. */
export function createBrandProperties({
  primary,
  secondary,
}: NonNullable<AdminTheme['color']>): Readonly<Record<`--${string}`, string>> {
  const brand = colord(primary).isValid() ? primary : undefined;
  const second = colord(secondary).isValid() ? secondary : brand;
  return {
    ...(brand && { '--brand-color': brand, '--brand-text-color': chooseTextColor(brand) }),
    ...(second && {
      '--secondary-color': second,
      '--secondary-text-color': chooseTextColor(second),
    }),
  };
}

/** Black on light grounds, by their brightness as the eye weighs red, green and blue. */
function chooseTextColor(ground: string): '#000' | '#FFF' {
  const { r, g, b } = colord(ground).toRgb();
  return (r * 299 + g * 587 + b * 114) / 1000 >= 128 ? '#000' : '#FFF';
}
