import { picturePicker } from './picturePicker';
import { platformDetect } from './platformDetect';
import type { ScanOptions } from './shellGlobals';

const SCAN_OPTIONS: ScanOptions = {
  disableAnimations: true,
  disableSuccessBeep: false,
  preferFrontCamera: false,
  prompt: 'Place a barcode inside the scan area',
  resultDisplayDuration: 500,
  saveHistory: true,
  showFlipCameraButton: true,
  showTorchButton: true,
  torchOn: false,
};

/** What the mobile shell offers besides what browsers do. Elsewhere, and without the service, nothing happens. */
export const deviceServices = {
  /** On devices only newer systems give the page one of its own. */
  hasFileChooser(): boolean {
    if (!platformDetect.isMobileShell()) return true;
    const version = Number.parseInt(window.mobileShell?.device?.version ?? '', 10);
    return platformDetect.isIOSApp() && version > 9;
  },

  scanCode(onCode: (text: string) => void): void {
    window.mobileShell?.barcodeScanner?.scan(
      ({ text }) => {
        if (text) onCode(text);
      },
      (error) => console.error(error),
      SCAN_OPTIONS,
    );
  },

  /** "Image" is the photo library. Nothing happens when the person has changed their mind. */
  takePicture(source: 'Image' | 'Camera', onPicture: (file: File) => void): void {
    picturePicker.selectCameraOrImage(source, (address) =>
      deviceServices.openPicture(address, onPicture),
    );
  },

  /** The picture behind an address that the camera or the photo library has given. */
  openPicture(address: string, onPicture: (file: File) => void): void {
    window.mobileShell?.fileSystem?.openFile(address, onPicture, () => undefined);
  },

  /** Keeps the file on the device, and hands it to the application that the person has for its kind. */
  async openFile(data: Blob, name: string): Promise<void> {
    const files = window.mobileShell?.files;
    const address = await files?.write('Download', name, data);
    if (address) await files?.open(address, data.type);
  },
};
