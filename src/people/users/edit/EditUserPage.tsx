/*
 * Loads one person's record, shows it in sections, and lets an administrator edit them as a single
 * form. The loaded answer also holds the form's values as last known from the server, and saving
 * compares what was typed with these to find the calls to make. Each call that succeeds updates
 * those values, and a complete save ends the editing and loads the record again.
 */
import { pick } from 'es-toolkit/object';
import { useCallback } from 'react';
import { tellSuccess } from '#/backend/toasts/tellSuccess';
import type { FormValues } from '#/core/forms/formRecord';
import { appRoutes } from '#/core/routes/appRoutes';
import { Redirect } from '#/core/routes/Redirect';
import type { RouteViewProps } from '#/core/routes/routeView';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { useLoad } from '#/core/store/useLoad';
import { getCurrentUserId } from '#/core/users/currentUser';
import { useIntl } from '#/i18n/useIntl';
import { ConsolePage } from '#/lumeno/admin/page/ConsolePage';
import { FactList } from '#/lumeno/admin/page/FactList';
import { LoadFrame } from '#/lumeno/admin/page/LoadFrame';
import { StoreSaveForm } from '#/lumeno/admin/page/StoreSaveForm';
import { useFormEditing } from '#/lumeno/admin/page/useFormEditing';
import { Section } from '#/lumeno/Section';
import { Button } from '#/ui/kit/Button';
import { checkUser } from '../checkUser';
import { writeSignIn } from '../writeSignIn';
import { GeneralSection } from './GeneralSection';
import { loadUserForEdit, type EditedUser } from './loadUserForEdit';
import { OrganizationSection } from './OrganizationSection';
import { PasswordSection } from './PasswordSection';
import { PreferencesSection } from './PreferencesSection';
import { RolesSection } from './RolesSection';
import { listUserChanges, readUserValues } from './userValues';

const FORM = 'EditUserForm';

export function EditUserPage({ params }: RouteViewProps<'admin.users_v2.editUser'>) {
  // The key gives each person a fresh `UserRecord`, so no loaded answer or component state carries
  // over when the route moves to another id.
  return <UserRecord key={params.userId} userID={Number(params.userId)} />;
}

/** All that an administrator looks after in somebody's record. */
function UserRecord({ userID }: { readonly userID: number }) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const isSelf = useAppSelector((state) => getCurrentUserId(state) === userID);
  const [isEditing, setEditing] = useFormEditing(FORM);
  // A missing record passes through as it is, and `isEmpty` below turns it into the text for
  // nobody found.
  const load = useCallback(async () => {
    const found = await dispatch(loadUserForEdit(userID));
    // The values are those that the server holds, so far as we know.
    return found && { ...found, values: readUserValues(found) };
  }, [dispatch, userID]);
  const { state, answer: loaded, setAnswer, reload } = useLoad(load);

  const save = async (typed: FormValues) => {
    // The calls run one after another, and a failure ends the loop with the earlier ones already
    // saved. If the second of three fails, the first one's fields count as known and the next try
    // sends the other two. The list is drawn up before the first call, so updating the answer
    // doesn't alter the running loop.
    for (const { fields, save: send } of listUserChanges(userID, typed, loaded?.values ?? {})) {
      await dispatch(send);
      // Should a later call fail, the next try leaves this one out.
      setAnswer((old) => old && { ...old, values: { ...old.values, ...pick(typed, fields) } });
    }
  };
  // This runs once the save is through; loading again replaces the typed values with what the
  // server made of them.
  const handleSaved = () => {
    setEditing(false);
    reload();
    dispatch(tellSuccess('console.users.saved', { title: 'console.toast.success' }));
  };
  const user = loaded?.user;
  // Whoever has taken the administrator's role from their own account leaves the console as soon
  // as the loaded record says so. Until a record is there, nobody is sent away.
  if (isSelf && user && !user.is_admin) return <Redirect to={appRoutes.genPath('app')} />;
  return (
    <ConsolePage
      title={user?.full_name ?? ''}
      sub={formatMessage({ id: 'label.admin_title_users' })}
      backTo={appRoutes.genPath('admin.users_v2')}
      actions={
        user &&
        !isEditing && (
          <Button basic onClick={() => setEditing(true)}>
            {formatMessage({ id: 'label.edit' })}
          </Button>
        )
      }
    >
      <LoadFrame
        state={state}
        onRetry={reload}
        isEmpty={!loaded}
        empty={formatMessage({ id: 'console.users.not_found' })}
      >
        {loaded && (
          <StoreSaveForm
            form={FORM}
            subject={userID}
            initialValues={loaded.values}
            enableReinitialize="merge"
            validate={checkUser}
            onSubmit={save}
            onSaved={handleSaved}
            onCancel={() => setEditing(false)}
            isEditing={isEditing}
          >
            <AccountSection {...loaded} />
            <GeneralSection isEditing={isEditing} isSuperuser={loaded.isSuperuser} />
            <OrganizationSection isEditing={isEditing} user={loaded.user} />
            <RolesSection isEditing={isEditing} user={loaded.user} />
            <PreferencesSection isEditing={isEditing} />
            {isEditing && <PasswordSection />}
          </StoreSaveForm>
        )}
      </LoadFrame>
    </ConsolePage>
  );
}

/** What nobody changes here. */
function AccountSection({ user, lastSignIn }: EditedUser) {
  // `intl` is kept whole because `writeSignIn` takes it as an argument, not just its
  // `formatMessage`.
  const intl = useIntl();
  const { formatMessage } = intl;
  const status = user.is_active ? 'label.active' : 'label.inactive';
  return (
    <Section>
      <FactList
        facts={[
          { label: formatMessage({ id: 'console.users.id' }), value: user.id },
          { label: formatMessage({ id: 'label.status' }), value: formatMessage({ id: status }) },
          {
            label: formatMessage({ id: 'console.users.last_logged_in' }),
            value: writeSignIn(lastSignIn, intl),
          },
          { label: 'EID', value: user.eid, isWide: true },
        ]}
      />
    </Section>
  );
}
