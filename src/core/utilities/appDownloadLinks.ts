import { deploymentSettings } from '#/core/deploymentSettings';

/** Where people get the mobile and desktop application: `androidUrl`, `iosUrl`, `desktopAppUrl`. */
export const APP_DOWNLOAD_LINKS = deploymentSettings.appDownloadLinks ?? {};
