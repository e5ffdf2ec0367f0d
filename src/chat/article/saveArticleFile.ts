import { deviceServices } from '#/backend/shells/deviceServices';
import { platformDetect } from '#/backend/shells/platformDetect';
import { saveInBrowser } from '#/backend/shells/saveInBrowser';

/** Saves an article where no page can show it: in the mobile application, and in Teams. */
export async function displayDownloadDialog(data: Blob): Promise<void> {
  const name = `tellwyn_PDF_download.${data.type.split('/')[1] ?? 'pdf'}`;
  if (!platformDetect.isAndroidApp() && !platformDetect.isIOSApp()) {
    saveInBrowser(data, name);
    return;
  }
  try {
    await deviceServices.openFile(data, name);
  } catch (error) {
    console.error(`Error: ${String(error)}`);
  }
}
