import { deploymentSettings } from '#/core/deploymentSettings';
import './shellGlobals';

declare global {
  interface Window {
    /** Set by the start-up, before anything else, when the desktop shell's bridge is there. */
    isDesktopMode?: boolean;
  }
}

const pageWindow = globalThis.window as Window | undefined;
const pageUserAgent = globalThis.navigator?.userAgent ?? '';
const deviceId = pageWindow?.mobileShell?.device?.uuid ?? 'no-found';

/** Where the application runs. Tests of a browser or system take another user agent than the page's own. */
export const platformDetect = {
  isMobileShell: (page = pageWindow): boolean => Boolean(page?.mobileShell),
  isDesktopShell: (page = pageWindow): boolean => Boolean(page?.isDesktopMode),
  isIOSApp: (): boolean => pageWindow?.mobileShell?.device?.platform === 'iOS',
  isAndroidApp: (): boolean => pageWindow?.mobileShell?.device?.platform === 'Android',
  isMacDesktopShell: (): boolean =>
    platformDetect.isDesktopShell() && readDesktopSystem() === 'darwin',
  isWindowsDesktopShell: (): boolean =>
    platformDetect.isDesktopShell() && readDesktopSystem() !== 'darwin',

  isIOS: (userAgent = pageUserAgent): boolean => /iPad|iPhone|iPod/.test(userAgent),
  isIpad: (userAgent = pageUserAgent): boolean => userAgent.indexOf('iPad') > 0,
  isAndroidWeb: (userAgent = pageUserAgent): boolean => userAgent.includes('Android'),
  isMacOS: (userAgent = pageUserAgent): boolean => /macintosh/i.test(userAgent),
  isWindows: (userAgent = pageUserAgent): boolean => /windows/i.test(userAgent),

  isChrome(): boolean {
    if (!pageWindow?.navigator) return false;
    const { userAgent, vendor } = pageWindow.navigator;
    return userAgent.includes('Chrome') && vendor.includes('Google Inc');
  },
  /** The place of "Firefox/" in the user agent, or false. */
  isFirefox(userAgent = navigator.userAgent): number | false {
    const position = userAgent.indexOf('Firefox/');
    return position > 0 && position;
  },
  /** The major version of Internet Explorer or of the first Edge, or false. */
  isIE(userAgent = navigator.userAgent): number | false {
    const version =
      /.MSIE (\d+)/.exec(userAgent) ??
      /.Trident\/.*rv:(\d+)/.exec(userAgent) ??
      /.Edge\/(\d+)/.exec(userAgent);
    return version !== null && Number(version[1]);
  },

  /** Whether another page frames this one; Teams is the case that matters, and any framing page counts. */
  isMSTeams(page = pageWindow): boolean {
    if (!page) return false;
    return (
      page.self !== page.top ||
      page.name === 'embedded-page-container' ||
      page.name === 'extension-tab-frame'
    );
  },

  isNexus1: (): boolean => deviceId === deploymentSettings.nexusDeviceIds?.nexus1,
  isNexus6: (): boolean => deviceId === deploymentSettings.nexusDeviceIds?.nexus6,
};

function readDesktopSystem(): string | undefined {
  return pageWindow?.desktopShell?.getOSPlatform();
}
