import { useEffect, useEffectEvent, useState } from 'react';
import { useStoreField } from '#/core/forms/useStoreField';
import { useIntl } from '#/i18n/useIntl';
import type { BoundFieldProps } from './fields/fieldProps';
import { InputField } from './fields/InputField';
import { Field } from './kit/Field';
import { Icon } from './kit/Icon';
import type { IconName } from './kit/icons';
import { Input } from './kit/Input';
import styles from './PasswordRuleChecklist.module.css';
import { checkPassword, getPassedName, type PasswordRuleSwitches } from './passwordRules';

interface PasswordRuleChecklistProps
  extends
    Pick<BoundFieldProps, 'input' | 'meta' | 'label' | 'required' | 'formError'>,
    PasswordRuleSwitches {
  readonly labelConfirm?: string;
  /** Becomes a check mark once all rules are kept. */
  readonly icon?: IconName;
  readonly passwordLengthMinimum?: number;
}

/**
 * A new password, typed twice, with rules that tick off on the way:
 *
 * `<FormField name="password" component={PasswordRuleChecklist} />`, and `validatePasswordField(values, 'password')` in the form's check.
 */
export function PasswordRuleChecklist({
  input,
  meta,
  label,
  labelConfirm,
  required = true,
  icon,
  formError,
  passwordLengthMinimum = 8,
  ...switches
}: PasswordRuleChecklistProps) {
  const { formatMessage } = useIntl();
  const [confirmation, setConfirmation] = useState('');
  const password = typeof input.value === 'string' ? input.value : '';
  const rules = checkPassword(password, confirmation, passwordLengthMinimum, switches);
  const isPassed = rules.every((rule) => rule.isPassed);
  const shownIcon = isPassed ? 'check' : icon;

  const empty = useEffectEvent(() => input.onChange(''));
  useEffect(() => empty(), []);
  const { onChange: setPassed } = useStoreField(getPassedName(input.name)).input;
  useEffect(() => setPassed(isPassed), [setPassed, isPassed]);

  return (
    <>
      <InputField
        input={input}
        meta={meta}
        label={label ?? formatMessage({ id: 'label.new_password' })}
        type="password"
        autoComplete="new-password"
        required={required}
        icon={shownIcon}
        formError={formError}
      />
      <ul className={styles.rules}>
        {rules.map((rule) => (
          <li key={rule.text} className={rule.isPassed ? styles.passed : undefined}>
            <Icon
              name={rule.isPassed ? 'checkmark box' : 'square outline'}
              size="large"
              primary={rule.isPassed}
              title={formatMessage({
                id: rule.isPassed ? 'ui.password.rule_kept' : 'ui.password.rule_open',
              })}
            />
            {formatMessage({ id: rule.text }, { n: passwordLengthMinimum })}
          </li>
        ))}
      </ul>
      {!switches.disableConfirmation && (
        <Field
          label={labelConfirm ?? formatMessage({ id: 'label.confirm_password' })}
          required={required}
        >
          <Input
            type="password"
            autoComplete="new-password"
            icon={shownIcon}
            value={confirmation}
            onChange={(event) => setConfirmation(event.target.value)}
          />
        </Field>
      )}
    </>
  );
}
