import { passOver } from '#/core/store/passOver';
import { watchSession } from '#/core/store/sessionEnd';
import { isHttpFailure } from './httpFailure';

interface Unanswered {
  readonly began: number;
  readonly hasSessionEnded: () => boolean;
}

/** What may be there, though nobody has said so, by what was sent. */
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
  const known = unanswered.get(key);
  const isSecondTry = known !== undefined && !known.hasSessionEnded();
  const attempt = isSecondTry ? known : { began: Date.now(), hasSessionEnded: watchSession() };
  const findMade = () =>
    find(({ sys_date_created: date = '' }) => Date.parse(date) >= attempt.began - TOLERANCE);
  const finish = (row: Row) => {
    unanswered.delete(key);
    return row;
  };
  const made = isSecondTry ? await findMade() : undefined;
  if (made) return finish(made);
  try {
    return finish(await create());
  } catch (error) {
    if (isHttpFailure(error) && error.response) throw error;
    unanswered.set(key, attempt);
    // Some servers confirm without showing what they have made.
    const found = isHttpFailure(error) ? undefined : await findMade().catch(passOver);
    if (!found) throw error;
    return finish(found);
  }
}
