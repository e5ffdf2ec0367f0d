import { tabStorage } from '#/backend/storage/webStorage';
import type { Effect } from '#/core/store/effect';
import { isSessionEnd } from '#/core/store/sessionEnd';

interface LeftPlace {
  /** With its filters and its page. */
  readonly address: string;
  readonly top: number;
  /** The button or link that a key has pressed. */
  readonly pressed?: string;
}

const STORAGE_KEY = 'QUARVEL_LEFT';

/** Where somebody was on each page when they pressed something there last. A reload doesn't forget it. */
export const leftPlaces = {
  get: (address: string): LeftPlace | null => readPlaces()[genKey(address)] ?? null,

  put: (place: LeftPlace): void => {
    const places = { ...readPlaces(), [genKey(place.address)]: place };
    tabStorage.setItem(STORAGE_KEY, JSON.stringify(places));
  },

  /** Whether two addresses show the same list, whatever is chosen there. */
  isSamePage: (one: string, other: string): boolean => genKey(one) === genKey(other),
};

/** Whoever goes on in the same tab hasn't been anywhere yet. */
export const forgetLeftPlaces: Effect = (startListening) => {
  startListening({
    predicate: isSessionEnd,
    effect: () => tabStorage.removeItem(STORAGE_KEY),
  });
};

function readPlaces(): Readonly<Record<string, LeftPlace>> {
  return JSON.parse(tabStorage.getItem(STORAGE_KEY) ?? '{}') as Record<string, LeftPlace>;
}

/** Some lists have their page, and what is chosen beside it, in the path: "locations/list/3". */
function genKey(address: string): string {
  return address.replace(/\?.*/, '').replace(/(\/(?:list|topics))\/.*/, '$1');
}
