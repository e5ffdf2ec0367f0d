import type { AddressQuery } from '#/core/urls/queryText';

const JOINED = ['origin_name_id', 'article_language_id'];

/** The knowledge dashboard leads here with several sources or languages in one text: "wiki,desk". */
export function splitJoined(asked: AddressQuery): AddressQuery {
  return Object.fromEntries(
    Object.entries(asked).map(([name, value]) => {
      const isJoined = JOINED.includes(name) && typeof value === 'string' && value.includes(',');
      return [name, isJoined ? value.split(',') : value];
    }),
  );
}
