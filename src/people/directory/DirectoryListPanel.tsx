import { useEffect, useEffectEvent } from 'react';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { getCurrentUser } from '#/core/users/currentUser';
import { isManagerConfirmed } from '#/core/users/userRoleHelpers';
import { ScrollArea } from '#/ui/movement/ScrollArea';
import { directoryThunks } from './directoryCommands';
import { DirectoryFilter } from './DirectoryFilter';
import styles from './DirectoryListPanel.module.css';
import { LetterIndex } from './LetterIndex';
import { People } from './People';
import { useAreContactsHidden } from './useAreContactsHidden';
import { usePlaceInList } from './usePlaceInList';

interface DirectoryListPanelProps {
  /** Whose profile the address says is open beside the list. */
  readonly params?: { readonly userID?: number | string };
}

/** The colleagues. A company may hide them. */
export function DirectoryListPanel({ params }: DirectoryListPanelProps) {
  const isHidden = useAreContactsHidden();
  return (
    <div id="qvr-directory" className={styles.page}>
      {!isHidden && <Directory openId={Number(params?.userID) || undefined} />}
    </div>
  );
}

function Directory({ openId }: { readonly openId?: number }) {
  const dispatch = useAppDispatch();
  const mayChoose = useAppSelector((state) => isManagerConfirmed(getCurrentUser(state)));
  const { view, keepPlace, goToTop } = usePlaceInList();
  const open = useEffectEvent(() => {
    dispatch(directoryThunks.openDirectory(openId !== undefined));
  });
  useEffect(() => open(), []);
  return (
    <>
      {mayChoose && <DirectoryFilter onAnswer={goToTop} />}
      <div className={styles.list}>
        <LetterIndex />
        <ScrollArea ref={view}>
          <People openId={openId} onEarlierPeople={keepPlace} />
        </ScrollArea>
      </div>
    </>
  );
}
