import { tabStorage } from '#/backend/storage/webStorage';

interface LeftPlace {
  /** With its filters and its page. */
  readonly address: string;
  readonly top: number;
  /** The button or link that a key has pressed. */
  readonly pressed?: string;
}

/** Where somebody was on each page when they pressed something there last. A reload doesn't forget it. */
export const leftPlaces = {
  get: (address: string): LeftPlace | null =>
    JSON.parse(tabStorage.getItem(genKey(address)) ?? 'null') as LeftPlace | null,

  put: (place: LeftPlace): void => tabStorage.setItem(genKey(place.address), JSON.stringify(place)),

  /** Whether two addresses show the same list, whatever is chosen there. */
  isSamePage: (one: string, other: string): boolean => genKey(one) === genKey(other),
};

/** Some lists have their page, and what is chosen beside it, in the path: "locations/list/3". */
function genKey(address: string): string {
  return `QUARVEL_LEFT_${address.replace(/\?.*/, '').replace(/(\/(?:list|topics))\/.*/, '$1')}`;
}
