import { imageHelpers } from '#/core/utilities/imageHelpers';
import { takeStart } from '#/core/utilities/takeStart';

/** A file that somebody is about to send. */
export interface Attachment {
  readonly file: Blob;
  /** The file's own name, shortened. */
  readonly shownName: string;
  /** Of a picture: an address that shows it. */
  readonly pictureUrl?: string;
  /** Of a picture that was drawn anew, and has no name itself. */
  readonly uploadName?: string;
  /** It was sent, but nobody has answered: the date of the newest message before it. */
  readonly unansweredSince?: string;
}

const LONGEST_SIDE = 1024;
const LONGEST_NAME = 20;

/** Gets a file ready to be looked at and sent. A picture straight from the device's camera is made smaller. */
export async function readAttachment(file: File, isFromCamera = false): Promise<Attachment> {
  const plain = { file, shownName: shortenFileName(file.name) };
  // Browsers draw no TIFF.
  if (!file.type.startsWith('image/') || file.type.startsWith('image/tif')) return plain;
  const picture = { ...plain, pictureUrl: URL.createObjectURL(file) };
  const image = new Image();
  image.src = picture.pictureUrl;
  try {
    await image.decode();
    if (!isFromCamera) return picture;
    const smaller = await imageHelpers.createImg(image, LONGEST_SIDE);
    return { ...picture, file: smaller, uploadName: file.name };
  } catch {
    releaseAttachment(picture);
    return plain;
  }
}

/** Lets go of the memory behind its picture. */
export function releaseAttachment(attachment: Attachment | undefined): void {
  if (attachment?.pictureUrl) URL.revokeObjectURL(attachment.pictureUrl);
}

/** "quarterly-report-final-summary.pdf" is shown as "quarterly-report-fin...pdf". */
function shortenFileName(name: string): string {
  const end = name.lastIndexOf('.');
  const start = end < 0 ? name : name.slice(0, end);
  const extension = end < 0 ? '' : name.slice(end + 1);
  return start.length > LONGEST_NAME ? `${takeStart(start, LONGEST_NAME)}...${extension}` : name;
}
