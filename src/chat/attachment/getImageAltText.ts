import { MARKDOWN_IMAGE } from '#/chat/markdown/mediaPatterns';

/** What screen readers say for a picture: the name of its file, and the words that came with it. */
export function getImageAltText(address: string, source = ''): string {
  const path = /^(.*)\.(?:gif|jpg|jpeg|png|svg)/.exec(address)?.[1];
  if (!path) return 'No alternative text found from source';
  const name = path.split('/').at(-1) ?? '';
  const words = MARKDOWN_IMAGE.exec(source)?.[1];
  return words ? `${name} ${words}` : name;
}
