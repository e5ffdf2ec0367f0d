import { createSelector } from '@reduxjs/toolkit';
import { useEffect, useState } from 'react';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import type { RootState } from '#/core/store/rootState';
import type { User } from '#/core/users/records';
import { useIntl } from '#/i18n/useIntl';
import { ListItem } from '#/ui/lists/ListItem';
import { NoticeMessage } from '#/ui/text/NoticeMessage';
import { ListEdge } from '../directory/ListEdge';
import { ListFailure } from '../directory/ListFailure';
import { LoadingPeople } from '../directory/LoadingPeople';
import { SmallPicture } from '../directory/SmallPicture';
import { UserName } from '../names/UserName';
import { userEntityActions } from '../users/userEntityActions';
import { loadCandidates, type PickerServiceTeam } from './loadCandidates';
import styles from './pickers.module.css';
import { RowList } from './RowList';
import type { CandidateSource } from './userScopes';

interface CandidatesProps {
  readonly source: Exclude<CandidateSource, 'buildings'>;
  readonly serviceTeam: PickerServiceTeam | null | undefined;
  readonly searchTerm: string;
  readonly chosenID: number | null | undefined;
  /** People who are chosen already, elsewhere. */
  readonly takenIDs: readonly number[];
  readonly onChoose: (user: User) => void;
}

/** The people of one source who fit a search. They load page by page as somebody scrolls. */
export function Candidates({ chosenID, takenIDs, onChoose, ...search }: CandidatesProps) {
  const { formatMessage } = useIntl();
  const { users, next, status, loadFirst, loadNext } = useCandidates(search);
  if (status === 'failed') return <ListFailure onRetry={loadFirst} />;
  if (status === 'loading' && users.length === 0) return <LoadingPeople />;
  if (users.length === 0 && !next) {
    return (
      <NoticeMessage
        picture="search"
        header={formatMessage({ id: 'message.no_matching_results' })}
      />
    );
  }
  return (
    <div className={styles.people} aria-busy={status === 'loading'}>
      <RowList>
        {users.map((user) => {
          const isTaken = takenIDs.includes(user.id);
          return (
            <ListItem
              key={user.id}
              image={<SmallPicture user={user} />}
              name={<UserName user={user} />}
              content={user.title}
              description={
                <>
                  <span className={styles.detail}>{user.department}</span>{' '}
                  <span className={styles.detail}>{user.email}</span>
                </>
              }
              disabled={isTaken}
              isGreyedOut={isTaken}
              isSelected={isTaken || user.id === chosenID}
              onClick={() => onChoose(user)}
            />
          );
        })}
      </RowList>
      {next && <ListEdge key={next} isReady={status === 'ready'} onReach={loadNext} />}
    </div>
  );
}

const selectFoundUsers = createSelector(
  [
    ({ usersAdmin }: RootState) => usersAdmin.usersList,
    ({ entities }: RootState) => entities.users,
  ],
  (ids, { entities }) => ids.map((id) => entities[id]).filter((user) => user !== undefined),
);

interface Search {
  readonly key: string;
  /** How many pages are there; none after a failure. */
  readonly pages: number;
}

function useCandidates({
  source,
  serviceTeam,
  searchTerm,
}: Pick<CandidatesProps, 'searchTerm' | 'serviceTeam' | 'source'>) {
  const dispatch = useAppDispatch();
  const found = useAppSelector(selectFoundUsers);
  const next = useAppSelector(({ usersAdmin }) => usersAdmin.next);
  const [attempt, setAttempt] = useState(0);
  const [ended, setEnded] = useState<Search>();
  const key = `${attempt}:${searchTerm}`;

  useEffect(() => {
    let isCurrent = true;
    const end = (pages: number) => isCurrent && setEnded({ key, pages });
    dispatch(userEntityActions.setSearchUsersTerm(searchTerm));
    dispatch(loadCandidates({ source, serviceTeam, page: 1 })).then(
      () => end(1),
      () => end(0),
    );
    return () => {
      isCurrent = false;
    };
  }, [dispatch, source, serviceTeam, searchTerm, key]);

  // Whoever was found before stays in sight until others are.
  const isLoading = ended?.key !== key;
  const [users, setUsers] = useState<readonly User[]>([]);
  if (!isLoading && users !== found) setUsers(found);

  const loadNext = (tellOutcome: (error: unknown) => void) => {
    if (!ended) return;
    const page = ended.pages + 1;
    dispatch(loadCandidates({ source, serviceTeam, page })).then(
      () => setEnded((current) => (current === ended ? { ...ended, pages: page } : current)),
      tellOutcome,
    );
  };
  const endStatus = ended?.pages ? 'ready' : 'failed';
  return {
    users,
    next,
    status: isLoading ? 'loading' : endStatus,
    loadFirst: () => setAttempt(attempt + 1),
    loadNext,
  } as const;
}
