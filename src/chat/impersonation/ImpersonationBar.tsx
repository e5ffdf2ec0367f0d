/*
 * Shows in whose name the person is talking to the virtual agent, with a menu to begin or end
 * talking as somebody else. Picking a user loads the record first and then starts the
 * impersonation; the store's tried id changes with that, and both the name and the menu entry
 * follow from it. The component itself remembers only whether the picker is open and whether it is
 * still mounted.
 */
import { useEffect, useRef, useState } from 'react';
import { selectIsImpersonating, selectTriedUserId } from '#/backend/session/sessionSelectors';
import { isFeatureEnabled } from '#/core/flags/featureFlags';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { passOver } from '#/core/store/passOver';
import { getCurrentUser } from '#/core/users/currentUser';
import { getUserById } from '#/core/users/getUserById';
import { USER_GROUP_NAMES } from '#/core/users/records';
import { useIntl } from '#/i18n/useIntl';
import { withLabel } from '#/i18n/withLabel';
import { UserSelectModal } from '#/people/pickers/UserSelectModal';
import { Button } from '#/ui/kit/Button';
import { Input } from '#/ui/kit/Input';
import { Menu } from '#/ui/kit/Menu';
import { impersonationThunks } from './impersonationCommands';
import styles from './ImpersonationBar.module.css';

/** Lets those who look after the virtual agent talk to it as somebody else, until they leave the conversation. */
export function ImpersonationBar() {
  const isOffered = useAppSelector(
    (state) =>
      isFeatureEnabled('tellwynImpersonator', state) &&
      !selectIsImpersonating(state) &&
      Boolean(getCurrentUser(state)?.groups?.includes(USER_GROUP_NAMES.AGENT)),
  );
  // When one of the conditions stops being true, the control unmounts, and its cleanup ends an
  // impersonation that is under way.
  return isOffered && <ImpersonationControl />;
}

function ImpersonationControl() {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const agent = useAppSelector(getCurrentUser);
  const triedId = useAppSelector(selectTriedUserId);
  // `loadUser` stores the record before the id is set, so the name is at hand by then. If it is
  // missing, the field stays empty and doesn't fall back to the agent's name.
  const tried = useAppSelector((state) => getUserById(state, triedId));
  const [isPickerOpen, setPickerOpen] = useState(false);
  const isHere = useRef(false);
  useEffect(() => {
    // Set here and not just as the initial value: in development, Strict Mode runs the cleanup and
    // then the effect again, which would otherwise leave it false.
    isHere.current = true;
    return () => {
      isHere.current = false;
      // Does nothing if nobody is being tried. `dispatch` keeps its identity, so this runs on
      // leaving and not between renders.
      void dispatch(impersonationThunks.endImpersonation());
    };
  }, [dispatch]);

  const start = async (userID: number) => {
    const user = await dispatch(impersonationThunks.loadUser(userID));
    // The person may leave while the user loads. The cleanup has then already run, and an
    // impersonation started now would have nothing to end it.
    if (isHere.current) await dispatch(impersonationThunks.startImpersonation(user));
  };
  // The menu has a single entry, so changing from one tried user to another goes through ending
  // the first.
  const item = triedId
    ? {
        text: formatMessage({ id: 'label.end_impersonation' }),
        onSelect: () => void dispatch(impersonationThunks.endImpersonation()),
      }
    : {
        text: formatMessage({ id: 'label.impersonate_user' }),
        onSelect: () => setPickerOpen(true),
      };
  return (
    <div id="impersonation_bar" className={styles.bar}>
      <Input
        readOnly
        fluid
        icon="user circle"
        iconAtStart
        aria-label={formatMessage({ id: 'ui.chat.talking_as' })}
        value={(triedId ? tried : agent)?.full_name ?? ''}
        action={
          <Menu
            placement="bottom end"
            items={[item]}
            trigger={<Button basic>{formatMessage({ id: 'label.options' })}</Button>}
          />
        }
      />
      <UserSelectModal
        open={isPickerOpen}
        scope="colleagues"
        header={withLabel(formatMessage({ id: 'label.select_user' }))}
        isSearchable
        onClose={() => setPickerOpen(false)}
        // People hear of a failure from the client.
        onUserSelect={({ userID }) => void start(userID).catch(passOver)}
      />
    </div>
  );
}
