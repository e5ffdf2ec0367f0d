import type { RouteKey } from '#/core/routes/routeTable';
import type { MenuPermissionEntry } from '#/core/users/hasMenuPermission';
import type { MessageId } from '#/i18n/messageIds';

interface SettingsTab extends MenuPermissionEntry {
  readonly text: MessageId;
  /** A tab is shown once a page stands behind its route. */
  readonly route: RouteKey;
}

export const GLOBAL_SETTINGS_TABS: readonly SettingsTab[] = [
  { text: 'ui.settings.branding', route: 'admin.globalSettings.branding' },
  { text: 'ui.settings.notifications', route: 'admin.globalSettings.notifications' },
  {
    text: 'ui.settings.link_metadata',
    route: 'admin.globalSettings.linkMetadata',
    web_menu: 'linkCustomization',
  },
  { text: 'ui.settings.email_policy', route: 'admin.globalSettings.emailPolicy' },
  { text: 'ui.settings.customization', route: 'admin.globalSettings.menu' },
  { text: 'ui.settings.files', route: 'admin.globalSettings.files' },
  { text: 'ui.settings.help', route: 'admin.globalSettings.help' },
  { text: 'ui.settings.vtn', route: 'admin.globalSettings.vtn' },
];
