import { VIDEO_PAGE } from '#/chat/markdown/mediaPatterns';

/** Stands behind a link that opens in a new window. */
export const NEW_WINDOW = '{:target="_blank"}';

const EMAIL = String.raw`[\w.-]+@[A-Za-z\d-]+(?:\.[A-Za-z\d-]+)*`;
const ADDRESS = String.raw`[a-z]+:\/+(?:[^\s()]|\([^\s()]*\))+`;
const TAG = String.raw`\{[!$%^@&*#+/][^\s{}]+\}`;

const EMAIL_LINK = String.raw`\[(?<emailText>[^\]]+)\]\((?:mailto:)?(?<email>${EMAIL})\)`;
const LINK = String.raw`\[(?<linkText>[^\]]+)\]\((?<address>${ADDRESS})\)(?<target>\{:target="_blank"\})?`;

/**
 * An e-mail link, a link or a tag. Groups: emailText, email; linkText, address, target; tag. With the group `picture` it
 * is a picture instead, and no chip: Safari learned late to look behind for the "!".
 */
export const CHIP = new RegExp(`(?<picture>!)?(?:${EMAIL_LINK}|${LINK})|(?<tag>${TAG})`);

/** The whole text is one, for fields in which people enter them. */
export const WHOLE_EMAIL = new RegExp(`^${EMAIL}$`);
export const WHOLE_ADDRESS = /^[a-z]+:\/+[^\s#]+(?:#[^\s#]*)?$/;
export const SAFE_IN_MARKDOWN = new RegExp(`^${ADDRESS}$`);

/** The address of a hosted video, with the scheme that some are written without. Nothing for a text around one. */
export function findVideoPage(text: string): string | undefined {
  const address = text.trim();
  if (/\s/.test(address)) return undefined;
  const whole = /^(?:www\.|player\.)?vimeo\.com\//.test(address) ? `https://${address}` : address;
  return VIDEO_PAGE.exec(whole)?.index === 0 ? whole : undefined;
}

/** Whether a text holds a numbered or a dashed entry. */
export function isListLine(text = ''): boolean {
  return /\d\.\s|-\s/.test(text);
}
