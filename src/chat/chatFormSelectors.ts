import { platformDetect } from '#/backend/shells/platformDetect';
import type { RootState } from '#/core/store/rootState';
import { EXTENSION_MIME_TYPES } from './extensionMimeTypes';

/** For the `accept` of a file picker: the company's allowed files, or null before they are known. */
export function getAcceptedFileTypes({ tenant }: RootState): string | null {
  const { allowedExtensions } = tenant.entity;
  if (allowedExtensions.length === 0) return null;
  // The iOS shell's picker knows extensions only.
  const isShellOnIOS = platformDetect.isMobileShell() && !platformDetect.isAndroidApp();
  return allowedExtensions
    .map((extension) => (isShellOnIOS ? extension : EXTENSION_MIME_TYPES[extension.toLowerCase()]))
    .filter(Boolean)
    .join(', ');
}
