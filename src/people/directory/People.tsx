import { memo, useState } from 'react';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { getCurrentUser } from '#/core/users/currentUser';
import { directoryThunks } from './directoryCommands';
import type { DirectoryUser, LetterGroup } from './directoryRecords';
import { getDirectoryUsersByLetter } from './directorySelectors';
import styles from './DirectoryListPanel.module.css';
import { DirectoryUserList } from './DirectoryUserList';
import { LetterDivider } from './LetterDivider';
import { ListEdge } from './ListEdge';
import { ListFailure } from './ListFailure';
import { LoadingPeople } from './LoadingPeople';
import { NobodyNotice } from './NobodyNotice';

interface PeopleProps {
  readonly openId: number | undefined;
  /** Called just before people join above the shown ones. */
  readonly onEarlierPeople: () => void;
}

/** The loaded part of the directory. It grows at both ends as somebody comes near them. */
export function People({ openId, onEarlierPeople }: PeopleProps) {
  const dispatch = useAppDispatch();
  const { error, isLoading, isLoadingNext, isLoadingPrev, pagination } = useAppSelector(
    ({ directory }) => directory.users,
  );
  if (error != null) {
    return <ListFailure onRetry={() => dispatch(directoryThunks.getDirectoryUsers(true))} />;
  }
  return (
    <>
      {pagination.prev && (
        <ListEdge
          key={pagination.prev}
          isReady={!isLoading && !isLoadingPrev}
          onReach={(tellOutcome) => {
            const handleAnswer = (failure: unknown) => {
              if (failure == null) onEarlierPeople();
              tellOutcome(failure);
            };
            dispatch(directoryThunks.getPrevDirectoryUsers(handleAnswer));
          }}
        />
      )}
      <Groups openId={openId} />
      {pagination.next && (
        <ListEdge
          key={pagination.next}
          isReady={!isLoading && !isLoadingNext}
          onReach={(tellOutcome) => dispatch(directoryThunks.getNextDirectoryUsers(tellOutcome))}
        />
      )}
    </>
  );
}

const Groups = memo(function Groups({ openId }: Pick<PeopleProps, 'openId'>) {
  const isLoading = useAppSelector(({ directory }) => directory.users.isLoading);
  const filterBy = useAppSelector(({ directory }) => directory.filterBy);
  const viewer = useAppSelector(getCurrentUser);
  const selectedId = useAppSelector(({ directory }) => directory.selectedUser.id);
  const groups = useShownGroups(isLoading);
  if (!groups?.length) {
    const isKnown = !isLoading && groups !== undefined;
    const hasFavorites = Boolean(viewer?.favorites?.length);
    return isKnown || (filterBy === 'MY_FAVORITES' && !hasFavorites) ? (
      <NobodyNotice filterBy={filterBy} />
    ) : (
      <LoadingPeople />
    );
  }
  return (
    <div className={styles.people} aria-busy={isLoading} data-stale={isLoading}>
      {groups.map(({ letter, users }, index) => (
        <section key={letter} data-letter={letter}>
          <LetterDivider letter={letter} />
          <DirectoryUserList
            users={users}
            currentUser={viewer}
            isFirst={index === 0}
            openId={openId}
            selectedUserId={openId === undefined ? selectedId : undefined}
          />
        </section>
      ))}
    </div>
  );
});

/** Until other people are there, the shown ones stay as they are: also under the letters of the former order. */
function useShownGroups(isLoading: boolean): readonly LetterGroup<DirectoryUser>[] | undefined {
  const groups = useAppSelector(getDirectoryUsersByLetter);
  const [shown, setShown] = useState(groups);
  const isHeld = isLoading && groups !== undefined;
  if (!isHeld && shown !== groups) setShown(groups);
  return isHeld ? shown : groups;
}
