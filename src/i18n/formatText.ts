import { IntlMessageFormat } from 'intl-messageformat';

export type MessageValues = Readonly<Record<string, string | number | null | undefined>>;

const parsedTexts = new Map<string, IntlMessageFormat>();

/** Fills a text's ICU arguments. A text that can't be filled comes back as it stands. */
export function formatText(text: string, language: string, values?: MessageValues | null): string {
  if (!/\{|''/.test(text)) return text;
  try {
    const key = `${language} ${text}`;
    let parsed = parsedTexts.get(key);
    if (!parsed) {
      parsed = new IntlMessageFormat(text, language, undefined, { ignoreTag: true });
      parsedTexts.set(key, parsed);
    }
    return String(parsed.format(values ?? undefined));
  } catch {
    return text;
  }
}
