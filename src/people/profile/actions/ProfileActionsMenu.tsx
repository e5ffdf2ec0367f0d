import { useEffect, useState } from 'react';
import { useHistory } from '#/core/routes/routerContext';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { passOver } from '#/core/store/passOver';
import { getCurrentUser } from '#/core/users/currentUser';
import { isAuthorizedAssignment } from '#/core/users/assignmentHelpers';
import { isManagerGroup } from '#/core/users/userRoleHelpers';
import { useIntl } from '#/i18n/useIntl';
import { EntryMenu } from '#/ui/actions/EntryMenu';
import { listOffered } from '#/ui/actions/menuEntry';
import { Button } from '#/ui/kit/Button';
import { lateModule } from '#/ui/kit/lateModule';
import { getSelectedDirectoryUser } from '../../directory/directorySelectors';
import { userAssignmentThunks } from '../../users/userAssignmentCommands';
import styles from '../profile.module.css';
import { PROFILE_MENU } from './profileMenu';
import { selectCanEditStartDate } from './selectCanEditStartDate';

const NO_CONTACTS = {};

const useLateDialog = lateModule(() => import('../startDate/StartDateDialog'));

/** What the signed-in person can do about a colleague whom they lead or look after; nothing for all others. */
export function ProfileActionsMenu({ userID }: { readonly userID: number }) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const history = useHistory();
  const viewer = useAppSelector(getCurrentUser);
  const selected = useAppSelector(getSelectedDirectoryUser);
  const assignment = useAppSelector(({ usersAdmin }) => usersAdmin.userAssignment[userID]);
  const isReloading = useAppSelector(({ usersAdmin }) => usersAdmin.isLoadingRole === userID);
  const canEditStartDate = useAppSelector((state) => selectCanEditStartDate(state, userID));
  const [isEditing, setEditing] = useState(false);
  const dialog = useLateDialog(isEditing);
  const looksAfterPeople =
    isManagerGroup(viewer) || isAuthorizedAssignment({ currentUser: viewer });
  useEffect(() => {
    if (!looksAfterPeople) return;
    // Without an answer the start date can't be changed, and the rest still works.
    dispatch(userAssignmentThunks.getUserAssignments(userID)).catch(passOver);
  }, [dispatch, looksAfterPeople, userID]);

  if (!viewer || selected?.id !== userID) return null;
  const subject = {
    user: selected,
    viewer,
    contacts: assignment?.groups ?? NO_CONTACTS,
    canEditStartDate,
    history,
    onEditStartDate: () => setEditing(true),
  };
  const isBusy = isReloading || assignment?.isLoading === true;
  return (
    <>
      <EntryMenu
        entries={listOffered(PROFILE_MENU, subject)}
        subject={subject}
        isBusy={isBusy}
        trigger={
          <Button basic icon="chevron down" iconAtEnd loading={isBusy} className={styles.onBanner}>
            {formatMessage({ id: 'label.actions' })}
          </Button>
        }
      />
      {dialog && canEditStartDate && (
        <dialog.StartDateDialog
          user={selected}
          open={isEditing}
          onClose={() => setEditing(false)}
        />
      )}
    </>
  );
}
