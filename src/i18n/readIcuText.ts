import { getPluralForm } from './getPluralForm';

export type MessageValues = Readonly<Record<string, string | number | null | undefined>>;

/** Writes a text, or a part of one. Inside a plural argument `count` is its value. */
type WriteText = (values: MessageValues, language: string, count?: number) => string;

/**
 * Reads the ICU syntax that our texts use: "{name}" and "{count, plural, =0 {none} one {# day} other {# days}}", with
 * apostrophes around signs that mean themselves. Anything else throws, and so does writing without a value.
 */
export function readIcuText(text: string): WriteText {
  let at = 0;
  const take = (pattern: RegExp): string | undefined => {
    pattern.lastIndex = at;
    const found = pattern.exec(text)?.[0];
    at += found?.length ?? 0;
    return found;
  };
  const need = (pattern: RegExp): string => {
    const found = take(pattern);
    if (!found) throw new SyntaxError(`Unreadable from "${text.slice(at)}"`);
    return found;
  };

  function readParts(isInPlural: boolean): WriteText {
    const parts: WriteText[] = [];
    while (at < text.length && !(isInPlural && text[at] === '}')) {
      if (take(/\{\s*/y)) parts.push(readArgument());
      else if (isInPlural && take(/#/y)) parts.push(writeCount);
      else parts.push(readWords(isInPlural));
    }
    return (...args) => parts.map((write) => write(...args)).join('');
  }

  function readWords(isInPlural: boolean): WriteText {
    const quoted = take(isInPlural ? /'[{}#](''|[^'])*'?/y : /'[{}](''|[^'])*'?/y);
    const words = quoted?.replace(/^'|'$/g, '') ?? need(/''|[^]/y);
    const written = words.replaceAll("''", "'");
    return () => written;
  }

  function readArgument(): WriteText {
    const name = need(/[^\s{},#']+/y);
    if (take(/\s*\}/y)) return (values) => String(getValue(values, name) ?? '');
    need(/\s*,\s*plural\s*,\s*/y);
    const forms = new Map<string, WriteText>();
    while (!take(/\}/y)) {
      const form = need(/[^\s{}]+/y);
      need(/\s*\{/y);
      forms.set(form, readParts(true));
      need(/\}\s*/y);
    }
    const other = forms.get('other');
    if (!other) throw new SyntaxError(`"${name}" has no other form`);
    return (values, language) => {
      const count = Number(getValue(values, name));
      const write = forms.get(`=${count}`) ?? forms.get(getPluralForm(count, language)) ?? other;
      return write(values, language, count);
    };
  }

  return readParts(false);
}

/** Small numbers look alike in all our languages; the first number that the browser writes its way costs a frame or two. */
const writeCount: WriteText = (_values, language, count = 0) =>
  Number.isInteger(count) && Math.abs(count) < 1000
    ? String(count)
    : count.toLocaleString(language);

function getValue(values: MessageValues, name: string) {
  if (!(name in values)) throw new RangeError(`"${name}" has no value`);
  return values[name];
}
