import { colord, extend, type Colord } from 'colord';
import a11yPlugin from 'colord/plugins/a11y';
import namesPlugin from 'colord/plugins/names';
import type { TenantBrandColors } from './tenantSelectors';

extend([a11yPlugin, namesPlugin]);

const NO_COLOR = '#ccc';

/**
 * What the company's two colours give the page, as custom properties of the root element: the colours, what is
 * written on them, their darker shades by percentage points, and a link colour that can be read on white.
 */
export function computeTenantColors({
  tenantPrimaryColor,
  tenantHeaderColor,
}: TenantBrandColors): Readonly<Record<`--tenant-${string}`, string>> {
  const primary = readColor(tenantPrimaryColor) ?? colord(NO_COLOR);
  const header = readColor(tenantHeaderColor) ?? primary;
  const isReadableLink = primary.isReadable('#fff', { level: 'AA', size: 'normal' });
  return {
    '--tenant-primary': primary.toHex(),
    '--tenant-on-primary': chooseTextColor(primary),
    '--tenant-primary-5': darken(primary, 5),
    '--tenant-primary-10': darken(primary, 10),
    '--tenant-primary-15': darken(primary, 15),
    '--tenant-primary-30': darken(primary, 30),
    '--tenant-header': header.toHex(),
    '--tenant-on-header': chooseTextColor(header),
    '--tenant-header-5': darken(header, 5),
    '--tenant-header-10': darken(header, 10),
    '--tenant-link': darken(primary, isReadableLink ? 0 : 8),
  };
}

/** A colour that nobody can read counts as none. */
function readColor(text: string | null): Colord | undefined {
  const color = colord(text ?? '');
  return color.isValid() ? color : undefined;
}

function chooseTextColor(background: Colord): string {
  return background.isReadable('#fff', { level: 'AA', size: 'large' }) ? '#fff' : '#000';
}

function darken(color: Colord, points: number): string {
  return color.darken(points / 100).toHex();
}
