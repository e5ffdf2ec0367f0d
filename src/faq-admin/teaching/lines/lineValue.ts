import { parseAddress } from '#/core/urls/parseAddress';
import { getFileNameFromUrl } from '#/core/utilities/getFileNameFromUrl';
import { IMAGE_URL_PATTERN } from '#/ui/movement/imageUrlPattern';
import type { FaqResponseLine } from '../../audience/faqResponseLines';

/** What one line of an answer says: a text, an address, or a file. */
export type LineValue = string | LineFile;

export interface LineFile {
  /** Of a line that the server has already. */
  readonly eid?: string;
  readonly url?: string;
  /** Of a file that goes to the server with the answer; it lies in `adminFaqs.imageNewFaq`. */
  readonly name?: string;
  /** Out of a conversation. */
  readonly attachment_eid?: string;
  readonly src?: string;
}

/** A line while somebody works on it. What belongs to it goes where it goes. */
export interface EditedLine {
  readonly key: string;
  readonly value: LineValue;
  /** As it was when the work began. */
  readonly origin?: FaqResponseLine;
  readonly isOff?: boolean;
}

type PickedFiles = Readonly<Record<string, File & { readonly src?: string }>>;

const WEB_ADDRESS = /^https?:\/\/\S+$/i;

/** A stored line as people edit it. */
export function readLineValue({ response, url }: FaqResponseLine): LineValue {
  if (url) return url;
  if (typeof response === 'object' && response) return response;
  return typeof response === 'string' ? response : '';
}

/** A line for what was entered; one that says the same as before stays as it is. */
export function writeLine({ isOff, origin, value }: EditedLine): FaqResponseLine {
  if (origin && value === readLineValue(origin)) {
    const isStillOff = origin.active !== undefined && origin.active !== true;
    return isStillOff === Boolean(isOff) ? origin : { ...origin, active: !isOff };
  }
  if (typeof value === 'string') {
    return {
      // Two answers for the same people look like one, and stay two.
      ...(origin?.answerEID && { answerEID: origin.answerEID }),
      eid: null,
      response: value,
      ...(WEB_ADDRESS.test(value.trim()) && { url: value }),
    };
  }
  const { eid, name, url } = value;
  if (url) return { eid: eid ?? null, response: url, url };
  return { eid: null, response: name ? { name } : value };
}

export function isBlankValue(value: LineValue): boolean {
  return typeof value === 'string' && value.trim() === '';
}

interface ShownFile {
  readonly name: string;
  /** Where its picture is, if it is one. */
  readonly picture?: string;
  /** It was picked before the page was loaded anew, and is gone. */
  readonly isMissing: boolean;
}

/** The file that a line shows; nothing for a text. */
export function findLineFile(value: LineValue, files: PickedFiles = {}): ShownFile | undefined {
  if (typeof value === 'string') {
    const isFile = value.startsWith('data:image/') || isFileAddress(value);
    return isFile ? describeFile(value, readName(value)) : undefined;
  }
  const picked = value.name === undefined ? undefined : files[value.name];
  const source = value.url ?? picked?.src ?? value.src ?? '';
  const name = value.name ?? readName(source);
  return { ...describeFile(source, name), isMissing: value.name !== undefined && !picked };
}

/** What stands behind a question mark may have slashes, too. */
const readName = (address: string) => getFileNameFromUrl(address.split('?')[0]);

function describeFile(source: string, name: string): ShownFile {
  const isPicture = source.startsWith('data:image/') || IMAGE_URL_PATTERN.test(`.${name}`);
  return { name, isMissing: false, ...(isPicture && source && { picture: source }) };
}

/** "https://acme.test/plan.pdf". A page is a text, and so is an address among words. */
function isFileAddress(text: string): boolean {
  if (!WEB_ADDRESS.test(text)) return false;
  return parseAddress(text)?.pathname.split('/').at(-1)?.includes('.') ?? false;
}
