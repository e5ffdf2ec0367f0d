import { platformDetect } from '#/backend/shells/platformDetect';
import type { FormValues } from '#/core/forms/formRecord';
import { getFormValues } from '#/core/forms/formSelectors';
import { trimText } from '#/core/forms/trimText';
import { appRoutes } from '#/core/routes/appRoutes';
import { Link } from '#/core/routes/Link';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { useIntl } from '#/i18n/useIntl';
import { ErrorForm } from '#/ui/fields/ErrorForm';
import { FormField } from '#/ui/fields/FormField';
import { Button } from '#/ui/kit/Button';
import { getText } from '../getText';
import styles from './LoginForm.module.css';
import { loginPageDispatch } from './loginPageDispatch';
import { LoginRefusal } from './LoginRefusal';

export const LOGIN_FORM = 'LoginForm';

const EMPTY = { email: '', password: '' };

export function LoginForm() {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const isLoading = useAppSelector(({ session }) => session.isLoading);

  const handleSubmit = async (values: FormValues) => {
    try {
      await dispatch(loginPageDispatch.handleSubmit(values));
    } catch (error) {
      // Most people go on by typing the password again.
      document.querySelector<HTMLInputElement>('#password')?.select();
      throw error;
    }
  };

  return (
    <ErrorForm
      form={LOGIN_FORM}
      initialValues={EMPTY}
      validate={loginPageDispatch.formValidation}
      onSubmit={handleSubmit}
    >
      <LoginRefusal />
      <FormField
        name="email"
        label={formatMessage({ id: 'ui.login.name' })}
        icon="user"
        autoComplete="username"
        autoCapitalize="none"
        normalize={trimText}
      />
      <FormField
        name="password"
        type="password"
        label={formatMessage({ id: 'label.password' })}
        icon="lock"
        autoComplete="current-password"
      />
      <Button type="submit" primary fluid size="large" loading={isLoading}>
        {formatMessage({ id: 'label.Login' })}
      </Button>
      <LoginLinks />
    </ErrorForm>
  );
}

function LoginLinks() {
  const { formatMessage } = useIntl();
  const email = useAppSelector((state) => getText(getFormValues(state, LOGIN_FORM), 'email'));
  const isShell = platformDetect.isMobileShell() || platformDetect.isDesktopShell();
  const query = new URLSearchParams({ email: email });
  return (
    <nav className={styles.links}>
      <Link to={`${appRoutes.genPath('resetPassword')}?${query}`}>
        {formatMessage({ id: 'ui.login.forgot' })}
      </Link>
      {isShell && (
        <Link to={appRoutes.genPath('noTenant')}>
          {formatMessage({ id: 'label.select_tenant' })}
        </Link>
      )}
    </nav>
  );
}
