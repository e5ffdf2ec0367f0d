import { platformDetect } from '#/backend/shells/platformDetect';
import { deploymentSettings } from '#/core/deploymentSettings';
import type { FormErrors, FormValues } from '#/core/forms/formRecord';
import { getFormValue } from '#/core/forms/formSelectors';
import { appRoutes } from '#/core/routes/appRoutes';
import { Link } from '#/core/routes/Link';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { EMAIL_REGEX } from '#/core/utilities/emailRegex';
import { formatMessage } from '#/i18n/formatMessage';
import { ErrorForm } from '#/ui/fields/ErrorForm';
import { FormField } from '#/ui/fields/FormField';
import { Button } from '#/ui/kit/Button';
import { Divider } from '#/ui/kit/Divider';
import { Message } from '#/ui/kit/Message';
import { anonResetPasswordThunks } from '../anonResetPasswordCommands';
import { getText } from '../getText';
import { RECOVERY_METHODS, type RecoveryMethod } from '../records';
import { CaptchaField } from './CaptchaField';
import { RecoveryMethodField } from './RecoveryMethodField';

const FORM = 'ResetPasswordSendCode';

/** The first step: whose password it is, and how the code shall come. */
export function ResetPasswordSendCode({ email }: { readonly email: string }) {
  const dispatch = useAppDispatch();
  const { error, isLoading } = useAppSelector(
    ({ anonResetPassword }) => anonResetPassword.sendCode,
  );
  const isVerified = useAppSelector(
    (state) => getFormValue(state, FORM, 'verifiedRecaptcha') ?? !needsCaptcha(),
  );

  const handleSubmit = (values: FormValues) =>
    isVerified &&
    dispatch(
      anonResetPasswordThunks.sendCode(
        getText(values, 'email').trim(),
        values['recoveryMethod'] as RecoveryMethod,
      ),
    );

  return (
    <ErrorForm
      form={FORM}
      initialValues={{
        email,
        recoveryMethod: RECOVERY_METHODS.PRIMARY_EMAIL,
        verifiedRecaptcha: !needsCaptcha(),
      }}
      validate={checkAddress}
      onSubmit={handleSubmit}
    >
      <Message>{formatMessage({ id: 'message.this_will_reset_your_tellwyn_password' })}</Message>
      <FormField
        name="email"
        type="email"
        label={formatMessage({ id: 'label.Email' })}
        icon="user"
        autoComplete="username"
        required
        forceFocus
      />
      {isVerified ? <RecoveryMethodField /> : <CaptchaField />}
      {error && <Message kind="error">{error}</Message>}
      <Button type="submit" primary fluid size="large" disabled={!isVerified} loading={isLoading}>
        {formatMessage({ id: 'label.send_code' })}
      </Button>
      <Divider />
      <Link to={appRoutes.genPath('login')}>{formatMessage({ id: 'ui.reset_password.back' })}</Link>
    </ErrorForm>
  );
}

/** The shells' own stores have checked who uses them. */
function needsCaptcha(): boolean {
  const isShell = platformDetect.isMobileShell() || platformDetect.isDesktopShell();
  return !isShell && Boolean(deploymentSettings.captchaSiteKey);
}

function checkAddress(values: FormValues): FormErrors {
  const email = getText(values, 'email').trim();
  if (!email) return { email: formatMessage({ id: 'ui.form.required' }) };
  return EMAIL_REGEX.test(email) ? {} : { email: formatMessage({ id: 'message.invalid_email' }) };
}
