import { saveBlobAsFile } from '#/backend/shells/saveBlobAsFile';

/** Saves an article where no page can show it: in the mobile application, and in Teams. */
export async function displayDownloadDialog(data: Blob): Promise<void> {
  try {
    await saveBlobAsFile(data, 'tellwyn_PDF_download');
  } catch (error) {
    console.error(`Error: ${String(error)}`);
  }
}
