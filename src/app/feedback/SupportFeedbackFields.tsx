import { useEffect, useState } from 'react';
import { getFormValue } from '#/core/forms/formSelectors';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { useIntl } from '#/i18n/useIntl';
import { getConfigByKey } from '#/tenant/getConfigByKey';
import { DropdownField } from '#/ui/fields/DropdownField';
import { FormField } from '#/ui/fields/FormField';
import { TextAreaField } from '#/ui/fields/TextAreaField';
import { MESSAGE_LIMIT, SUPPORT_FEEDBACK_TYPES, SUPPORT_FORM } from './supportFormRules';
import styles from './SupportForm.module.css';

/** What somebody wants of the support team, and the message. */
export function SupportFeedbackFields() {
  const { formatMessage } = useIntl();
  const name = { quarvel_branding_name: useBrandingName() };
  // An untouched field is told of only when somebody tries to send it.
  const isTouched = useAppSelector(
    (state) => getFormValue(state, SUPPORT_FORM, 'msgFeedback') !== undefined,
  );
  return (
    <>
      <FormField
        name="typeFeedback"
        component={DropdownField}
        label={formatMessage({ id: 'label.how_can_we_help' })}
        placeholder={formatMessage({ id: 'label.seelct_one' })}
        selectOnBlur={false}
        options={[
          {
            value: SUPPORT_FEEDBACK_TYPES.HELP,
            text: formatMessage({ id: 'label.help_with_quarvel' }, name),
          },
          {
            value: SUPPORT_FEEDBACK_TYPES.BUG,
            text: formatMessage({ id: 'label.provide_feedback' }, name),
          },
        ]}
      />
      <FormField
        name="msgFeedback"
        component={TextAreaField}
        label={formatMessage({ id: 'label.issue_feedback' })}
        rows={7}
        charLimit={MESSAGE_LIMIT}
        normalize={refuseTooLong}
        synchroError={isTouched}
      />
      <p className={styles.note}>{formatMessage({ id: 'message.support_feedback_note' }, name)}</p>
    </>
  );
}

function refuseTooLong(value: unknown, previous: unknown): unknown {
  return String(value).trim().length > MESSAGE_LIMIT ? previous : value;
}

const DEFAULT_NAME = 'Quarvel';

/** Some companies know the product by another name. */
function useBrandingName(): string {
  const dispatch = useAppDispatch();
  const [name, setName] = useState('');
  useEffect(() => {
    dispatch(getConfigByKey({ key: 'var.quarvel_rebrand_name' })).then(
      ({ value }) => setName(String(value || DEFAULT_NAME)),
      () => setName(DEFAULT_NAME),
    );
  }, [dispatch]);
  return name;
}
