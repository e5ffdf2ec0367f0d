import { areValuesEqual } from '#/core/forms/areValuesEqual';
import { trimText } from '#/core/forms/trimText';
import { passOver } from '#/core/store/passOver';
import { watchSession } from '#/core/store/sessionEnd';
import { isHttpFailure } from './httpFailure';

interface Attempt {
  readonly began: number;
  readonly knownIds: readonly unknown[];
  readonly hasSessionEnded: () => boolean;
}

/** What may be there, though nobody has said so, by what was sent. */
const unanswered = new Map<string, Attempt>();

/** The ids of what has been created, by where it was sent. None of these is another one whose answer got lost. */
const answered = new Map<string, readonly unknown[]>();

/** Clocks differ. */
const TOLERANCE = 300_000;

/** Whoever sends the same later than that means another one. */
const PATIENCE = 3_600_000;

/** So a gateway says that it has heard nothing from the server. */
const GATEWAY_FAILURES = [502, 504];

interface Creation<Row> {
  /** Where it is sent. */
  readonly url: string;
  /** What is sent, without secrets: it is remembered. The same again is a second try. */
  readonly data: object;
  readonly create: () => Promise<Row>;
  /** Looks where the record would stand. `isOurs` tells it from all others. */
  readonly find: (isOurs: (row: object) => boolean) => Promise<Row | undefined>;
  /** Of those that were there before, where somebody knows them. */
  readonly knownIds?: readonly unknown[];
  /** Sent fields that the server keeps in another form, or decides itself. */
  readonly rewritten?: readonly string[];
}

/**
 * Creates something once, though the connection breaks before the server has answered: nobody knows then whether it is
 * there, and the next press looks for it first. In doubt it is created again: everybody sees a second record, but nobody
 * one that was never made because another was taken for it.
 */
export async function createOnce<Row>(creation: Creation<Row>): Promise<Row> {
  const { url, data, create, find, knownIds = [] } = creation;
  const key = `${url} ${JSON.stringify(data)}`;
  const earlier = unanswered.get(key);
  const isSecondTry =
    earlier !== undefined && !earlier.hasSessionEnded() && Date.now() - earlier.began < PATIENCE;
  const attempt = isSecondTry
    ? earlier
    : { began: Date.now(), knownIds, hasSessionEnded: watchSession() };
  const listAnswered = () => answered.get(url) ?? [];
  const findMade = () => {
    const others = [...attempt.knownIds, ...listAnswered()];
    return find((row) => isMadeBy({ ...attempt, knownIds: others }, row, creation));
  };
  const finish = (row: Row) => {
    unanswered.delete(key);
    answered.set(url, [...listAnswered(), ...listIds(row)]);
    return row;
  };
  const made = isSecondTry ? await findMade() : undefined;
  if (made) return finish(made);
  try {
    return finish(await create());
  } catch (error) {
    const status = isHttpFailure(error) ? error.response?.status : undefined;
    if (status !== undefined && !GATEWAY_FAILURES.includes(status)) throw error;
    unanswered.set(key, attempt);
    // Some servers confirm without showing what they have made.
    const found = isHttpFailure(error) ? undefined : await findMade().catch(passOver);
    if (!found) throw error;
    return finish(found);
  }
}

interface Listed {
  readonly id?: unknown;
  readonly eid?: unknown;
  readonly sys_date_created?: string | null;
  readonly sys_date_updated?: string | null;
}

/** It is as new as the first try, wasn't there before, and holds what was sent, as far as lists show that. */
function isMadeBy(
  { began, knownIds }: Attempt,
  row: Listed,
  { data, rewritten = [] }: Pick<Creation<unknown>, 'data' | 'rewritten'>,
): boolean {
  const date = row.sys_date_created ?? row.sys_date_updated;
  if (date && Date.parse(date) < began - TOLERANCE) return false;
  if (listIds(row).some((id) => knownIds.includes(id))) return false;
  const stored: Readonly<Record<string, unknown>> = { ...row };
  const others = ['id', 'eid', ...rewritten];
  return Object.entries(data).every(
    ([name, value]) => others.includes(name) || isSame(value, stored[name]),
  );
}

/**
 * Only what is plain can be compared. An id may come back as the record that it stands for, 5 as "5.00", a day as its first
 * moment, and a text without the blank that phones put after each word.
 */
function isSame(sent: unknown, stored: unknown): boolean {
  if (sent === undefined || stored === undefined || isObject(sent)) return true;
  return [stored, ...listIds(stored)].some(
    (plain) =>
      areValuesEqual(trimText(sent), trimText(plain)) || toNumber(sent) === toNumber(plain),
  );
}

const MOMENT = /^\d{4}-\d\d-\d\d(T[\d:.]+(Z|[+-]\d\d:\d\d)?)?$/;

const toNumber = (value: unknown) =>
  typeof value === 'string' && MOMENT.test(value) ? Date.parse(value) : Number(value);

const listIds = (row: unknown) =>
  isObject(row) ? [row.id, row.eid].filter((id) => id !== undefined) : [];

const isObject = (value: unknown): value is Listed => typeof value === 'object' && value !== null;
