import type { FormErrors, FormValues } from '#/core/forms/formRecord';
import { isFormValid } from '#/core/forms/formSelectors';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { useIntl } from '#/i18n/useIntl';
import { ErrorForm } from '#/ui/fields/ErrorForm';
import { FormField } from '#/ui/fields/FormField';
import { Button } from '#/ui/kit/Button';
import { Dialog } from '#/ui/kit/Dialog';
import { Message } from '#/ui/kit/Message';
import { PasswordRuleChecklist } from '#/ui/PasswordRuleChecklist';
import { validatePasswordField } from '#/ui/passwordRules';
import { anonResetPasswordActions } from './anonResetPasswordActions';
import { anonResetPasswordThunks } from './anonResetPasswordCommands';

const FORM = 'ChangePasswordForm';

/** Asks for a new password after a sign-in with a one-time code. Belongs into the signed-in frame. */
export function ChangePasswordModal() {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const { promptResetPassword, passwordChanged } = useAppSelector(
    ({ anonResetPassword }) => anonResetPassword,
  );
  const close = () => dispatch(anonResetPasswordActions.dimissPromptResetPassword());
  return (
    <Dialog
      open={promptResetPassword}
      onClose={close}
      closeOnDimmerClick={false}
      header={formatMessage({ id: 'label.change_your_password' })}
      actions={
        passwordChanged ? (
          <Button primary onClick={close}>
            {formatMessage({ id: 'label.close' })}
          </Button>
        ) : undefined
      }
    >
      {passwordChanged ? (
        <Message kind="success" header={formatMessage({ id: 'message.password_changed' })}>
          {formatMessage({ id: 'message.password_changed_confirmation_text' })}
        </Message>
      ) : (
        <ChangePasswordForm />
      )}
    </Dialog>
  );
}

function ChangePasswordForm() {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const isValid = useAppSelector((state) => isFormValid(state, FORM));
  const { changePassword, passwordChangeError } = useAppSelector(
    ({ anonResetPassword }) => anonResetPassword,
  );
  return (
    <ErrorForm
      form={FORM}
      validate={checkPassword}
      onSubmit={(values) => dispatch(anonResetPasswordThunks.changePassword(values))}
    >
      <Message>{formatMessage({ id: 'message.password_reset_after_annon_login_text' })}</Message>
      <FormField
        name="password1"
        component={PasswordRuleChecklist}
        label={formatMessage({ id: 'label.new_password' })}
        labelConfirm={formatMessage({ id: 'label.confirm_password' })}
        icon="lock"
      />
      {passwordChangeError && !changePassword.isLoading && (
        <Message kind="error">{passwordChangeError}</Message>
      )}
      <Button
        type="submit"
        primary
        fluid
        size="large"
        disabled={!isValid}
        loading={changePassword.isLoading}
      >
        {formatMessage({ id: 'label.change_my_password' })}
      </Button>
    </ErrorForm>
  );
}

function checkPassword(values: FormValues): FormErrors {
  return validatePasswordField(values, 'password1');
}
