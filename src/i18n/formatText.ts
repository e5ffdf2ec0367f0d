import { readIcuText, type MessageValues } from './readIcuText';

export type { MessageValues } from './readIcuText';

const readTexts = new Map<string, ReturnType<typeof readIcuText>>();

/** Fills a text's ICU arguments. A text that can't be filled comes back as it stands. */
export function formatText(text: string, language: string, values?: MessageValues | null): string {
  if (!/\{|''/.test(text)) return text;
  try {
    let write = readTexts.get(text);
    if (!write) {
      write = readIcuText(text);
      readTexts.set(text, write);
    }
    return write(values ?? {}, language);
  } catch {
    return text;
  }
}
