import { useLayoutEffect } from 'react';
import { computeTenantColors } from '#/core/tenant/tenantColors';
import { createBrandProperties, type AdminTheme } from './brandProperties';

const STYLE_ID = 'theme-custom-properties';

/** Gives the whole page the company's colours while a frame is on it. */
export function useBrandProperties({ color }: AdminTheme): void {
  useLayoutEffect(() => {
    if (!color) return undefined;
    const properties = {
      ...createBrandProperties(color),
      // The application sets these by itself, at the root element; pages of the kit alone have no store for it.
      ...computeTenantColors({
        tenantPrimaryColor: color.primary,
        tenantHeaderColor: color.secondary,
      }),
    };
    const declarations = Object.entries(properties).map((pair) => pair.join(': '));
    const style = document.createElement('style');
    style.id = STYLE_ID;
    style.textContent = `:root { ${declarations.join('; ')} }`;
    document.getElementById(STYLE_ID)?.remove();
    document.head.append(style);
    return () => style.remove();
  }, [color]);
}
