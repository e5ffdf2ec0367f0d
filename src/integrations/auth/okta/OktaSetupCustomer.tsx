import { tellSuccess } from '#/backend/toasts/tellSuccess';
import type { FormErrors, FormValues } from '#/core/forms/formRecord';
import { getFormValues } from '#/core/forms/formSelectors';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { EMAIL_REGEX } from '#/core/utilities/emailRegex';
import { formatMessage } from '#/i18n/formatMessage';
import { useIntl } from '#/i18n/useIntl';
import { StoreFormDialog } from '#/lumeno/admin/page/StoreFormDialog';
import { CheckboxField } from '#/ui/fields/CheckboxField';
import { DropdownField } from '#/ui/fields/DropdownField';
import { FormField } from '#/ui/fields/FormField';
import { Message } from '#/ui/kit/Message';
import { PasswordRuleChecklist } from '#/ui/PasswordRuleChecklist';
import { getPassedName, validatePasswordField } from '#/ui/passwordRules';
import { oktaThunks } from './oktaCommands';

const FORM = 'OktaSetupCustomer';

const TEXTS = [
  {
    name: 'company_name',
    label: 'console.methods.company',
    placeholder: 'console.methods.company_hint',
  },
  {
    name: 'okta_subdomain',
    label: 'console.methods.subdomain',
    placeholder: 'console.methods.subdomain_hint',
  },
  {
    name: 'admin_firstname',
    label: 'console.methods.first_name',
    placeholder: 'console.methods.first_name_hint',
  },
  {
    name: 'admin_lastname',
    label: 'console.methods.last_name',
    placeholder: 'console.methods.last_name_hint',
  },
  {
    name: 'admin_email',
    label: 'console.methods.email',
    placeholder: 'console.methods.email_hint',
  },
] as const;

/** Okta knows them by these words. */
const QUESTIONS = {
  "Your mother's maiden name": 'console.methods.question_mother',
  'Name of your first pet': 'console.methods.question_pet',
  'Model of your first car': 'console.methods.question_car',
  'City where you went to grade school': 'console.methods.question_school',
  'Favorite sports team': 'console.methods.question_team',
} as const;

const NOTHING = {
  company_name: '',
  okta_subdomain: '',
  admin_firstname: '',
  admin_lastname: '',
  admin_email: '',
  admin_password: '',
  // As the checklist of the password's rules begins, or the empty form would count as changed.
  [getPassedName('admin_password')]: false,
  security_question: '',
  security_answer: '',
  enable_saml: true,
};

interface OktaSetupCustomerProps {
  readonly onClose: () => void;
}

/** Has a new organisation opened at Okta, for a company that has none there. */
export function OktaSetupCustomer({ onClose }: OktaSetupCustomerProps) {
  const intl = useIntl();
  const dispatch = useAppDispatch();
  const hasSaml = useAppSelector((state) => getFormValues(state, FORM).enable_saml !== false);
  return (
    <StoreFormDialog
      form={FORM}
      initialValues={NOTHING}
      validate={check}
      title={intl.formatMessage({ id: 'console.methods.new_tenant' })}
      submitLabel={intl.formatMessage({ id: 'console.methods.submit' })}
      onSubmit={async (values) => {
        await dispatch(oktaThunks.setOktaTenant(values));
        dispatch(tellSuccess('console.methods.okta_set'));
      }}
      onClose={onClose}
    >
      {TEXTS.map(({ name, label, placeholder }) => (
        <FormField
          key={name}
          name={name}
          required
          type={name === 'admin_email' ? 'email' : 'text'}
          autoComplete="off"
          label={intl.formatMessage({ id: label })}
          placeholder={intl.formatMessage({ id: placeholder })}
        />
      ))}
      <FormField
        name="admin_password"
        component={PasswordRuleChecklist}
        icon="lock"
        label={intl.formatMessage({ id: 'console.methods.password' })}
        labelConfirm={intl.formatMessage({ id: 'console.methods.password_again' })}
      />
      <FormField
        name="security_question"
        component={DropdownField}
        required
        label={intl.formatMessage({ id: 'console.methods.question' })}
        placeholder={intl.formatMessage({ id: 'console.methods.select' })}
        options={Object.entries(QUESTIONS).map(([value, id]) => ({
          value,
          text: intl.formatMessage({ id }),
        }))}
      />
      <FormField
        name="security_answer"
        required
        autoComplete="off"
        label={intl.formatMessage({ id: 'console.methods.answer' })}
        placeholder={intl.formatMessage({ id: 'console.methods.answer_hint' })}
      />
      <CheckboxField
        name="enable_saml"
        label={intl.formatMessage({ id: 'console.methods.saml' })}
      />
      {!hasSaml && (
        <Message kind="warning" header={intl.formatMessage({ id: 'console.methods.caution' })}>
          {intl.formatMessage({ id: 'console.methods.no_saml' })}
        </Message>
      )}
      <Message>{intl.formatMessage({ id: 'console.methods.by_submit' })}</Message>
    </StoreFormDialog>
  );
}

function check(values: FormValues): FormErrors {
  const names = [...TEXTS.map(({ name }) => name), 'security_answer'];
  const missing = names.filter((name) => !values[name]);
  return {
    ...(!EMAIL_REGEX.test(String(values.admin_email)) && {
      admin_email: formatMessage({ id: 'console.common.invalid_email' }),
    }),
    ...Object.fromEntries(
      missing.map((name) => [name, formatMessage({ id: 'console.common.not_empty' })]),
    ),
    ...(!values.security_question && {
      security_question: formatMessage({ id: 'console.methods.question_missing' }),
    }),
    ...validatePasswordField(values, 'admin_password'),
  };
}
