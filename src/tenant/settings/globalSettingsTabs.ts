import type { RouteKey } from '#/core/routes/routeTable';
import type { MenuPermissionEntry } from '#/core/users/hasMenuPermission';
import type { MessageId } from '#/i18n/messageIds';

interface SettingsTab extends MenuPermissionEntry {
  readonly text: MessageId;
  readonly route: RouteKey;
}

export const GLOBAL_SETTINGS_TABS: readonly SettingsTab[] = [
  { text: 'console.settings.branding', route: 'admin.globalSettings.branding' },
  { text: 'console.settings.notifications', route: 'admin.globalSettings.notifications' },
  {
    text: 'console.settings.link_metadata',
    route: 'admin.globalSettings.linkMetadata',
    web_menu: 'linkCustomization',
  },
  { text: 'console.settings.email_policy', route: 'admin.globalSettings.emailPolicy' },
  { text: 'console.settings.customization', route: 'admin.globalSettings.menu' },
  { text: 'console.settings.files', route: 'admin.globalSettings.files' },
  { text: 'console.settings.help', route: 'admin.globalSettings.help' },
  { text: 'console.settings.vtn', route: 'admin.globalSettings.vtn' },
];
