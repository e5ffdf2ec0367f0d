import './shellGlobals';

/** Which build of which shell runs the page, for error reports. Nothing in a browser. */
export function describeShell(): object {
  const { mobileShell, desktopShell } = window;
  if (mobileShell) return { ...mobileShell.buildInfo, platform: mobileShell.device?.platform };
  if (!desktopShell) return {};
  return {
    name: desktopShell.getAppName(),
    platform: desktopShell.getOSPlatform(),
    version: desktopShell.getAppVersion(),
  };
}
