import { useEffect, useEffectEvent, useRef, useState } from 'react';
import type { Command } from '#/core/store/command';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { passOver } from '#/core/store/passOver';

interface ListLoads {
  /** What the server would be asked for now; nothing while that can't be said yet. */
  readonly question: string | undefined;
  readonly load: (start: boolean | 'again', limit?: number) => Command<Promise<unknown>>;
  readonly pageSize: number;
  /** How many tasks are in the list. */
  readonly count: number;
  /** The address names a case that is shown first. */
  readonly isHeld: boolean;
}

/** For so long the list leaves the server to what the address names. */
const HOLDING_MS = 400;

/** More than this many tasks aren't looked through again in one go. */
const MOST_RELOADED = 200;

/** Keeps a list true while it is shown: loads it for every new question, and looks through it after a lost connection. */
export function useListLoads({ question, load, pageSize, count, isHeld }: ListLoads) {
  const dispatch = useAppDispatch();
  const timesOpened = useAppSelector(({ ws }) => ws.times_opened);
  // What is named in the address changes the list when it comes: then the list is loaded again.
  const wanted = question !== undefined && isHeld ? `${question} held` : question;
  const [asked, setAsked] = useState<string>();
  const seenOpened = useRef(timesOpened);

  // How it ended stands in the store.
  const run = (start: boolean | 'again', limit?: number) =>
    void dispatch(load(start, limit)).catch(passOver);
  /** Rows that are there stay, and one page more comes where the list had stopped. */
  const loadAgain = (more = 0) => {
    if (count === 0) run(true);
    else run('again', Math.min(MOST_RELOADED, Math.ceil((count + more) / pageSize) * pageSize));
  };

  const ask = useEffectEvent(() => {
    setAsked(wanted);
    run(true);
  });
  useEffect(() => {
    if (wanted === undefined || wanted === asked) return undefined;
    // A team and its filter change one after the other, and are one question.
    const timer = setTimeout(() => ask(), isHeld ? HOLDING_MS : 0);
    return () => clearTimeout(timer);
  }, [asked, isHeld, wanted]);

  const followConnection = useEffectEvent(() => {
    const isNew = seenOpened.current !== timesOpened;
    seenOpened.current = timesOpened;
    if (isNew && asked !== undefined && asked === wanted) loadAgain();
  });
  useEffect(() => followConnection(), [timesOpened]);

  return {
    asked,
    isWaiting: wanted !== asked && wanted !== undefined,
    loadNext: () => run(false),
    startOver: () => run(true),
    tryAgain: () => loadAgain(1),
  };
}
