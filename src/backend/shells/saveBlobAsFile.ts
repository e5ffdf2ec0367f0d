import { deviceServices } from './deviceServices';
import { platformDetect } from './platformDetect';
import { saveInBrowser } from './saveInBrowser';

/**
 * Saves what the server has sent or the page has made, named after its kind: `saveBlobAsFile(file, 'Survey Report')`
 * gives "Survey Report.csv". The mobile application also opens it. Rejects when the device refuses the file.
 */
export async function saveBlobAsFile(data: Blob, baseName: string): Promise<void> {
  const kind = /^[^/;]+\/([^;\s]+)/.exec(data.type)?.[1];
  const name = kind ? `${baseName}.${kind}` : baseName;
  if (platformDetect.isAndroidApp() || platformDetect.isIOSApp()) {
    await deviceServices.openFile(data, name);
  } else saveInBrowser(data, name);
}
