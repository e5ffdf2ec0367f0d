import { watchSession } from '#/core/store/sessionEnd';
import { passOver } from '#/core/store/passOver';
import { isHttpFailure } from './httpFailure';

interface Unanswered {
  readonly began: number;
  readonly hasSessionEnded: () => boolean;
}

/** What is known to be on its way, or there, by what was sent. */
const unanswered = new Map<string, Unanswered>();

/** Clocks differ. */
const TOLERANCE = 300_000;

type IsNew = (row: { readonly sys_date_created?: string }) => boolean;

interface Creation<Row> {
  /** What is sent. The same again is a second try. */
  readonly data: object;
  readonly create: () => Promise<Row>;
  /** Looks among the newest records for the one that was sent, which `isNew` tells from older ones of its name. */
  readonly find: (isNew: IsNew) => Promise<Row | undefined>;
}

/**
 * Creates something once, though the connection breaks before the server has answered: nobody knows then whether it is
 * there, and the next press looks for it first.
 */
export async function createOnce<Row>({ data, create, find }: Creation<Row>): Promise<Row> {
  const key = JSON.stringify(data);
  const earlier = unanswered.get(key);
  const began = Date.now();
  const findSince = (start: number) =>
    find(({ sys_date_created: date = '' }) => Date.parse(date) >= start - TOLERANCE);
  if (earlier && !earlier.hasSessionEnded()) {
    const found = await findSince(earlier.began);
    if (found) {
      unanswered.delete(key);
      return found;
    }
  }
  try {
    const row = await create();
    unanswered.delete(key);
    return row;
  } catch (error) {
    if (isHttpFailure(error) && error.response) throw error;
    unanswered.set(key, { began, hasSessionEnded: watchSession(), ...earlier });
    // Some servers confirm without showing what they have made.
    const found = isHttpFailure(error) ? undefined : await findSince(began).catch(passOver);
    if (!found) throw error;
    unanswered.delete(key);
    return found;
  }
}
