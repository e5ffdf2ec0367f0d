const SHARE = /^(\d+(?:\.(\d+))?) ?%$/;

/** A dashboard has hundreds of numbers, and each format takes a while to make. */
const formats = new Map<string, Intl.NumberFormat>();

/** Writes a number as people do in their language, and also a share that comes as text: "12.34%". All else stays as it is. */
export function writeFigure<Value>(value: Value, locale: string): Value | string {
  if (typeof value === 'number') return findFormat(locale).format(value);
  const [, share, decimals = ''] = SHARE.exec(String(value)) ?? [];
  if (share === undefined || locale.startsWith('en')) return value;
  return findFormat(locale, decimals.length).format(Number(share) / 100);
}

/** With decimals, of a share. */
function findFormat(locale: string, digits?: number): Intl.NumberFormat {
  const key = `${locale} ${digits}`;
  const options: Intl.NumberFormatOptions =
    digits === undefined
      ? {}
      : { style: 'percent', minimumFractionDigits: digits, maximumFractionDigits: digits };
  const format = formats.get(key) ?? new Intl.NumberFormat(locale, options);
  formats.set(key, format);
  return format;
}
