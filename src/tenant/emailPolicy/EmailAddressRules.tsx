import { formActions } from '#/core/forms/formActions';
import { isFormPristine } from '#/core/forms/formSelectors';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { useIntl } from '#/i18n/useIntl';
import { LeaveQuestion } from '#/lumeno/admin/LeaveQuestion';
import { Section } from '#/lumeno/Section';
import { ErrorForm } from '#/ui/fields/ErrorForm';
import { LoadFailure } from '#/ui/text/LoadFailure';
import { EmailAddressRuleList } from './EmailAddressRuleList';
import { emailPolicyThunks } from './emailPolicyCommands';
import styles from './EmailPolicySettings.module.css';
import { EMAIL_RULE_TAGS, findRuleProblem } from './emailRules';

export const RULES_FORM = 'EmailAddressRulesForm';

/** The patterns of the part before the "@". The server tries them from the top. */
export function EmailAddressRules() {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const { failed, rules } = useAppSelector(({ emailPolicies }) => emailPolicies.addressPolicies);
  const isDirty = useAppSelector((state) => !isFormPristine(state, RULES_FORM));

  const check = ({ addressRules }: { readonly addressRules?: unknown }) => {
    const problems = readRules(addressRules).map(findRuleProblem);
    return problems.some(Boolean)
      ? { addressRules: problems.map((id) => id && formatMessage({ id })) }
      : {};
  };
  return (
    <Section title={formatMessage({ id: 'console.email_policy.rules' })}>
      {formatMessage({ id: 'console.email_policy.available_tags' })}
      <ul className={styles.tags}>
        {Object.values(EMAIL_RULE_TAGS).map((tag) => (
          <li key={tag}>
            <code>{tag}</code>
          </li>
        ))}
      </ul>
      {failed && (
        <LoadFailure
          header={formatMessage({ id: 'console.email_policy.rules_failed' })}
          onTry={() => void dispatch(emailPolicyThunks.getPolicy())}
        />
      )}
      {rules && (
        <ErrorForm
          form={RULES_FORM}
          initialValues={{ addressRules: rules }}
          enableReinitialize
          validate={check}
          onSubmit={({ addressRules }) => {
            const typed = readRules(addressRules).map((rule) => rule.trim());
            // Otherwise blanks around a rule would pass for a change that is never saved.
            dispatch(formActions.change(RULES_FORM, 'addressRules', typed));
            return dispatch(emailPolicyThunks.updatePolicy(typed.filter(Boolean)));
          }}
        >
          <EmailAddressRuleList isPristine={!isDirty} />
          <LeaveQuestion isDirty={isDirty} />
        </ErrorForm>
      )}
    </Section>
  );
}

function readRules(value: unknown): readonly string[] {
  return Array.isArray(value) ? value.map((rule) => (typeof rule === 'string' ? rule : '')) : [];
}
