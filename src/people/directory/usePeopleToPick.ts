import { uniqBy } from 'es-toolkit/array';
import { useCallback, useEffect, useState } from 'react';
import { useAppDispatch } from '#/core/store/hooks';
import type { User } from '#/core/users/records';
import type { UserFilterKey } from '../records';
import { DIRECTORY_SORT_ORDERS } from './directoryRecords';
import { requestDirectoryList, requestDirectoryPage } from './directoryRequests';

export type PickFilter = Extract<UserFilterKey, 'MY_FAVORITES' | 'MY_TEAM'>;

interface People {
  readonly users?: readonly User[];
  readonly next?: string | null;
  readonly hasFailed?: boolean;
}

/** A list of its own: the directory behind a picker stays as it is. Begin anew, with a key, for another filter. */
export function usePeopleToPick(filterBy: PickFilter) {
  const dispatch = useAppDispatch();
  const [people, setPeople] = useState<People>({});
  const load = useCallback(() => {
    dispatch(requestDirectoryList({ filterBy, sortBy: DIRECTORY_SORT_ORDERS.LAST_NAME })).then(
      ({ results, next }) => setPeople({ users: results, next }),
      () => setPeople({ hasFailed: true }),
    );
  }, [dispatch, filterBy]);
  useEffect(load, [load]);
  const loadAgain = () => {
    setPeople({});
    load();
  };

  const loadNext = (tellOutcome: (error: unknown) => void) => {
    if (!people.next) return;
    dispatch(requestDirectoryPage(people.next)).then(
      ({ results, next }) =>
        // Pages shift when somebody joins or leaves meanwhile.
        setPeople(({ users = [] }) => ({
          users: uniqBy([...users, ...results], ({ id }) => id),
          next,
        })),
      tellOutcome,
    );
  };
  return { ...people, loadAgain, loadNext };
}
