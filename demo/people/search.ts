/*
 * Answers a typeahead for people and exports the word matching it uses. Active users who are not
 * hidden pass the filter from the address, become short results, and are then matched against what
 * was typed. Query and texts are cut into words by the same function, so case, accents and
 * punctuation make no difference.
 */
import type { Call } from '../engine/call';
import { parseFilter } from '../engine/filter';
import type { World } from '../world';
import type { User } from './users';

const MOST_RESULTS = 10;

/** Answers while people type: a bare list of the records that have a word beginning like each word typed. */
export function addSearchRoutes({ locations, routes, users }: World): void {
  const toResult = (user: User) => ({
    pk: user.id,
    display_value: user.full_name,
    nickname: user.nickname,
    last_name: user.last_name,
    title: user.title,
    email: user.email,
    department: user.department,
    location: locations.get(user.location.split('/').at(-2)),
    images: user.images,
    groups: user.groups,
  });
  // The filter runs on whole user records, before `toResult` narrows them. The cut to ten comes
  // last, so that it counts matches only.
  const searchPeople = ({ address }: Call<User>) =>
    users
      .all()
      .filter((user) => user.is_active && !user.hidden_user)
      .filter(parseFilter(address.searchParams.get('qvr_filters') ?? ''))
      .map(toResult)
      .filter(({ display_value: name, title, email, department }) =>
        hasWords(address, name, title, email, department),
      )
      .slice(0, MOST_RESULTS);
  routes.get('search/v0.1/typeahead/qvruser.Qvruser', searchPeople);
}

export function hasWords(address: URL, ...texts: readonly (string | null | undefined)[]): boolean {
  const words = toWords(address.searchParams.get('q') ?? '');
  const found = texts.flatMap((text) => toWords(text ?? ''));
  // Without this length check an empty query would match everybody, since `every` is true for an
  // empty list.
  return words.length > 0 && words.every((word) => found.some((other) => other.startsWith(word)));
}

/**
 * "Tōkyō-to" becomes "tokyo" and "to": NFD splits off the accents, which are then removed. Empty
 * pieces must go, because every word starts with an empty string.
 */
function toWords(text: string): string[] {
  return text
    .normalize('NFD')
    .replace(/\p{M}/gu, '')
    .toLowerCase()
    .split(/[\s.,@/()-]+/)
    .filter(Boolean);
}
