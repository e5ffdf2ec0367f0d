import { picturePicker } from '#/backend/shells/picturePicker';

interface ScanOptions {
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

declare module '#/backend/shells/shellGlobals' {
  interface MobileShell {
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
  }
}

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

/** What the mobile shell adds to the ways of attaching something. */
export const deviceServices = {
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
      window.mobileShell?.fileSystem?.openFile(address, onPicture, () => undefined),
    );
  },
};
