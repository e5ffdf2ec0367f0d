/*
 * Draws the form for a new account and creates the person from it. `checkUser` judges the typed
 * values, `describeNewUser` shapes them for sending, and the id in the answer leads on to the page
 * for editing. Leaving by the back link or by cancelling refers to the same list.
 */
import { appRoutes } from '#/core/routes/appRoutes';
import type { RouteViewProps } from '#/core/routes/routeView';
import { useAppDispatch } from '#/core/store/hooks';
import type { MessageId } from '#/i18n/messageIds';
import { useIntl } from '#/i18n/useIntl';
import { ConsolePage } from '#/lumeno/admin/page/ConsolePage';
import { StoreSaveForm } from '#/lumeno/admin/page/StoreSaveForm';
import { Section } from '#/lumeno/Section';
import { FormField } from '#/ui/fields/FormField';
import { Fields } from '#/ui/kit/Fields';
import { useGoBack } from '#/ui/panels/useGoBack';
import { checkUser } from '../checkUser';
import { RuledField } from '../RuledField';
import { userChangeThunks } from '../userChangeCommands';
import styles from './AddUserPage.module.css';
import { describeNewUser } from './describeNewUser';

const LIST = appRoutes.genPath('admin.users_v2');

/** Gives somebody an account, and then opens the record for all the rest. */
export function AddUserPage({ history }: RouteViewProps<'admin.users_v2.addUser'>) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const goBack = useGoBack(LIST);

  // A function that is called, not a component: one made anew in every render would remount its
  // fields and lose the focus. `required` here only goes to the field; the rule itself stands in
  // `checkUser`, so the two have to agree on email, first and last name.
  const drawText = (
    name: string,
    label: MessageId,
    settings?: { readonly type?: string; readonly required?: boolean },
  ) => (
    <FormField
      name={name}
      component={RuledField}
      label={formatMessage({ id: label })}
      {...settings}
    />
  );
  // Empty texts aren't sent: a blank middle name is left out, and a mobile number goes into
  // `phone_numbers`. After saving, the new record replaces this page in the history, so that going
  // back doesn't open the form for a person who already exists.
  return (
    <ConsolePage
      title={formatMessage({ id: 'console.users.new' })}
      sub={formatMessage({ id: 'label.admin_title_users' })}
      backTo={LIST}
    >
      <StoreSaveForm
        form="AddUserForm"
        validate={checkUser}
        onSubmit={(values) => dispatch(userChangeThunks.createUser(describeNewUser(values)))}
        onSaved={({ id: userId }) =>
          history.replace(appRoutes.genPath('admin.users_v2.editUser', { userId }))
        }
        onCancel={goBack}
        isEditing
      >
        <Section>
          <Fields layout="equal">
            {drawText('email', 'label.Email', { type: 'email', required: true })}
            {drawText('secondary_email', 'console.users.other_email', { type: 'email' })}
          </Fields>
          <Fields layout="equal">
            {drawText('username', 'label.user_name')}
            <p className={styles.hint}>{formatMessage({ id: 'console.users.username_hint' })}</p>
          </Fields>
          <Fields layout="equal">
            {drawText('first_name', 'label.first_name', { required: true })}
            {drawText('last_name', 'label.last_name', { required: true })}
          </Fields>
          <Fields layout="equal">
            {drawText('middle_name', 'console.users.middle_name')}
            {drawText('mobile', 'console.users.mobile', { type: 'tel' })}
          </Fields>
        </Section>
      </StoreSaveForm>
    </ConsolePage>
  );
}
