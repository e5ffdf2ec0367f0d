import type { LineIcon } from './createLineIcon';
import { getImageAddress } from './getImageAddress';
import { getCatalogIcon, LINE_ICONS } from './lineIcons';

const ICON_PATH = /^\/images\/(cards\/cards|catalog\/catalog)-([a-z-]+)\.svg$/;

/**
 * What stands for a path that the server writes into a record: an icon, or an address. "cards-it-incident.svg" is the
 * card icon `ItIncident`. An address that isn't one of ours stays as it is.
 */
export function findPathPicture(path: string): LineIcon | string {
  const [, folder, words = ''] = ICON_PATH.exec(path) ?? [];
  if (!folder) return path.startsWith('/images/cards/') ? getImageAddress(path.slice(8)) : path;
  const name = words.replace(/(^|-)([a-z])/g, (_match, _dash, letter: string) =>
    letter.toUpperCase(),
  );
  if (folder.startsWith('catalog')) return getCatalogIcon(name, path);
  const icons: Readonly<Record<string, LineIcon>> = LINE_ICONS.CardIcons;
  return icons[name] ?? path;
}
