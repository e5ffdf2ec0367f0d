import type { History } from 'history';
import { tellSuccess } from '#/backend/toasts/tellSuccess';
import { appRoutes } from '#/core/routes/appRoutes';
import type { Command } from '#/core/store/command';
import { passOver } from '#/core/store/passOver';
import type { RoleContacts, User } from '#/core/users/records';
import {
  canRemoveAssignment,
  canTakeAssignment,
  canTerminateUser,
  getAssignmentGroup,
} from '#/core/users/assignmentHelpers';
import type { MenuEntry } from '#/ui/actions/menuEntry';
import { userAssignmentThunks } from '../../users/userAssignmentCommands';
import { userChangeThunks } from '../../users/userChangeCommands';
import { userEntityActions } from '../../users/userEntityActions';
import { userLoadThunks } from '../../users/userLoadCommands';

export interface ProfileMenuSubject {
  /** With the manager's record. */
  readonly user: User;
  readonly viewer: User;
  /** Who looks after the person, as it was loaded last. */
  readonly contacts: RoleContacts;
  readonly canEditStartDate: boolean;
  readonly history: History;
  readonly onEditStartDate: () => void;
}

type Change = (subject: ProfileMenuSubject) => Command<Promise<unknown>>;

/** What managers, and those who look after new colleagues, can do about somebody. */
export const PROFILE_MENU: readonly MenuEntry<ProfileMenuSubject>[] = [
  {
    icon: 'user times',
    text: 'label.terminate',
    isNegative: true,
    isOffered: ({ user, viewer }) =>
      user.is_active !== false &&
      canTerminateUser({ user, currentUser: viewer, isViewingMyself: false }),
    question: {
      text: ['label.confirm_employee_termination', 'label.this_will_take_effect_immediately'],
      title: 'label.confirm_employee_termination',
      content: 'label.this_will_take_effect_immediately',
      agree: 'label.accept',
    },
    run: quietly(terminate),
  },
  {
    icon: 'add',
    text: 'label.take_assignment',
    isOffered: (subject) => canTakeAssignment(describeAssignment(subject)),
    run: quietly(changeAssignment(userAssignmentThunks.takeAssignmentForGroup)),
  },
  {
    icon: 'minus',
    text: 'label.remove_assignment',
    isOffered: (subject) => canRemoveAssignment(describeAssignment(subject)),
    run: quietly(changeAssignment(userAssignmentThunks.removeAssignmentFromGroup)),
  },
  {
    icon: 'calendar',
    text: 'label.edit_start_date',
    opensDialog: true,
    isOffered: ({ canEditStartDate }) => canEditStartDate,
    run:
      ({ onEditStartDate }) =>
      async () =>
        onEditStartDate(),
  },
];

function describeAssignment({ user, viewer }: ProfileMenuSubject) {
  const userAssignment = { [user.id]: { groups: user.contacts ?? {} } };
  return { user, currentUser: viewer, isViewingMyself: false, userAssignment };
}

function terminate({ user, history }: ProfileMenuSubject): Command<Promise<void>> {
  return async (dispatch) => {
    await dispatch(userChangeThunks.terminateUser(user.id));
    dispatch(userEntityActions.addUserSuccess());
    const values = { name: user.full_name ?? '' };
    const title = 'ui.profile.termination';
    dispatch(tellSuccess('ui.profile.termination_started', { title, values }));
    await dispatch(userLoadThunks.addUserEntity(user.id, true));
    history.push(appRoutes.genPath('app.directory'));
  };
}

function changeAssignment(
  change: (
    id: number,
    roles: readonly string[],
    contacts: RoleContacts,
  ) => Command<Promise<unknown>>,
): Change {
  return ({ user, viewer, contacts }) =>
    async (dispatch) => {
      const roles = getAssignmentGroup({ currentUser: viewer });
      await dispatch(change(user.id, roles, contacts));
      await dispatch(userLoadThunks.addUserEntity(user.id, true));
    };
}

/** People hear of a failure from the client. */
function quietly(change: Change): Change {
  return (subject) => (dispatch) => dispatch(change(subject)).catch(passOver);
}
