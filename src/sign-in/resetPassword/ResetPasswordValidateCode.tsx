import type { FormErrors, FormValues } from '#/core/forms/formRecord';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { formatMessage } from '#/i18n/formatMessage';
import { ErrorForm } from '#/ui/fields/ErrorForm';
import { FormField } from '#/ui/fields/FormField';
import { Button } from '#/ui/kit/Button';
import { Message } from '#/ui/kit/Message';
import { anonResetPasswordThunks } from '../anonResetPasswordCommands';
import { getText } from '../getText';
import styles from './ResetPasswordValidateCode.module.css';

interface ResetPasswordValidateCodeProps {
  readonly isFromLink: boolean;
  /** Whose code it is, where this page hasn't sent it. */
  readonly email?: string;
  /** The code doesn't come, or no longer works. */
  readonly onStartAgain: () => void;
}

/** The second step: the code, which signs in. */
export function ResetPasswordValidateCode({
  isFromLink,
  email,
  onStartAgain,
}: ResetPasswordValidateCodeProps) {
  const dispatch = useAppDispatch();
  const { error, isLoading } = useAppSelector(
    ({ anonResetPassword }) => anonResetPassword.validateCode,
  );

  const handleSubmit = async (values: FormValues) => {
    await dispatch(
      anonResetPasswordThunks.validateCode(getText(values, 'recoveryCode').trim(), email),
    );
    document.querySelector<HTMLInputElement>('#recoveryCode')?.select();
  };

  return (
    <ErrorForm
      form="ResetPasswordValidateCode"
      initialValues={{ recoveryCode: '' }}
      validate={requireCode}
      onSubmit={handleSubmit}
    >
      <Message>
        {formatMessage({
          id: isFromLink ? 'ui.reset_password.enter_code' : 'ui.reset_password.code_sent',
        })}
      </Message>
      <FormField
        name="recoveryCode"
        label={formatMessage({ id: 'ui.reset_password.code' })}
        autoComplete="one-time-code"
        autoCapitalize="none"
        required
        forceFocus
      />
      {error && <Message kind="error">{error}</Message>}
      <Button type="submit" primary fluid size="large" loading={isLoading}>
        {formatMessage({ id: 'label.Submit' })}
      </Button>
      <Button text className={styles.again} onClick={onStartAgain}>
        {formatMessage({ id: 'ui.reset_password.send_again' })}
      </Button>
    </ErrorForm>
  );
}

function requireCode(values: FormValues): FormErrors {
  const isMissing = !getText(values, 'recoveryCode').trim();
  return isMissing ? { recoveryCode: formatMessage({ id: 'ui.form.required' }) } : {};
}
