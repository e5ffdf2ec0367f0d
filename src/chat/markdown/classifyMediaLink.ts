import { IMAGE_FILE, MARKDOWN_IMAGE, MARKDOWN_LINK, MEDIA_FILE, VIDEO_PAGE } from './mediaPatterns';

export type MediaKind = 'embedVideo' | 'nativeVideo' | 'imageLink';

/** The kind of video or picture to which an address anywhere in the text leads. */
export function classifyMediaLink(text: string): MediaKind | undefined {
  if (VIDEO_PAGE.test(text) && text.startsWith('http')) return 'embedVideo';
  if (MEDIA_FILE.test(text)) return 'nativeVideo';
  if (MARKDOWN_IMAGE.test(text)) return 'imageLink';
  const isImage = /^https?:/i.test(text) && IMAGE_FILE.test(text) && !MARKDOWN_LINK.test(text);
  return isImage ? 'imageLink' : undefined;
}

/** The same, for a paragraph that is nothing but the address, or holds a markdown picture. */
export function findParagraphMedia(paragraph: string): MediaKind | undefined {
  const isAddressOnly = /^https?:\S+$/i.test(paragraph);
  return isAddressOnly || MARKDOWN_IMAGE.test(paragraph) ? classifyMediaLink(paragraph) : undefined;
}
