import { tellFailure } from '#/backend/toasts/tellFailure';
import { tellSuccess } from '#/backend/toasts/tellSuccess';
import { isFormPristine } from '#/core/forms/formSelectors';
import { useLocalForm } from '#/core/forms/useLocalForm';
import type { Command } from '#/core/store/command';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { useIntl } from '#/i18n/useIntl';
import { LeaveQuestion } from '#/lumeno/admin/LeaveQuestion';
import { useFocusAfter } from '#/lumeno/admin/page/useFocusAfter';
import { Section } from '#/lumeno/Section';
import { Button } from '#/ui/kit/Button';
import { Field } from '#/ui/kit/Field';
import { Form } from '#/ui/kit/Form';
import { Input } from '#/ui/kit/Input';
import { Toggle } from '#/ui/kit/Toggle';
import { RULES_FORM } from './EmailAddressRules';
import { emailPolicyThunks } from './emailPolicyCommands';
import styles from './EmailPolicySettings.module.css';
import { isTestAddress } from './emailRules';

/** Where all mail goes while somebody tries it out. */
export function TestEmailAddressSettings() {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const { isLoading, isTestEmailEnabled, testEmail } = useAppSelector(
    ({ emailPolicies }) => emailPolicies.testEmail,
  );
  const form = useLocalForm({
    initialValues: { email: testEmail },
    enableReinitialize: 'merge',
    validate: ({ email }) => (isTestAddress(email) ? {} : { email: true }),
    onSubmit: ({ email }) => dispatch(store(emailPolicyThunks.setTestEmail(email))),
  });
  useFocusAfter(isLoading);
  // One question is enough, and the rules ask it, too.
  const mayAsk = useAppSelector((state) => isFormPristine(state, RULES_FORM));
  const caption = formatMessage({ id: 'console.email_policy.test_email' });
  return (
    <Section
      title={formatMessage({ id: 'console.email_policy.test_address' })}
      titleSub={formatMessage({ id: 'console.email_policy.test_hint' })}
    >
      <div className={styles.switch}>
        <span aria-hidden>{caption}</span>
        <Toggle
          aria-label={caption}
          label={formatMessage({
            id: isTestEmailEnabled ? 'console.email_policy.on' : 'console.email_policy.off',
          })}
          checked={isTestEmailEnabled}
          disabled={isLoading || !testEmail}
          onChange={() =>
            void dispatch(store(emailPolicyThunks.setTestEmailEnabled(!isTestEmailEnabled)))
          }
        />
      </div>
      <Form className={styles.address} onSubmit={form.handleSubmit}>
        <Field
          label={formatMessage({ id: 'console.email_policy.test_address' })}
          isLabelHidden
          error={
            form.dirty &&
            !form.isValid &&
            formatMessage({ id: 'console.email_policy.invalid_address' })
          }
        >
          <Input
            type="email"
            name="email"
            value={form.values.email}
            disabled={isLoading}
            onChange={(event) => form.setFieldValue('email', event.target.value)}
          />
        </Field>
        <Button
          type="submit"
          primary
          loading={form.isSubmitting}
          disabled={!form.isSubmitting && (isLoading || !form.isValid)}
        >
          {formatMessage({ id: 'label.save' })}
        </Button>
      </Form>
      <LeaveQuestion isDirty={form.dirty && mayAsk} />
      <p className={styles.hint}>{formatMessage({ id: 'console.email_policy.test_warning' })}</p>
    </Section>
  );
}

function store(command: Command<Promise<void>>): Command<Promise<void>> {
  return async (dispatch) => {
    try {
      await dispatch(command);
      dispatch(tellSuccess());
    } catch (error) {
      dispatch(tellFailure('label.error_label', error));
    }
  };
}
