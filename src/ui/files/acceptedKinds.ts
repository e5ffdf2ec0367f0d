import { joinNames } from '#/i18n/joinNames';
import type { ViewIntl } from '#/i18n/useIntl';

const FAMILIES = {
  'image/*': 'ui.files.pictures',
  'video/*': 'ui.files.videos',
  'audio/*': 'ui.files.recordings',
} as const;

/**
 * Whether a file is of a kind that an `accept` text names (".png, .jpg", "image/*"). The file chooser only proposes
 * these, and a file that is dropped never passes it.
 */
export function isFileAccepted(file: File, accept = ''): boolean {
  const kinds = splitKinds(accept);
  const name = file.name.toLowerCase();
  const type = file.type.toLowerCase();
  return (
    kinds.length === 0 ||
    kinds.some((kind) => {
      if (!kind.includes('/')) {
        const ending = kind.replace(/^\./, '');
        return name.includes('.') ? name.endsWith(`.${ending}`) : type.endsWith(`/${ending}`);
      }
      // Some systems know no type for newer kinds of files.
      return (
        type === '' || type === kind || (kind.endsWith('/*') && type.startsWith(kind.slice(0, -1)))
      );
    })
  );
}

/** The kinds as people name them: "PNG, JPG". Empty when every file will do. */
export function describeKinds(accept: string | undefined, intl: ViewIntl): string {
  const names = splitKinds(accept).map((kind) => {
    if (kind in FAMILIES)
      return intl.formatMessage({ id: FAMILIES[kind as keyof typeof FAMILIES] });
    const [, subtype = kind] = kind.split('/');
    return subtype.replace(/^\.|\+.*$/g, '').toUpperCase();
  });
  return joinNames([...new Set(names)]);
}

function splitKinds(accept = ''): readonly string[] {
  const kinds = accept
    .toLowerCase()
    .split(',')
    .map((kind) => kind.trim());
  return kinds.some((kind) => kind === '*' || kind === '*/*') ? [] : kinds.filter(Boolean);
}
