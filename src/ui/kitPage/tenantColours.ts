/** A dark colour and a light one: texts must stay readable on and in both. */
const TENANT_COLOURS = {
  blue: { primary: '#2f5bd7', onPrimary: '#fff', link: '#2f5bd7' },
  amber: { primary: '#f0b429', onPrimary: '#000', link: '#e0a111' },
} as const;

export type TenantName = keyof typeof TENANT_COLOURS;

export function wearTenantColours(name: TenantName): void {
  const { primary, onPrimary, link } = TENANT_COLOURS[name];
  const { style } = document.documentElement;
  style.setProperty('--tenant-primary', primary);
  style.setProperty('--tenant-on-primary', onPrimary);
  style.setProperty('--tenant-link', link);
  for (const points of [5, 10, 15, 30]) {
    const darker = `hsl(from ${primary} h s calc(l - ${points}))`;
    style.setProperty(`--tenant-primary-${points}`, darker);
  }
}
