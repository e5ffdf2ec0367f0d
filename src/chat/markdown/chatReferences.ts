import type { KbArticleRef } from '#/agent/records';
import { appRoutes } from '#/core/routes/appRoutes';
import { OBJECT_REFERENCE_TYPES as TYPES } from '#/core/utilities/objectReferenceTypes';

/** The kinds of article, in the order in which they are tried, and the key by which each is opened. */
export const KB_ID_KEYS = {
  [TYPES.CONFLUENCE_KB]: 'confluenceId',
  [TYPES.QVR_KB]: 'responseEid',
  [TYPES.IVANTI_KB]: 'ivantiId',
  [TYPES.KB_ARTICLE]: 'sys_id',
  [TYPES.KB_NUMBER]: 'number',
  [TYPES.SHAREPOINT_KB]: 'sharepointId',
  [TYPES.ZENDESK_KB]: 'zendeskId',
} as const satisfies Readonly<Record<string, keyof KbArticleRef>>;

type KbType = keyof typeof KB_ID_KEYS;

const KB_ADDRESS = new RegExp(
  `(${Object.keys(KB_ID_KEYS)
    .join('|')
    .replaceAll('.', String.raw`\.`)})/(\\S+)`,
);

/** The article to which a link of a converted text leads: "snow.KB/0a1b". */
export function findArticle(href: string): KbArticleRef | undefined {
  const [, type, id] = KB_ADDRESS.exec(href) ?? [];
  return type && id ? { [KB_ID_KEYS[type as KbType]]: id } : undefined;
}

const PATHS: Readonly<Record<string, (id: string) => string>> = {
  [TYPES.USER]: (userID) => appRoutes.genPath('app.directory.detail', { userID }),
  [TYPES.ASSET]: (equipmentID) => appRoutes.genPath('app.equipment.detail', { equipmentID }),
  [TYPES.PRODUCT]: (catalogID) => appRoutes.genPath('app.standaloneProduct.detail', { catalogID }),
  [TYPES.CATEGORY]: (id) => {
    const [categoryID, subcategoryID, ...others] = id.split('.');
    return appRoutes.genPath('app.catalog', {
      categoryID: categoryID || undefined,
      subcategoryID: others.length > 0 ? undefined : subcategoryID || undefined,
    });
  },
  [TYPES.CHANNEL_DIRECT]: (userID) => appRoutes.genPath('app.messages.direct.user', { userID }),
  [TYPES.CHANNEL_SUPPORT]: (channelID) =>
    appRoutes.genPath('app.messages.scoped.channel', { channelID }),
};

const KNOWN_TYPES: readonly string[] = Object.values(TYPES);

/** Where a reference such as "users.QvrUser" with the id 12 leads; nowhere if the type is unknown or the id is missing. */
export function getReferenceTarget(type: string, id = ''): string | undefined {
  if (!KNOWN_TYPES.includes(type)) return undefined;
  if (!id && type !== TYPES.CATEGORY) return undefined;
  if (Object.hasOwn(KB_ID_KEYS, type)) return `${type}/${id}`;
  return PATHS[type]?.(id) ?? `${type} ${id}`;
}
