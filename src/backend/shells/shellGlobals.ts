/** What the desktop shell puts on the page's window before the application loads. */
export interface DesktopBridge {
  readonly getAppName: () => string;
  readonly getOSPlatform: () => string;
  readonly getOSHostName: () => string;
  readonly getAppVersion: () => string;
  readonly ipcSend: (channel: string, payload?: unknown) => void;
  readonly ipcOn: (channel: string, handler: (event: unknown, data: unknown) => void) => void;
}

declare global {
  interface Window {
    /** The mobile shell's platform object, defined by its own script. */
    mobileShell?: { readonly platformId?: string };
    desktopShell?: DesktopBridge;
  }
}

export function hasMobilePlatform(): boolean {
  return Boolean(globalThis.window?.mobileShell);
}

export function hasDesktopBridge(): boolean {
  return Boolean(globalThis.window?.desktopShell);
}
