import { platformDetect } from '#/backend/shells/platformDetect';

declare module '#/backend/shells/shellGlobals' {
  interface MobileShell {
    readonly files?: {
      /** Writes into the application's own data, over an older file of the name. Gives the file's address. */
      readonly write: (folder: string, name: string, data: Blob) => Promise<string>;
      /** Hands a file to the application that the person has for its kind. */
      readonly open: (address: string, mediaType: string) => Promise<void>;
    };
  }
}

/** Saves an article where no page can show it: in the mobile application, and in Teams. */
export async function displayDownloadDialog(data: Blob): Promise<void> {
  const name = `tellwyn_PDF_download.${data.type.split('/')[1] ?? 'pdf'}`;
  if (!platformDetect.isAndroidApp() && !platformDetect.isIOSApp()) {
    saveInBrowser(data, name);
    return;
  }
  const files = window.mobileShell?.files;
  try {
    const address = await files?.write('Download', name, data);
    if (address) await files?.open(address, data.type);
  } catch (error) {
    console.error(`Error: ${String(error)}`);
  }
}

function saveInBrowser(data: Blob, name: string): void {
  const address = URL.createObjectURL(data);
  const link = document.createElement('a');
  link.href = address;
  link.download = name;
  link.click();
  // The browser has begun to read it by then.
  setTimeout(() => URL.revokeObjectURL(address), 60_000);
}
