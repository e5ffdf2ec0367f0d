/*
 * Joins a checklist field for a new password to a check that can hold the task back. Field and
 * check share the block's id as their name, and a second form value, named by `getPassedName(id)`,
 * carries the verdict on the rules.
 */
import { useFieldCheck } from '#/core/forms/useFieldCheck';
import { useIntl } from '#/i18n/useIntl';
import { FormField } from '#/ui/fields/FormField';
import { PasswordRuleChecklist } from '#/ui/PasswordRuleChecklist';
import { getPassedName } from '#/ui/passwordRules';
import { BlockFrame } from '../BlockFrame';
import type { BlockProps } from '../createBlock';
import { useBlockError } from '../useBlockError';
import { changePasswordDefinition } from './accountDefinitions';

/**
 * While the label is still this default, the reader's translation replaces it; a label that
 * differs is shown as it was written.
 */
const USUAL_LABEL = changePasswordDefinition.blobAttributes.labelConfirm.default;

/** A new password. Nobody goes on with one that breaks a rule; only an empty one may do. */
export function ChangePasswordBlock({
  id,
  label,
  labelConfirm,
  inputRequired,
  passwordLengthMinimum,
  disableCaseCheck,
  disableConfirmation,
  disableNumberCheck,
  disableSpecialCheck,
}: BlockProps<typeof changePasswordDefinition>) {
  const { formatMessage } = useIntl();
  const error = useBlockError();
  // Only a verdict of exactly true passes, so a missing one refuses too. With `inputRequired`
  // false, "" gives false and passes, while "abc" without a verdict gets the message.
  useFieldCheck(
    id,
    (password, values) =>
      (inputRequired || Boolean(password)) &&
      values[getPassedName(id)] !== true &&
      formatMessage({ id: 'ui.password.refused' }),
  );
  return (
    <BlockFrame>
      <FormField
        name={id}
        component={PasswordRuleChecklist}
        label={label}
        labelConfirm={
          labelConfirm === USUAL_LABEL
            ? formatMessage({ id: 'label.confirm_password' })
            : labelConfirm
        }
        required={inputRequired}
        formError={error}
        passwordLengthMinimum={passwordLengthMinimum}
        disableCaseCheck={disableCaseCheck}
        disableConfirmation={disableConfirmation}
        disableNumberCheck={disableNumberCheck}
        disableSpecialCheck={disableSpecialCheck}
      />
    </BlockFrame>
  );
}
