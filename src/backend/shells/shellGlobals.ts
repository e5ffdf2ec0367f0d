/**
 * What the two shells put on the page's window before the application loads.
 * Every service may be missing: an older shell, or one built without it.
 */
export interface MobileShell {
  readonly platformId?: string;
  readonly device?: MobileDevice;
  readonly buildInfo?: {
    readonly installDate?: string;
    readonly packageName?: string;
    readonly version?: string;
  };
  readonly storage?: NativeStorage;
  readonly push?: PushService;
  readonly screen?: MobileScreen;
  readonly statusBar?: StatusBarService;
  readonly appVersion?: { readonly getVersionNumber: () => Promise<string> };
  readonly universalLinks?: {
    readonly subscribe: (eventName: string, handler: (event: { url: string }) => void) => void;
  };
  readonly camera?: { readonly getPicture: (options: PictureOptions) => Promise<string> };
  readonly dialogs?: DeviceDialogs;
  readonly inAppBrowser?: {
    readonly open: (url: string, target: string, options?: string) => InAppWindow;
  };
  readonly barcodeScanner?: {
    readonly scan: (
      onResult: (result: { readonly text?: string }) => void,
      onError: (error: unknown) => void,
      options: ScanOptions,
    ) => void;
  };
  readonly fileSystem?: {
    /** The file behind an address that the camera or the photo library has given. */
    readonly openFile: (
      address: string,
      onFile: (file: File) => void,
      onError: (error: unknown) => void,
    ) => void;
  };
  readonly files?: {
    /** Writes into the application's own data, over an older file of the name. Gives the file's address. */
    readonly write: (folder: string, name: string, data: Blob) => Promise<string>;
    /** Hands a file to the application that the person has for its kind. */
    readonly open: (address: string, mediaType: string) => Promise<void>;
  };
}

export interface MobileDevice {
  /** "iOS" or "Android". */
  readonly platform: string;
  /** Of the system. */
  readonly version: string;
  readonly uuid: string;
}

/** Key-value storage that outlives the web view's own. */
export interface NativeStorage {
  readonly getItem: (
    key: string,
    onValue: (value: unknown) => void,
    onError: (error: unknown) => void,
  ) => void;
  readonly setItem: (
    key: string,
    value: unknown,
    onDone: () => void,
    onError: (error: unknown) => void,
  ) => void;
  readonly removeItem: (key: string, onDone: () => void, onError: (error: unknown) => void) => void;
}

export interface PushService {
  readonly init: (options: {
    readonly android: { readonly icon: string; readonly senderID: string };
    readonly ios: { readonly alert: 'true'; readonly badge: 'true'; readonly sound: 'true' };
  }) => PushChannel;
}

export interface PushChannel {
  on(eventName: 'registration', handler: (event: { registrationId: string }) => void): void;
  on(eventName: 'notification', handler: (event: PushNotification) => void): void;
  on(eventName: 'error', handler: (error: { message?: string }) => void): void;
}

export interface PushNotification {
  readonly additionalData?: {
    /** It arrived while the application was open. */
    readonly foreground?: boolean;
    readonly url?: string;
    readonly data?: { readonly url?: string };
  };
}

export interface MobileScreen {
  readonly getSize: () => Promise<{ readonly width: number; readonly height: number }>;
  readonly lockOrientation: (orientation: 'portrait') => void;
}

export interface StatusBarService {
  /** Dark text. */
  readonly styleDefault: () => void;
  /** Light text. */
  readonly styleBlackTranslucent: () => void;
}

export interface PictureOptions {
  readonly cameraDirection: number;
  readonly correctOrientation: boolean;
  readonly destinationType: 'fileUri';
  readonly encodingType: 'jpeg';
  readonly mediaType: 'picture';
  readonly quality: number;
  readonly sourceType: 'camera' | 'photoLibrary';
}

export interface ScanOptions {
  readonly disableAnimations: boolean;
  readonly disableSuccessBeep: boolean;
  readonly preferFrontCamera: boolean;
  readonly prompt: string;
  /** Milliseconds. */
  readonly resultDisplayDuration: number;
  readonly saveHistory: boolean;
  readonly showFlipCameraButton: boolean;
  readonly showTorchButton: boolean;
  readonly torchOn: boolean;
}

/** The callbacks get the number of the pressed button, counted from 1. */
export interface DeviceDialogs {
  readonly alert: (
    content: string,
    callback: () => void,
    title: string,
    buttons: readonly string[],
  ) => void;
  readonly confirm: (
    content: string,
    callback: (buttonIndex: number) => void,
    title: string,
    buttons: readonly string[],
  ) => void;
  readonly prompt: (
    content: string,
    callback: (answer: { buttonIndex: number; input1: string | null }) => void,
    title: string,
    buttons: readonly string[],
    defaultText: string,
  ) => void;
}

/** A browser window that the mobile shell draws over the application. */
export interface InAppWindow {
  addEventListener(eventName: 'loadstart', handler: (event: { url: string }) => void): void;
  addEventListener(eventName: 'exit', handler: () => void): void;
  readonly executeScript: (
    script: { readonly code: string },
    onResult?: (results: readonly unknown[]) => void,
  ) => void;
  readonly close: () => void;
}

export interface DesktopBridge {
  readonly getAppName: () => string;
  /** "darwin" means macOS. */
  readonly getOSPlatform: () => string;
  readonly getOSHostName: () => string;
  readonly getAppVersion: () => string;
  readonly ipcSend: (channel: string, payload?: unknown) => void;
  readonly ipcOn: (channel: string, handler: (event: unknown, data: unknown) => void) => void;
  /** Gives null when the person cancels. */
  readonly prompt?: (options: {
    readonly buttons: readonly string[];
    readonly label: string;
    readonly title: string;
    readonly value: string;
  }) => Promise<string | null>;
  readonly showSaveDialog?: (options: {
    readonly defaultPath: string;
  }) => Promise<{ readonly canceled?: boolean; readonly filePath?: string }>;
  /** Fetches over the shell's own HTTP or HTTPS client, which no cross-origin rule binds. */
  readonly request?: (protocol: 'http' | 'https', url: string) => Promise<DesktopAnswer>;
  readonly invoke?: (channel: string, payload?: unknown) => Promise<unknown>;
}

export interface DesktopAnswer {
  readonly status: number;
  /** Streams the body into a new file; when that breaks off it leaves none, and rejects. */
  readonly saveTo: (filePath: string) => Promise<void>;
}

declare global {
  interface Window {
    /** The mobile shell's platform object, defined by its own script. */
    mobileShell?: MobileShell;
    desktopShell?: DesktopBridge;
  }
}

export function hasMobilePlatform(): boolean {
  return Boolean(globalThis.window?.mobileShell);
}

export function hasDesktopBridge(): boolean {
  return Boolean(globalThis.window?.desktopShell);
}
